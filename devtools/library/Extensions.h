#pragma once

#include <QColor>

namespace Quillmere {

/// The text's UTF-16 bytes, low byte first, in an obfuscated form that is no protection.
QByteArray Mask(const QString& text);

/// Reduces the saturation of a colour: 0 gives the grey of the same brightness, 1 the colour itself. The result is
/// opaque.
QColor ChangeSaturation(const QColor& color, float change);

/// Rounds to a whole number, then up to a multiple of the step; a negative one goes a step further. 0 without a step.
int RoundToNextNumberStep(float value, int step);

}
