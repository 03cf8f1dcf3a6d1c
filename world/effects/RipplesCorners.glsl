// The pattern follows the direction of the stream, which is given by the slant of each streak.

VARYING vec2 spot;

const vec2 patternInMetres = vec2(14.0, 5.0);

void MAIN() {
    vec2 place = (MODEL_MATRIX * vec4(VERTEX, 1.0)).xz;
    vec2 downstream = normalize((NORMAL_MATRIX * NORMAL).xz);
    spot = vec2(dot(place, downstream), dot(place, vec2(-downstream.y, downstream.x))) / patternInMetres - offset;
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
}
