#include "ui/sound/SoundPlayers.h"

#include "engine/random/Random.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/sound/SoundService.h"

namespace Quillmere {

namespace {

double anyBetween(QVector2D range, Random& random) { return random.between(range.x(), range.y()); }

}

void SoundClipPlayer::play() {
    if (_soundService) _soundService->PlayInstancedSound(_clip);
}

void SoundClipPlayer::enabled() {
    if (_playWhenEnabled) play();
}

void SoundPlayer::enabled() {
    if (_soundService) _soundService->PlaySound(_clip);
}

void MusicPlayer::enabled() {
    _change = _soundService->OnMusicChange.subscribe([this](bool music) { apply(music); });
    apply(_soundService->Music());
}

void MusicPlayer::apply(bool music) {
    if (music)
        _soundService->PlayMusic();
    else
        _soundService->StopMusic();
}

Routine SoundBurstPlayer::burst(double initialDelay, double nextSoundStartFactor) {
    if (!_soundService || _clips.isEmpty()) co_return;
    if (initialDelay > 0) co_await seconds(initialDelay);
    for (int left = int(anyBetween(_playAmount, *_random)); left > 0; --left) {
        const QString clip = getRandom(_clips, *_random);
        _soundService->PlayInstancedSound(clip);
        co_await seconds(anyBetween(_playDelay, *_random) + soundSeconds(clip) * nextSoundStartFactor);
    }
}

void InstancedSoundPlayer::Construct(SoundService* soundService, Random& random) {
    _soundService = soundService;
    _random = &random;
}

void TownSound::Construct(TownData& town, SoundService* soundService, Random& random) {
    _random = &random;
    _town = &town;
    _soundService = soundService;
}

void TownSound::enabled() {
    for (const QString& option : _soundOptions)
        _changes.push_back(_town->subscribe(option, [this] { start(burst(0, 1)); }));
}

void KingdomSound::Construct(KingdomDataRepository& kingdom, SoundService* soundService, Random& random) {
    _random = &random;
    _kingdom = &kingdom.Data();
    _soundService = soundService;
}

void KingdomSound::enabled() {
    for (const QString& option : _soundOptions)
        _changes.push_back(_kingdom->subscribe(option, [this] { play(); }));
}

void KingdomSound::play() {
    if (_soundService && !_clips.isEmpty()) _soundService->PlayInstancedSound(getRandom(_clips, *_random));
}

}
