#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class MainMenuHandler;

/// Tells buttons which ways between the towns and the map are open.
class KingdomNavigation : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool mapAllowed MEMBER _mapAllowed NOTIFY changed)
    Q_PROPERTY(bool lastTownAllowed MEMBER _lastTownAllowed NOTIFY changed)
public:
    void Construct(MainMenuHandler& menu);

    Q_INVOKABLE void openMap();
    Q_INVOKABLE void openLastTown();

signals:
    void changed();

protected:
    INJECT(KingdomNavigation)

private:
    void update();

    MainMenuHandler* _menu = nullptr;
    bool _mapAllowed = false;
    bool _lastTownAllowed = false;
};

}
