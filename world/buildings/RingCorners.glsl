/// From -1 to 1 in both directions.
VARYING vec2 spot;

const float halfRectangle = 50.0;

void MAIN() {
    spot = VERTEX.xy / halfRectangle;
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
}
