#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class SocialBackendUserDifferenceHandler;

/// The offer of the platform's account, for the look that shows it while the game starts.
class AccountOffer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY changed)
    /// Whether the player has accepted and the login is being checked.
    Q_PROPERTY(bool busy MEMBER _busy NOTIFY changed)
public:
    void Construct(SocialBackendUserDifferenceHandler& comparison);

    Q_INVOKABLE void accept();
    Q_INVOKABLE void decline();

signals:
    void changed();

protected:
    INJECT(AccountOffer)

private:
    void show();

    SocialBackendUserDifferenceHandler* _comparison = nullptr;
    bool _shown = false;
    bool _busy = false;
};

}
