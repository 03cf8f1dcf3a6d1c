#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class NavigationService;
class SoundService;
struct Device;

/// The player's settings, for looks.
class SettingsControl : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool sound MEMBER _sound NOTIFY changed)
    Q_PROPERTY(bool music MEMBER _music NOTIFY changed)
    Q_PROPERTY(bool handheld MEMBER _handheld NOTIFY changed)
public:
    void Construct(SoundService& soundService, NavigationService& navigation, const Device* device);

    Q_INVOKABLE void toggleSound();
    Q_INVOKABLE void toggleMusic();
    /// Opens the account screen. On a new device the menu is still locked, but the player may want to return to an
    /// older kingdom.
    Q_INVOKABLE void openAccount();

signals:
    void changed();

protected:
    INJECT(SettingsControl)
    void enabled() override { show(); }

private:
    void show();

    SoundService* _soundService = nullptr;
    NavigationService* _navigation = nullptr;
    bool _sound = true;
    bool _music = true;
    bool _handheld = false;
};

}
