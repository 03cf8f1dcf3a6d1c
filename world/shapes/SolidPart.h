#pragma once

#include "world/shapes/Mesh.h"

#include <QQmlListProperty>
#include <qqmlregistration.h>

namespace Quillmere {

/// A piece of a solid: stands at a place, turned and scaled, and adds its triangles there.
class SolidPart : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A part has a shape: Box, Drum, Ball, ...")
    Q_PROPERTY(QVector3D at MEMBER _at NOTIFY changed)
    /// Degrees about the upright axis.
    Q_PROPERTY(float turn MEMBER _turn NOTIFY changed)
    /// Degrees about the part's own axes, before it is turned.
    Q_PROPERTY(QVector3D tilt MEMBER _tilt NOTIFY changed)
    Q_PROPERTY(float scale MEMBER _scale NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER _color NOTIFY changed)
    Q_PROPERTY(bool visible MEMBER _visible NOTIFY changed)

public:
    /// Adds the part's triangles to a mesh. `outer` is the place of the group around it.
    void addTo(Mesh& mesh, const QMatrix4x4& outer = {}) const;

signals:
    void changed();

protected:
    virtual Mesh shape() const { return {}; }
    virtual void build(Mesh& mesh, const QMatrix4x4& place) const { mesh.add(shape(), place); }
    const QColor& color() const { return _color; }

private:
    QVector3D _at, _tilt;
    float _turn = 0, _scale = 1;
    QColor _color = Qt::white;
    bool _visible = true;
};

/// Parts that stand together; the base of everything composed, such as a house.
class Group : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<Quillmere::SolidPart> parts READ parts)
    Q_CLASSINFO("DefaultProperty", "parts")

public:
    QQmlListProperty<SolidPart> parts();

protected:
    void build(Mesh& mesh, const QMatrix4x4& place) const override;

private:
    QList<SolidPart*> _parts;
};

/// Its parts `count` times, each time one `step` further and `turnStep` degrees on.
class Repeated : public Group {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int count MEMBER _count NOTIFY changed)
    Q_PROPERTY(QVector3D step MEMBER _step NOTIFY changed)
    Q_PROPERTY(float turnStep MEMBER _turnStep NOTIFY changed)

protected:
    void build(Mesh& mesh, const QMatrix4x4& place) const override;

private:
    int _count = 2;
    float _turnStep = 0;
    QVector3D _step;
};

}
