#pragma once

#include <vector>

namespace Quillmere {

/// A curve through keys that designers set. Outside its keys it stays level.
class Curve {
public:
    struct Key {
        float time = 0;
        float value = 0;
        float inTangent = 0;
        float outTangent = 0;
    };

    explicit Curve(std::vector<Key> keys) : _keys(std::move(keys)) {}
    static Curve linear(Key from, Key to);

    float operator()(float time) const;
    float firstTime() const { return _keys.front().time; }
    float lastTime() const { return _keys.back().time; }

private:
    std::vector<Key> _keys; ///< at least one, by time
};

}
