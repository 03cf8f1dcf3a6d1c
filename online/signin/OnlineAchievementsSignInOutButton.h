#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class SocialService;
class SocialUser;

/// Signs the player in to the platform's game services, or out of them. The choice is kept for the next starts.
class OnlineAchievementsSignInOutButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool offered MEMBER _offered NOTIFY changed)
    Q_PROPERTY(QString platform MEMBER _platform NOTIFY changed)
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY changed)
    Q_PROPERTY(bool signedIn MEMBER _signedIn NOTIFY changed)
public:
    void Construct(SocialService& service, SocialUser& user);

    Q_INVOKABLE void click();

signals:
    void changed();

protected:
    INJECT(OnlineAchievementsSignInOutButton)

private:
    void show();

    SocialService* _service = nullptr;
    SocialUser* _user = nullptr;
    QString _platform, _icon;
    bool _offered = false;
    bool _signedIn = false;
};

}
