#include "world/shapes/SolidPart.h"

#include "world/shapes/TakenGround.h"

#include <QRandomGenerator>

#include <cmath>
#include <limits>

namespace Quillmere {

void SolidPart::addTo(Mesh& mesh, const QMatrix4x4& outer) const {
    if (!_visible) return;
    QMatrix4x4 place = outer;
    place.translate(_at);
    place.rotate(_turn, 0, 1, 0);
    place.rotate(QQuaternion::fromEulerAngles(_tilt));
    place.scale(_scale);
    build(mesh, place);
}

QQmlListProperty<SolidPart> Group::parts() {
    auto append = [](QQmlListProperty<SolidPart>* list, SolidPart* part) {
        auto* group = static_cast<Group*>(list->object);
        group->_parts << part;
        connect(part, &SolidPart::changed, group, &SolidPart::changed);
        emit group->changed();
    };
    auto count = [](QQmlListProperty<SolidPart>* list) { return static_cast<Group*>(list->object)->_parts.size(); };
    auto at = [](QQmlListProperty<SolidPart>* list, qsizetype i) {
        return static_cast<Group*>(list->object)->_parts[i];
    };
    return {this, nullptr, append, count, at, nullptr};
}

void Group::build(Mesh& mesh, const QMatrix4x4& place) const {
    for (auto* part : _parts)
        part->addTo(mesh, place);
}

void Repeated::build(Mesh& mesh, const QMatrix4x4& first) const {
    Mesh one;
    Group::build(one, {});
    QMatrix4x4 place = first;
    for (int i = 0; i < _count; ++i) {
        mesh.add(one, place);
        place.translate(_step);
        place.rotate(_turnStep, 0, 1, 0);
    }
}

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
    QRandomGenerator random(_seed);
    auto between = [&](double low, double high) { return float(low + random.generateDouble() * (high - low)); };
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
            spot = QVector3D(between(-0.5, 0.5) * _area.x(), 0, between(-0.5, 0.5) * _area.y());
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
        place.rotate(between(0, 360), 0, 1, 0);
        place.scale(between(0.75, 1.2));
        const float brightness = between(1 - _shade, 1 + _shade);
        const QVector3D foot = place.map(QVector3D());
        if (!ways.contains({foot.x(), foot.z()})) mesh.add(one, place, brightness);
    }
}

}
