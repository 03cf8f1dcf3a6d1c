#pragma once

#include <QEventPoint>
#include <QObject>

namespace Quillmere {

/// Notes a press that goes to this target in a window, so call it exactly once for each. Returns whether the press is
/// the rest of a double tap: the second one, whose first one went to another target there. It must then do nothing, for
/// the first one has opened or closed something under the finger.
bool notePress(const QEventPoint& press, const QObject& target, const QObject& window);
/// Forgets the latest press if it went to this target, for it turned out to have done nothing.
void forgetPress(const QObject& target);

}
