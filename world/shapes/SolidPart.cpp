/*
 * Places a tree of parts: `addTo` combines a part's own place with the outer one, and groups hand
 * the result down to their parts. Changes travel up the other way, from signal to signal.
 */
#include "world/shapes/SolidPart.h"

namespace Quillmere {

void SolidPart::addTo(Mesh& mesh, const QMatrix4x4& outer) const {
    if (!_visible) return;
    // Each call multiplies from the right, so points are scaled first and moved last: scale 2 at x
    // = 5 takes 1 to 7.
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
        // The step follows the turns so far: step (1, 0, 0) and 90 degrees lead to (1, 0, 0), then
        // (1, 0, -1).
        place.translate(_step);
        place.rotate(_turnStep, 0, 1, 0);
    }
}

}
