#include "world/shapes/Countryside.h"

#include "engine/random/Random.h"
#include "world/shapes/Scattered.h"
#include "world/shapes/TakenGround.h"

#include <cmath>

namespace Quillmere {

namespace {

/// A random height for every place, which changes slowly from one place to the next.
class Noise {
public:
    explicit Noise(int seed) {
        Random random(seed);
        for (float& value : _values)
            value = float(random.fraction());
    }

    float at(float x, float y) const {
        const auto eased = [](float share) { return share * share * (3 - 2 * share); };
        const float column = std::floor(x), row = std::floor(y), across = eased(x - column), down = eased(y - row);
        const auto value = [&](int right, int below) {
            return _values[std::size_t(((int(row) + below) & 15) * 16 + ((int(column) + right) & 15))];
        };
        return std::lerp(std::lerp(value(0, 0), value(1, 0), across), std::lerp(value(0, 1), value(1, 1), across),
                         down);
    }

private:
    std::array<float, 256> _values;
};

}

void Countryside::build(Mesh& mesh, const QMatrix4x4& middle) const {
    constexpr float sizeOfGrove = 30;
    Mesh plant;
    Group::build(plant, {});
    const TakenGround taken(_plan["ground"].toList(), _plan["things"].toList());
    const Noise height(_seed);
    const auto isBare = [&](QPointF spot) {
        const float x = float(spot.x()), z = float(spot.y());
        const float fromTown = QVector2D(2 * x / _clearing.x(), 2 * z / _clearing.y()).length();
        // Around the town the glades are wider, so that the clearing has no edge.
        const float glades = 1 - _cover + 0.5f * std::max(0.f, 1.3f - fromTown);
        return height.at(x / sizeOfGrove, z / sizeOfGrove) < glades || fromTown < 1 || taken.contains(spot);
    };
    Random random(_seed);
    const auto step = [&] { return float(random.between(0, _spacing)); };
    for (auto z = float(_area.top()); z < _area.bottom(); z += _spacing)
        for (auto x = float(_area.left()); x < _area.right(); x += _spacing) {
            QMatrix4x4 place = middle;
            place.translate(QVector3D(x + step(), 0, z + step()));
            addPlant(mesh, plant, place, 0.12f, random, isBare);
        }
}

}
