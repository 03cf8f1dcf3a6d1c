#include "engine/frame/Curve.h"

#include <algorithm>

namespace Quillmere {

Curve Curve::linear(Key from, Key to) {
    from.outTangent = to.inTangent = (to.value - from.value) / (to.time - from.time);
    return Curve({from, to});
}

float Curve::operator()(float time) const {
    const auto next = std::ranges::upper_bound(_keys, time, {}, &Key::time);
    if (next == _keys.begin()) return next->value;
    const Key& from = *std::prev(next);
    if (next == _keys.end()) return from.value;

    // Cubic Hermite interpolation: the curve has the values and slopes of both keys.
    const float span = next->time - from.time;
    const float t = (time - from.time) / span;
    const float rest = 1 - t;
    return rest * rest * ((1 + 2 * t) * from.value + t * span * from.outTangent) +
           t * t * ((1 + 2 * rest) * next->value - rest * span * next->inTangent);
}

}
