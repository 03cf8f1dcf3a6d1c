#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BackendUser;
struct AccountServer;
struct Device;

/// The id and the PIN of the current account, and the number of this device, for looks.
class UserCredentials : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString userId MEMBER _userId NOTIFY changed)
    Q_PROPERTY(QString pin MEMBER _pin NOTIFY changed)
    Q_PROPERTY(QString deviceNumber MEMBER _deviceNumber NOTIFY changed)
    /// The address of the account's server. Empty for the game's own server, which other devices cannot reach.
    Q_PROPERTY(QString server MEMBER _server NOTIFY changed)
public:
    void Construct(BackendUser& user, const Device& device, const AccountServer* server);

signals:
    void changed();

protected:
    INJECT(UserCredentials)

private:
    QString _userId, _pin, _server, _deviceNumber;
};

}
