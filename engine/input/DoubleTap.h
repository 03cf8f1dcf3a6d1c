#pragma once

#include <QEventPoint>
#include <QObject>

namespace Quillmere {

/// Notes a press that goes to this target in a window. Returns whether it is the second one of a double tap whose first
/// one went to another target there. It must then do nothing, for the first one has opened or closed something under
/// the finger.
bool isRestOfDoubleTap(const QEventPoint& press, const QObject& target, const QObject& window);

}
