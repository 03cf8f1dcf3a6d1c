#pragma once

#include "engine/events/Event.h"
#include "engine/sound/SoundSource.h"
#include "engine/time/Clock.h"

#include <QStringList>

#include <memory>
#include <vector>

namespace Quillmere {

class KingdomDataRepository;
class Lifecycle;
struct SoundSettings;

/// Plays the sounds and the music of the game, if the player has switched them on. All requests of a frame are carried
/// out late in the frame. Sounds are named as their files in content/sounds; an empty name is no sound.
class SoundService : public Listener {
public:
    struct Settings {
        bool AllowSameSoundMultipleTimes = false; ///< in one frame
        int MaximalNumberOfSoundInstances = 8;    ///< at the same time; further ones are not played
    };

    SoundService(KingdomDataRepository& kingdom, const Clock& clock, const Settings* settings = nullptr,
                 Lifecycle* lifecycle = nullptr);
    virtual ~SoundService() = default;

    bool Sound() const;
    bool Music() const;
    void SetSound(bool on);
    void SetMusic(bool on);
    Event<bool> OnSoundChange, OnMusicChange;

    /// Plays a sound in addition to all others.
    void PlayInstancedSound(const QString& clip) { request({clip, true}); }
    /// Plays a sound, and stops the last one that was started by this function.
    void PlaySound(const QString& clip) { request({clip, false}); }

    /// Plays the music, which stops while the game is paused.
    void PlayMusic() { letMusicPlay(true); }
    void StopMusic() { letMusicPlay(false); }

    void LateTick();

protected:
    virtual void start(SoundSource& source, const QString& clip) { source.play(clip); }

private:
    struct PlaySoundCommand {
        QString clip;
        bool IsToInstantiate;
    };
    struct Instance {
        SoundSource source;
        double end = 0;
    };

    void request(PlaySoundCommand command);
    SoundSource* freeInstance(const QString& clip);
    void applySettings();
    void letMusicPlay(bool wanted);

    const Clock& _clock;
    const Settings _settings;
    SoundSettings& _choice;
    std::vector<PlaySoundCommand> _commands;
    std::vector<std::unique_ptr<Instance>> _instances;
    SoundSource _sound;
    MusicSource _music;
    bool _musicWanted = false;
    Lifecycle* const _lifecycle;
};

}
