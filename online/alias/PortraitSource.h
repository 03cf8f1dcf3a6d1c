#pragma once

#include "engine/scene/Component.h"

#include <QUrl>

namespace Quillmere {

struct PortraitDatabase;

/// Finds the picture for a player's picture key: the id of a portrait, or an address on the web.
class PortraitSource : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString imageKey MEMBER _imageKey NOTIFY imageKeyChanged)
    /// Empty when the key names none of the game's portraits.
    Q_PROPERTY(QUrl sprite MEMBER _sprite NOTIFY spriteChanged)
public:
    void Construct(const PortraitDatabase& portraits);

signals:
    void imageKeyChanged();
    void spriteChanged();

protected:
    INJECT(PortraitSource)

private:
    QString _imageKey;
    QUrl _sprite;
};

}
