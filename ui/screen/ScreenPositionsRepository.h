#pragma once

#include <QHash>
#include <QVector2D>
#include <QVector3D>

namespace Quillmere {

/// Where something is. What lives only in the interface has no position in the world.
struct Positions {
    QVector2D ScreenPosition;
    QVector3D WorldPosition;
};

/// Knows where things are on screen, for those who point at them or fly there.
/// Positions are device-independent pixels from the top left of the window.
class ScreenPositionsRepository {
public:
    void AddPosition(const QString& key, QVector2D screenPosition, QVector3D worldPosition = {}) {
        _positions[key] = {screenPosition, worldPosition};
    }
    void RemovePosition(const QString& key) { _positions.remove(key); }

    bool HasKey(const QString& key) const { return _positions.contains(key); }
    /// Throws when the key is unknown: whoever may come before what it looks for asks `HasKey` first.
    const Positions& GetPosition(const QString& key) const;

private:
    QHash<QString, Positions> _positions;
};

}
