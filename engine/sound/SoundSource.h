#pragma once

#include <QSoundEffect>

namespace Quillmere {

/// How long a sound of the game lasts. One that does not exist is logged and lasts no time.
double soundSeconds(const QString& sound);

/// Plays one sound of the game at a time, named as its file in content/sounds. Without a sound device it does nothing.
class SoundSource {
public:
    /// From the beginning; what it was playing is cut off.
    void play(const QString& sound) { start(sound, 1); }
    /// Without end and without a gap. A sound that is playing so already goes on.
    void loop(const QString& sound);
    void stop() { _effect.stop(); }

    void setVolume(double volume) { _effect.setVolume(float(volume)); }

private:
    void start(const QString& sound, int times);

    QSoundEffect _effect;
};

}
