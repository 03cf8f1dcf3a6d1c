#pragma once

#include <QHash>
#include <QVector2D>
#include <QVector3D>

namespace Quillmere {

/// A position on screen and in the world. Items of the interface have no position in the world.
struct Positions {
    QVector2D ScreenPosition;
    QVector3D WorldPosition;
};

/// The current positions of things on screen, by key, for effects that point at them or fly there. They are
/// device-independent pixels from the top left of the window, and are never saved.
class ScreenPositionsRepository {
public:
    void AddPosition(const QString& key, QVector2D screenPosition, QVector3D worldPosition = {}) {
        _positions[key] = {screenPosition, worldPosition};
    }
    /// Adds the middle of an item of the interface.
    void AddMiddleOf(const QObject* item, const QString& key);
    void RemovePosition(const QString& key) { _positions.remove(key); }

    bool HasKey(const QString& key) const { return _positions.contains(key); }
    /// Throws when the key is unknown, so check `HasKey` first if the position may not be registered yet.
    const Positions& GetPosition(const QString& key) const;

private:
    QHash<QString, Positions> _positions;
};

}
