// Sun and sky light each corner. Both colours, in the sun and in the shade, leave here as the screen shows them.

VARYING vec3 sunny;
VARYING vec3 shaded;
/// Where the ray of the sun through this corner ends in the picture of shadows, and the corner's height.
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
