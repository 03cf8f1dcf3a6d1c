// Lights each vertex by sun and sky. Passes on both colours, in the sun and in the shade, already converted to sRGB.

VARYING vec3 sunny;
VARYING vec3 shaded;
/// The texture coordinates where the sun's ray through this vertex meets the ground, and the vertex's height.
VARYING vec3 ray;

vec3 forScreen(vec3 light) { return 1.055 * pow(light, vec3(1.0 / 2.4)) - 0.055; }

void MAIN() {
    vec3 place = (MODEL_MATRIX * vec4(VERTEX, 1.0)).xyz;
    vec3 colour = COLOR.rgb * tint.rgb;
    vec3 direct = sunlight.rgb * brightness * max(0.0, -dot(normalize(NORMAL_MATRIX * NORMAL), sun));
    sunny = forScreen(colour * (skylight.rgb + direct));
    shaded = forScreen(colour * (skylight.rgb + direct * lightInShade));
    ray = vec3((place.xz - sun.xz * place.y / sun.y - shadowArea.xy) / shadowArea.zw, place.y);
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
}
