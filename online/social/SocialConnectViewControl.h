#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class SocialLogin;
class SocialNetwork;
struct SocialProfile;

/// Connects the player to the social network and shows the profile. A player who was connected in the last run is
/// signed in again.
class SocialConnectViewControl : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool available MEMBER _available NOTIFY changed)
    Q_PROPERTY(QString network MEMBER _network NOTIFY changed)
    Q_PROPERTY(bool connected MEMBER _connected NOTIFY changed)
    Q_PROPERTY(bool loading MEMBER _loading NOTIFY changed)
    Q_PROPERTY(QString name MEMBER _name NOTIFY changed)
    Q_PROPERTY(QString imageUrl MEMBER _imageUrl NOTIFY changed)
public:
    void Construct(SocialLogin& login, const SocialProfile& profile, const SocialNetwork& network);

    Q_INVOKABLE void connectButton();
    Q_INVOKABLE void disconnectButton();

signals:
    void changed();
    /// A sign-in that the player began with the button has succeeded.
    void connectedByHand();
    void disconnected();

protected:
    INJECT(SocialConnectViewControl)
    void started() override;

private:
    void show();

    SocialLogin* _login = nullptr;
    const SocialProfile* _profile = nullptr;
    QString _network, _name, _imageUrl;
    bool _available = false;
    bool _connected = false;
    bool _loading = false;
    bool _byHand = false;
};

}
