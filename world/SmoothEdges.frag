#version 440

// Anti-aliasing of a finished picture: finds jagged edges, and blends each pixel across its edge by its position on the
// step.

layout(location = 0) in vec2 qt_TexCoord0;
layout(location = 0) out vec4 fragColor;
layout(std140, binding = 0) uniform buf {
    mat4 qt_Matrix;
    float qt_Opacity;
    vec2 pixel;
    float upsideDown;
};
layout(binding = 1) uniform sampler2D source;

const float faintestEdge = 0.035;
const float softnessOfSpecks = 0.45;
const int probes = 5;

vec4 colour(vec2 place) { return texture(source, place); }
float brightness(vec2 place) { return dot(colour(place).rgb, vec3(0.35, 0.5, 0.15)); }

/// Returns the distance in pixels to the end of the step, and the change of brightness there.
vec2 endOfStep(vec2 start, vec2 along, vec2 across, float onEdge, float contrast) {
    float way = 0.0;
    float change = 0.0;
    for (int probe = 0; probe < probes && abs(change) < contrast * 0.25; ++probe) {
        way += max(1.0, way * 0.8);
        vec2 place = start + along * way;
        change = (brightness(place) + brightness(place + across)) * 0.5 - onEdge;
    }
    return vec2(way, change);
}

void main() {
    vec2 here = vec2(qt_TexCoord0.x, upsideDown > 0.0 ? 1.0 - qt_TexCoord0.y : qt_TexCoord0.y);
    float middle = brightness(here);
    vec2 sides = vec2(brightness(here - vec2(pixel.x, 0.0)), brightness(here + vec2(pixel.x, 0.0))) - middle;
    vec2 ends = vec2(brightness(here - vec2(0.0, pixel.y)), brightness(here + vec2(0.0, pixel.y))) - middle;

    bool upright = abs(sides.x + sides.y) > abs(ends.x + ends.y);
    vec2 neighbours = upright ? sides : ends;
    bool forward = abs(neighbours.y) > abs(neighbours.x);
    float jump = forward ? neighbours.y : neighbours.x;
    vec2 across = (upright ? vec2(pixel.x, 0.0) : vec2(0.0, pixel.y)) * (forward ? 1.0 : -1.0);

    float share = 0.0;
    if (abs(jump) > faintestEdge) {
        vec2 along = upright ? vec2(0.0, pixel.y) : vec2(pixel.x, 0.0);
        vec2 back = endOfStep(here, -along, across, middle + jump * 0.5, abs(jump));
        vec2 ahead = endOfStep(here, along, across, middle + jump * 0.5, abs(jump));
        vec2 nearer = back.x < ahead.x ? back : ahead;
        // The other colour reaches into this pixel only if the nearer end of the step belongs to it.
        if (nearer.y * jump > 0.0) share = 0.5 - (nearer.x - 0.5) / (back.x + ahead.x - 1.0);
        float alone = clamp((sides.x + sides.y + ends.x + ends.y) / (4.0 * jump), 0.0, 1.0);
        share = max(share, alone * softnessOfSpecks);
    }
    fragColor = mix(colour(here), colour(here + across), share) * qt_Opacity;
}
