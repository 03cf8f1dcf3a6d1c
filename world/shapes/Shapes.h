#pragma once

#include "world/shapes/SolidPart.h"

#include <QVector2D>

namespace Quillmere {

// The basic shapes of which everything in the world consists. The origin of each is the middle of its underside.

/// A block with blunt edges, narrower at the top when `taper` is below 1.
class Box : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D size MEMBER _size NOTIFY changed)
    Q_PROPERTY(float taper MEMBER _taper NOTIFY changed)
    Q_PROPERTY(float bevel MEMBER _bevel NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QVector3D _size{1, 1, 1};
    float _taper = 1, _bevel = 0.1f;
};

/// A cylinder, or a cone when `top`, its upper radius, differs.
class Drum : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float radius MEMBER _radius NOTIFY changed)
    Q_PROPERTY(float top MEMBER _top NOTIFY changed)
    Q_PROPERTY(float height MEMBER _height NOTIFY changed)
    Q_PROPERTY(int sides MEMBER _sides NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    float _radius = 1, _top = -1, _height = 1;
    int _sides = 12;
};

/// A ball, or an egg.
class Ball : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D size MEMBER _size NOTIFY changed)
    Q_PROPERTY(int sides MEMBER _sides NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QVector3D _size{1, 1, 1};
    int _sides = 12;
};

/// The triangular wall under a gable roof, whose ridge runs along x.
class Gable : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D size MEMBER _size NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QVector3D _size{1, 1, 1};
};

/// A gable roof of lighter and darker rows, whose ridge runs along x.
class Roof : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D size MEMBER _size NOTIFY changed)
    Q_PROPERTY(int rows MEMBER _rows NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QVector3D _size{1, 1, 1};
    int _rows = 4;
};

/// A slab with a smooth outline through `points` (x, z, x, z, ...): an island, or a flat pond or meadow.
class Slab : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<qreal> points MEMBER _points NOTIFY changed)
    Q_PROPERTY(float height MEMBER _height NOTIFY changed)
    Q_PROPERTY(float taper MEMBER _taper NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QList<qreal> _points;
    float _height = 0, _taper = 1;
};

/// A flat, smooth band along `points` (x, z, x, z, ...): a path, a river. Its ends are round.
class Ribbon : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<qreal> points MEMBER _points NOTIFY changed)
    Q_PROPERTY(float width MEMBER _width NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QList<qreal> _points;
    float _width = 2;
};

/// Round spots at `points` (x, z, x, z, ...).
class Dots : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<qreal> points MEMBER _points NOTIFY changed)
    Q_PROPERTY(float radius MEMBER _radius NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QList<qreal> _points;
    float _radius = 0.5f;
};

/// Posts and two rails along `points` (x, z, x, z, ...).
class Fence : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<qreal> points MEMBER _points NOTIFY changed)

protected:
    Mesh shape() const override;

private:
    QList<qreal> _points;
};

}
