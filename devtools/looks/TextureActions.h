#pragma once

#include <QImage>

namespace Quillmere::TextureActions {

/// Draws a picture over another one, at this offset from its upper left corner. With `mergeAlphaPixel` transparent
/// pixels are blended, otherwise they replace those below.
QImage Combine(QImage base, const QImage& overlay, QPointF offset, bool mergeAlphaPixel);

inline QImage ScaleBilinear(const QImage& source, int width, int height) {
    return source.scaled(width, height, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}
inline QImage ScalePoint(const QImage& source, int width, int height) {
    return source.scaled(width, height, Qt::IgnoreAspectRatio, Qt::FastTransformation);
}

}
