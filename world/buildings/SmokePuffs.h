#pragma once

#include <QtQuick3D/QQuick3DInstancing>

namespace Quillmere {

/// Four puffs on their way up from a chimney. They move in every frame, which would be too slow with QML bindings.
class SmokePuffs : public QQuick3DInstancing {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double phase MEMBER _phase NOTIFY phaseChanged)
public:
    SmokePuffs() { connect(this, &SmokePuffs::phaseChanged, this, &SmokePuffs::markDirty); }

signals:
    void phaseChanged();

protected:
    QByteArray getInstanceBuffer(int* count) override;

private:
    double _phase = 0;
};

}
