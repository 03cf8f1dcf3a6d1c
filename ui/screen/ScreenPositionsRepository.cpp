/*
 * Holds the lookups of the position store that need more than one line.
 */
#include "ui/screen/ScreenPositionsRepository.h"

#include <QQuickItem>
#include <stdexcept>

namespace Quillmere {

// Anything but a QQuickItem, null included, is ignored and leaves an earlier position in place.
// The world position is reset to zero.
void ScreenPositionsRepository::AddMiddleOf(const QObject* item, const QString& key) {
    if (const auto* shown = qobject_cast<const QQuickItem*>(item))
        AddPosition(key, QVector2D(shown->mapToScene(shown->boundingRect().center())));
}

const Positions& ScreenPositionsRepository::GetPosition(const QString& key) const {
    const auto found = _positions.constFind(key);
    if (found == _positions.constEnd()) throw std::out_of_range("There is no position for key " + key.toStdString());
    return *found;
}

}
