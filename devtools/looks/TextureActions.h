#pragma once

#include <QImage>

namespace Quillmere::TextureActions {

/// Lays a picture over another, from whose upper left corner the offset counts. Its see-through pixels let the other
/// one shine through with `mergeAlphaPixel`, and take its place without.
QImage Combine(QImage base, const QImage& overlay, QPointF offset, bool mergeAlphaPixel);

inline QImage ScaleBilinear(const QImage& source, int width, int height) {
    return source.scaled(width, height, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}
inline QImage ScalePoint(const QImage& source, int width, int height) {
    return source.scaled(width, height, Qt::IgnoreAspectRatio, Qt::FastTransformation);
}

}
