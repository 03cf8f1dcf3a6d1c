// Lights each vertex by sun and sky. Passes on both colours, in the sun and in the shade, already converted to sRGB.

VARYING vec3 sunny;
VARYING vec3 shaded;
/// The texture coordinates where the sun's ray through this vertex meets the ground, and the vertex's height.
VARYING vec3 ray;

vec3 forScreen(vec3 light) { return 1.055 * pow(light, vec3(1.0 / 2.4)) - 0.055; }

/// Three numbers from 0 to 1, which SolidGeometry packs into one.
vec3 unpacked(float bytes) { return mod(floor(vec3(bytes, bytes / 256.0, bytes / 65536.0)), 256.0) / 254.0; }

const float brightest = 1.25;

void MAIN() {
    vec3 place = (MODEL_MATRIX * vec4(VERTEX, 1.0)).xyz;
    vec3 normal = unpacked(UV0.x) * 2.0 - 1.0;
    vec3 root = unpacked(UV0.y);
    vec3 colour = root * root * brightest * tint.rgb;
    vec3 direct = sunlight.rgb * brightness * max(0.0, -dot(normalize(NORMAL_MATRIX * normal), sun));
    sunny = forScreen(colour * (skylight.rgb + direct));
    shaded = forScreen(colour * (skylight.rgb + direct * lightInShade));
    ray = vec3((place.xz - sun.xz * place.y / sun.y - shadowArea.xy) / shadowArea.zw, place.y);
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
}
