// Lays the rectangle on the ground, from the foot of the object in the direction away from the sun, whatever the
// object's rotation.

/// From -1 to 1 in both directions.
VARYING vec2 spot;

const float halfRectangle = 50.0;
/// The height of the shadow, which is above all paths.
const float aboveGround = 0.17;

void MAIN() {
    spot = VERTEX.xy / halfRectangle;
    vec2 middle = sun.xz / -sun.y * height * 0.5;
    vec2 along = normalize(middle);
    vec2 place = middle + along * spot.x * (length(middle) + girth) + vec2(along.y, -along.x) * spot.y * girth;
    vec3 foot = MODEL_MATRIX[3].xyz;
    float scale = length(MODEL_MATRIX[0].xyz);
    POSITION = VIEWPROJECTION_MATRIX * vec4(foot + vec3(place.x * scale, aboveGround, place.y * scale), 1.0);
}
