#include "world/roads/PathDecorations.h"

namespace Quillmere {

QList<qreal> PathDecorator::starts() const {
    QList<qreal> starts;
    if (!_path || _density <= 0) return starts;
    const auto segments = float(_path->segments());
    for (float at = (1 - _density) * 0.5f * segments; at < segments; at += 1 / _density)
        starts << at / segments;
    return starts;
}

QVector3D PathDecorator::GetPosition(float progress) const { return placeAt(float(_path->segments()) * progress); }

QQuaternion PathDecorator::GetRotation(float progress) const {
    const float segment = float(_path->segments()) * progress;
    return QQuaternion::fromDirection(placeAt(segment + 0.5f) - placeAt(segment - 0.5f), {0, 1, 0});
}

void PathDecoration::frame(double seconds) {
    if (!_parent) return;
    if (_pathProgress >= float(limitProgress.y())) _pathProgress = float(limitProgress.x());
    _pathProgress += float(seconds) * _progressSpeed;
    _position = _parent->GetPosition(_pathProgress);
    _rotation = _parent->GetRotation(_pathProgress);
    emit moved();
}

}
