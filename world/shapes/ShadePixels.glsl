VARYING vec2 spot;

const vec3 darkest = vec3(0.66, 0.68, 0.74);

void MAIN() { FRAGCOLOR = vec4(mix(darkest, vec3(1.0), smoothstep(0.35, 1.0, length(spot))), 1.0); }
