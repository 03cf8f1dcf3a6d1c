#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomDataRepository;

/// Marks the account's entry in the menu until the player has opened the screen once.
class AccountNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool waiting MEMBER _waiting NOTIFY waitingChanged)
public:
    void Construct(KingdomDataRepository& kingdom);

signals:
    void waitingChanged();

protected:
    INJECT(AccountNotification)

private:
    bool _waiting = false;
};

}
