#pragma once

#include <QByteArray>
#include <QMatrix4x4>
#include <QRectF>

#include <vector>

namespace Quillmere {

/// The triangles of a solid, in the form that a SolidGeometry hands to the graphics card, and where it stands.
struct ShadowCaster {
    QByteArray vertices, indices;
    bool hasShortIndices = true;
    QMatrix4x4 place;
};

/// The shadows of what stands still, as a picture of the ground. Each pixel stands for the ray of the sun that ends
/// there: red tells how much of it is blocked, green at which height.
struct ShadowPicture {
    /// The height that full green stands for. MattPixels.glsl knows it too.
    static constexpr float greatestHeight = 32;

    /// Of the ground, as x and z.
    QRectF area;
    QSize size;
    QByteArray rgba;

    /// `sun` is the direction in which the light falls. No shadow is drawn outside `limit`.
    static ShadowPicture of(const std::vector<ShadowCaster>& casters, QVector3D sun, const QRectF& limit);
};

}
