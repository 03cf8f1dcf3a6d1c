#include "world/shapes/Countryside.h"

#include "world/shapes/TakenGround.h"

#include <QRandomGenerator>

#include <cmath>

namespace Quillmere {

namespace {

/// A random height for every place, which changes slowly from one place to the next.
class Noise {
public:
    explicit Noise(int seed) {
        QRandomGenerator random(seed);
        for (float& value : _values)
            value = float(random.generateDouble());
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
    QRandomGenerator random(_seed);
    const auto between = [&](double low, double high) { return float(low + random.generateDouble() * (high - low)); };
    for (auto z = float(_area.top()); z < _area.bottom(); z += _spacing)
        for (auto x = float(_area.left()); x < _area.right(); x += _spacing) {
            const QVector3D spot(x + between(0, _spacing), 0, z + between(0, _spacing));
            const float turn = between(0, 360), size = between(0.75, 1.2), brightness = between(0.88, 1.12);
            const float fromTown = QVector2D(2 * spot.x() / _clearing.x(), 2 * spot.z() / _clearing.y()).length();
            const float groves = height.at(spot.x() / sizeOfGrove, spot.z() / sizeOfGrove);
            // Around the town the glades are wider, so that the clearing has no edge.
            if (groves < 1 - _cover + 0.5f * std::max(0.f, 1.3f - fromTown)) continue;
            if (fromTown < 1 || taken.contains({spot.x(), spot.z()})) continue;
            QMatrix4x4 place = middle;
            place.translate(spot);
            place.rotate(turn, 0, 1, 0);
            place.scale(size);
            mesh.add(plant, place, brightness);
        }
}

}
