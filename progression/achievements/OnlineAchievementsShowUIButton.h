#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class GameServices;
class NavigationService;
class SocialService;
class SocialUser;

/// Opens the platform's own list of achievements. If the player is not signed in, it opens the account screen, where
/// the switch for that is.
class OnlineAchievementsShowUIButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool offered MEMBER _offered NOTIFY changed)
    Q_PROPERTY(QString name MEMBER _name NOTIFY changed)
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY changed)
    Q_PROPERTY(bool signedIn MEMBER _signedIn NOTIFY changed)
public:
    void Construct(GameServices& platform, NavigationService& navigation, const SocialService* service,
                   SocialUser* user);

    Q_INVOKABLE void click();

signals:
    void changed();

protected:
    INJECT(OnlineAchievementsShowUIButton)

private:
    GameServices* _platform = nullptr;
    NavigationService* _navigation = nullptr;
    QString _name, _icon;
    bool _offered = false;
    bool _signedIn = false;
};

}
