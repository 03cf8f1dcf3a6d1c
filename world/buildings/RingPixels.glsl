VARYING vec2 spot;

const float radius = 0.8;

void MAIN() {
    float away = abs(length(spot) - radius);
    float line = 1.0 - smoothstep(0.012, 0.024, away);
    float glow = 0.6 * pow(max(0.0, 1.0 - away / 0.18), 2.0);
    // Premultiplied, for the picture of the world must stay opaque.
    FRAGCOLOR = vec4(tint.rgb, 1.0) * max(line, glow);
}
