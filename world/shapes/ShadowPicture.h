#pragma once

#include <QByteArray>
#include <QMatrix4x4>
#include <QRectF>

#include <vector>

namespace Quillmere {

/// The triangles of a solid, in the format of SolidGeometry, and the solid's position.
struct ShadowCaster {
    QByteArray vertices; ///< each begins with its position
    int stride;          ///< bytes from one vertex to the next
    QByteArray indices;
    bool hasShortIndices = true;
    QMatrix4x4 place;
};

/// The shadows of all still solids as a picture of the ground. Each pixel stands for the sun's ray that ends there: red
/// is the blocked share of the ray, green the height at which it is blocked.
struct ShadowPicture {
    /// The height that full green stands for. MattPixels.glsl knows it too.
    static constexpr float greatestHeight = 32;

    /// The part of the ground that the picture shows, as x and z.
    QRectF area;
    QSize size;
    QByteArray rgba;

    /// `sun` is the direction in which the light falls. No shadow is drawn outside `limit`.
    static ShadowPicture of(const std::vector<ShadowCaster>& casters, QVector3D sun, const QRectF& limit);
};

}
