VARYING vec2 spot;

void MAIN() { FRAGCOLOR = vec4(light.rgb, texture(glints, spot).r); }
