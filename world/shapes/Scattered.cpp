#include "world/shapes/Scattered.h"

#include "engine/random/Random.h"
#include "world/shapes/TakenGround.h"

#include <cmath>
#include <limits>

namespace Quillmere {

bool Scattered::contains(const QVector3D& spot) const {
    if (!_natural) return true;
    const float x = 2 * spot.x() / _area.x(), z = 2 * spot.z() / _area.y();
    const float angle = std::atan2(z, x) + float(_seed);
    // The outline lies between an oval and a rectangle, and has bays.
    const float reach = std::pow(std::pow(std::abs(x), 3.f) + std::pow(std::abs(z), 3.f), 1 / 3.f);
    return reach < 0.84f + 0.1f * std::sin(3 * angle) + 0.06f * std::sin(7 * angle);
}

void Scattered::build(Mesh& mesh, const QMatrix4x4& middle) const {
    Mesh one;
    Group::build(one, {});
    Random random(_seed);
    const auto anyShare = [&] { return float(random.between(-0.5, 0.5)); };
    const TakenGround ways(_ground);
    std::vector<QVector3D> taken;
    // Of a few random positions it takes the one that is farthest from all others.
    auto room = [&](const QVector3D& spot) {
        float least = std::numeric_limits<float>::max();
        for (auto& other : taken)
            least = std::min(least, (other - spot).lengthSquared());
        return least;
    };
    const auto anySpot = [&] {
        QVector3D spot;
        do
            spot = QVector3D(anyShare() * _area.x(), 0, anyShare() * _area.y());
        while (!contains(spot));
        return spot;
    };
    for (int i = 0; i < _count; ++i) {
        QVector3D best = anySpot();
        for (int attempt = 1; attempt < 8; ++attempt)
            if (const QVector3D spot = anySpot(); room(spot) > room(best)) best = spot;
        taken.push_back(best);
        QMatrix4x4 place = middle;
        place.translate(best);
        addPlant(mesh, one, place, _shade, random, [&](QPointF foot) { return ways.contains(foot); });
    }
}

void addPlant(Mesh& mesh, const Mesh& plant, QMatrix4x4 place, float shade, Random& random,
              const std::function<bool(QPointF)>& isTaken) {
    place.rotate(float(random.between(0, 360)), 0, 1, 0);
    place.scale(float(random.between(0.75, 1.2)));
    const auto brightness = float(random.between(1 - shade, 1 + shade));
    const QVector3D foot = place.map(QVector3D());
    if (!isTaken({foot.x(), foot.z()})) mesh.add(plant, place, brightness);
}

}
