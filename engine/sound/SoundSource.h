#pragma once

#include <QString>

#include <memory>

namespace Quillmere {

class SoundOutput;

/// How long an effect lasts. One that does not exist is logged and lasts no time.
double soundSeconds(const QString& effect);

/// Plays one effect at a time, named as its file in content/sounds. Without an output it is lost.
class SoundSource {
public:
    SoundSource();
    ~SoundSource();

    /// Plays the effect from its beginning and cuts off the last one.
    void play(const QString& effect);
    void setVolume(double volume);

private:
    const std::shared_ptr<SoundOutput> _output;
    const int _channel;
    double _volume = 1;
};

/// Plays a piece of music, named as its file in content/sounds, without end and without a gap. Without an output it
/// waits for one. Only one source of music can be heard.
class MusicSource {
public:
    MusicSource();
    ~MusicSource() { stop(); }

    /// Plays the music from where it was stopped.
    void play(const QString& music);
    void stop();
    void setVolume(double volume);

private:
    const std::shared_ptr<SoundOutput> _output;
};

}
