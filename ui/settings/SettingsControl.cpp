#include "ui/settings/SettingsControl.h"

#include "engine/device/Device.h"
#include "ui/sound/SoundService.h"

namespace Quillmere {

void SettingsControl::Construct(SoundService& soundService, const Device* device) {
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

void SettingsControl::toggleSound() { _soundService->SetSound(!_soundService->Sound()); }

void SettingsControl::toggleMusic() { _soundService->SetMusic(!_soundService->Music()); }

}
