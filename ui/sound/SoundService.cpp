#include "ui/sound/SoundService.h"

#include "engine/window/Lifecycle.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {

SoundService::SoundService(KingdomDataRepository& kingdom, const Clock& clock, const Settings* settings,
                           Lifecycle* lifecycle)
    : _clock(clock),
      _settings(settings ? *settings : Settings()),
      _choice(kingdom.Data().UserData.SoundSettings),
      _lifecycle(lifecycle) {
    applySettings();
    if (!lifecycle) return;
    lifecycle->paused.add(*this, [this] { _music.stop(); });
    lifecycle->resumed.add(*this, [this] { letMusicPlay(_musicWanted); });
}

bool SoundService::Sound() const { return _choice.Sound; }
bool SoundService::Music() const { return _choice.Music; }

void SoundService::SetSound(bool on) {
    if (_choice.Sound == on) return;
    _choice.Sound = on;
    applySettings();
    OnSoundChange(on);
}

void SoundService::SetMusic(bool on) {
    if (_choice.Music == on) return;
    _choice.Music = on;
    applySettings();
    OnMusicChange(on);
}

void SoundService::applySettings() {
    _sound.setVolume(_choice.Sound);
    for (const auto& instance : _instances)
        instance->source.setVolume(_choice.Sound);
    _music.setVolume(_choice.Music);
}

void SoundService::letMusicPlay(bool wanted) {
    _musicWanted = wanted;
    if (wanted && !(_lifecycle && _lifecycle->isPaused()))
        _music.play("music");
    else
        _music.stop();
}

void SoundService::request(PlaySoundCommand command) {
    if (!_choice.Sound || command.clip.isEmpty()) return;
    const bool repeated = std::ranges::find(_commands, command.clip, &PlaySoundCommand::clip) != _commands.end();
    if (!repeated || _settings.AllowSameSoundMultipleTimes) _commands.push_back(std::move(command));
}

void SoundService::LateTick() {
    for (const PlaySoundCommand& command : std::exchange(_commands, {}))
        if (SoundSource* source = command.IsToInstantiate ? freeInstance(command.clip) : &_sound)
            start(*source, command.clip);
}

/// A free source for a sound, or null when as many sounds as allowed are playing. The end of a sound is computed from
/// its length, for there may be no sound device.
SoundSource* SoundService::freeInstance(const QString& clip) {
    const double now = _clock.seconds();
    auto free = std::ranges::find_if(_instances, [now](const auto& instance) { return instance->end <= now; });
    if (free == _instances.end()) {
        if (int(_instances.size()) >= _settings.MaximalNumberOfSoundInstances) return nullptr;
        free = _instances.insert(free, std::make_unique<Instance>());
    }
    (*free)->end = now + soundSeconds(clip);
    return &(*free)->source;
}

}
