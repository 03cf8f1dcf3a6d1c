/*
 * Moves a person along a smooth curve and turns it to where it goes. walkAlong() starts a tween
 * over the length of the curve, and the tween calls show() with the distance walked. The walk flag
 * stays set on arrival until halt() clears it, so one path can follow another without a break in
 * the walk.
 */
#include "world/people/Walker.h"

namespace Quillmere {

void Walker::standAt(const QVector3D& position) {
    _position = position;
    emit moved();
}

void Walker::face(float turn) {
    _eulerRotation.setY(turn);
    emit moved();
}

void Walker::walkAlong(std::vector<QVector3D> positions, const QEasingCurve& ease, std::function<void()> arrived) {
    positions.insert(positions.begin(), _position);
    const SmoothPath path(positions);
    _tween.kill();
    _tween = _tweens->startWithSpeed<float>(*this, 0.f, path.length(), walkSpeed,
                                            [this, path](float distance) { show(path, distance); });
    _tween.ease(ease).onEnd(std::move(arrived));
    setWalk(true);
}

void Walker::halt() {
    _tween.kill();
    setWalk(false);
}

void Walker::show(const SmoothPath& path, float distance) {
    // The heading comes from a point one percent of the path further on: 0 degrees along z, 90
    // along x. Where both points coincide, the last turn stays.
    const QVector3D ahead = path.at(distance + path.length() * 0.01f) - path.at(distance);
    if (!qFuzzyIsNull(ahead.lengthSquared())) _eulerRotation.setY(qRadiansToDegrees(std::atan2(ahead.x(), ahead.z())));
    standAt(path.at(distance));
}

void Walker::setWalk(bool walk) {
    if (walk == std::exchange(_walk, walk)) return;
    emit walkChanged();
}

}
