#pragma once

#include <QImage>
#include <QVariantMap>
#include <QVector3D>

namespace Quillmere {

/// Draws one object of the world by itself, lit, into a square picture. The object stands at the origin; positions are
/// those of the world, in metres.
///
///     ObjectToTextureRenderer{.cameraPosition = {-20, 20, -20}}.Render("Mill.qml", {{"visualsLevel", 3}});
struct ObjectToTextureRenderer {
    QVector3D cameraPosition{-1, 1, -1};
    QVector3D lightPosition{0, 1, 0};
    /// The point at which camera and light are directed.
    QVector3D focus{};
    QVector3D renderScale{1, 1, 1};
    int textureSize = 128;
    /// The format of the picture. With an alpha channel the background is transparent.
    QImage::Format textureFormat = QImage::Format_RGB888;

    /// `look` is a bare name. Throws when the look cannot be made.
    QImage Render(const QString& look, const QVariantMap& properties = {}) const;
};

}
