/*
 * Paints one image over a copy of another and returns the result; fractions of the offset are cut
 * off, so 2.7 becomes 2.
 */
#include "devtools/looks/TextureActions.h"

#include <QPainter>

namespace Quillmere::TextureActions {

QImage Combine(QImage base, const QImage& overlay, QPointF offset, bool mergeAlphaPixel) {
    QPainter painter(&base);
    painter.setCompositionMode(mergeAlphaPixel ? QPainter::CompositionMode_SourceOver
                                               : QPainter::CompositionMode_Source);
    painter.drawImage(QPoint(int(offset.x()), int(offset.y())), overlay);
    painter.end();
    return base;
}

}
