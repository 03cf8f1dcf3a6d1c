/*
 * Masks texts, changes the saturation of colours and rounds numbers up to a step, in functions
 * that keep no state between calls.
 */
#include "devtools/library/Extensions.h"

#include <cmath>

namespace Quillmere {

QByteArray Mask(const QString& text) {
    static const QByteArray ByteMask = QByteArray::fromHex("5be1079c42d86a13f7288d31c4a95e70b61fe3849a2dc7650b78d24e");
    QByteArray bytes;
    // The size before each append is the position of the new byte, and it also picks the byte of
    // the mask, which repeats.
    for (const QChar unit : text)
        for (const uchar byte : {unit.cell(), unit.row()})
            bytes += char(byte ^ ByteMask[bytes.size() % ByteMask.size()]);
    return bytes;
}

QColor ChangeSaturation(const QColor& color, float change) {
    const float r = color.redF(), g = color.greenF(), b = color.blueF();
    const float grey = std::sqrt(0.299f * r * r + 0.587f * g * g + 0.114f * b * b);
    const auto changed = [&](float channel) { return std::lerp(grey, channel, change); };
    return QColor::fromRgbF(changed(r), changed(g), changed(b));
}

int RoundToNextNumberStep(float value, int step) {
    if (step == 0) return 0;
    // For 7.2 and a step of 5 the whole number is 7 and the rest 2, so the result is 7 + 5 - 2 =
    // 10.
    const int whole = int(std::lrint(value)), rest = whole % step;
    return rest == 0 ? whole : whole + step - rest;
}

}
