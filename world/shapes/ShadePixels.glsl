VARYING vec2 spot;

const vec3 darkest = vec3(0.81, 0.82, 0.86);

void MAIN() { FRAGCOLOR = vec4(mix(darkest, vec3(1.0), smoothstep(0.35, 1.0, length(spot))), 1.0); }
