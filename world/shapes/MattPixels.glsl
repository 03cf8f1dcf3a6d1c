VARYING vec3 sunny;
VARYING vec3 shaded;
VARYING vec3 ray;

const float greatestHeight = 32.0;

void MAIN() {
    vec2 blocked = textureLod(shadowPicture, ray.xy, 0.0).rg;
    // The texture of shadows is coarse, so above the ground a surface is shaded only by solids that are clearly higher.
    float slack = clamp(ray.z * 1.5, 0.0, 1.0);
    float below = clamp((blocked.g * greatestHeight - ray.z - slack) / (0.1 + slack), 0.0, 1.0);
    FRAGCOLOR = vec4(mix(sunny, shaded, blocked.r * below), 1.0);
}
