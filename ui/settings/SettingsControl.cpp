/*
 * Shows the sound settings to QML and passes the player's changes on to the services. A toggle
 * does not touch the shown values; they are read again when the service reports a change.
 */
#include "ui/settings/SettingsControl.h"

#include "engine/device/Device.h"
#include "ui/sound/SoundService.h"
#include "ui/views/NavigationService.h"

namespace Quillmere {

void SettingsControl::Construct(SoundService& soundService, NavigationService& navigation, const Device* device) {
    _navigation = &navigation;
    _soundService = &soundService;
    _handheld = device && device->isHandheld;
    soundService.OnSoundChange.add(*this, [this](bool) { show(); });
    soundService.OnMusicChange.add(*this, [this](bool) { show(); });
}

void SettingsControl::show() {
    _sound = _soundService->Sound();
    _music = _soundService->Music();
    emit changed();
}

void SettingsControl::openAccount() { _navigation->OpenAccount(); }

// Negates the service's own value, not the copy kept for display.
void SettingsControl::toggleSound() { _soundService->SetSound(!_soundService->Sound()); }

void SettingsControl::toggleMusic() { _soundService->SetMusic(!_soundService->Music()); }

}
