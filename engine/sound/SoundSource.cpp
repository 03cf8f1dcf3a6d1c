#include "engine/sound/SoundSource.h"

#include "engine/device/Log.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QResource>
#include <QThread>
#include <QTimer>
#include <QtEndian>

#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>

#include <functional>
#include <map>
#include <mutex>
#include <set>

namespace Quillmere {

namespace {

constexpr int rate = 44100;
constexpr int buffer = 2048; ///< samples; fewer leave holes while the processor draws, more delay a tap
constexpr int fade = 400;    ///< ms
constexpr int checkInterval = 1000;
constexpr int silentChecksBeforeRest = 30;
constexpr int memoryOfEffects = 60'000; ///< ms that a decoded effect is kept after it was played

template<class T, void (*release)(T*)>
struct Release {
    void operator()(T* used) const { release(used); }
};
struct Effect {
    std::unique_ptr<Mix_Chunk, Release<Mix_Chunk, Mix_FreeChunk>> sound;
    QDeadlineTimer kept;
};
using Music = std::unique_ptr<Mix_Music, Release<Mix_Music, Mix_FreeMusic>>;

/// The music is not compressed again in the program, so this refers to it there and doesn't copy it.
QByteArray contentOf(const QString& file) {
    const QResource sound(":/Fernhallow/content/sounds/" + file);
    if (!sound.isValid()) Log::warning("There is no sound \"" + file + '"');
    return sound.uncompressedData();
}

SDL_RWops* reader(const QByteArray& bytes) { return SDL_RWFromConstMem(bytes.constData(), int(bytes.size())); }

/// SDL_mixer exists once in the program. An output that was abandoned still holds it until its server answers.
std::mutex mixer;

int mixerVolume(double volume) { return int(volume * MIX_MAX_VOLUME); }

}

double soundSeconds(const QString& effect) {
    constexpr int header = 44, bytesASecond = 28;
    const QByteArray file = contentOf(effect + ".wav");
    if (file.size() < header) return 0;
    return double(file.size() - header) / qFromLittleEndian<quint32>(file.constData() + bytesASecond);
}

/// The game's one stream to the output in use. A sound server can keep its callers waiting without end, so only a
/// thread of its own speaks to it.
class SoundOutput : public QObject {
public:
    static std::shared_ptr<SoundOutput> shared();

    void later(std::function<void()> work) { QMetaObject::invokeMethod(this, std::move(work), Qt::QueuedConnection); }

    int takeChannel();
    void giveBack(int channel) { _channelsInUse.erase(channel); }

    void playEffect(int channel, const QString& effect, double volume);
    void stopEffect(int channel);
    void setEffectVolume(int channel, double volume);
    void playMusic(const QString& music);
    void stopMusic();
    void setMusicVolume(double volume);

private:
    SoundOutput();
    void end();

    bool open();
    void close();
    bool isLost() const;
    void check();
    void startMusic();
    void keepPosition();

    std::set<int> _channelsInUse; ///< the only member that belongs to the main thread

    QThread _thread;
    QTimer _check{this};
    QDeadlineTimer _nextAttempt{0};
    bool _isOpen = false;
    int _silentChecks = 0;
    std::map<QString, Effect> _effects;
    QString _track;
    QByteArray _trackContent;
    Music _music;
    bool _musicPlays = false;
    double _musicPosition = 0; ///< seconds, where the music goes on
    int _musicVolume = MIX_MAX_VOLUME;
};

std::shared_ptr<SoundOutput> SoundOutput::shared() {
    static std::weak_ptr<SoundOutput> current;
    std::shared_ptr<SoundOutput> output = current.lock();
    if (!output) current = output = {new SoundOutput, std::mem_fn(&SoundOutput::end)};
    return output;
}

SoundOutput::SoundOutput() {
    _check.setInterval(checkInterval);
    connect(&_check, &QTimer::timeout, this, &SoundOutput::check);
    connect(&_thread, &QThread::finished, this, &SoundOutput::close, Qt::DirectConnection);
    connect(&_thread, &QThread::finished, &_check, &QTimer::stop, Qt::DirectConnection);
    moveToThread(&_thread);
    _thread.setObjectName("sound");
    _thread.start();
}

/// When a sound server blocks the thread, the thread is abandoned, so that the game can end.
void SoundOutput::end() {
    _thread.quit();
    if (_thread.wait(2000)) delete this;
}

int SoundOutput::takeChannel() {
    int channel = 0;
    while (!_channelsInUse.insert(channel).second)
        ++channel;
    return channel;
}

/// Opens the output if necessary. Returns whether there is one.
bool SoundOutput::open() {
    if (_isOpen || !_nextAttempt.hasExpired()) return _isOpen;
    _nextAttempt.setRemainingTime(checkInterval);
    if (!mixer.try_lock()) return false;
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    SDL_SetHint(SDL_HINT_APP_NAME, qPrintable(QCoreApplication::applicationName()));
    // Opening an output where there is none would write to the terminal.
    _isOpen = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && SDL_GetNumAudioDevices(false) != 0 &&
              Mix_OpenAudioDevice(rate, AUDIO_S16SYS, 2, buffer, nullptr, 0) == 0;
    if (_isOpen) {
        _check.start();
    } else {
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        mixer.unlock();
    }
    return _isOpen;
}

void SoundOutput::close() {
    if (!std::exchange(_isOpen, false)) return;
    keepPosition();
    Mix_HaltMusic();
    _music.reset();
    _effects.clear();
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    mixer.unlock();
}

/// Whether the output or its server has gone and the system has not moved the sounds to another output.
bool SoundOutput::isLost() const {
    bool lost = false;
    SDL_Event event;
    while (SDL_PeepEvents(&event, 1, SDL_GETEVENT, SDL_AUDIODEVICEADDED, SDL_AUDIODEVICEREMOVED) > 0)
        lost |= event.type == SDL_AUDIODEVICEREMOVED && !event.adevice.iscapture && event.adevice.which != 0;
    return lost;
}

/// Music waits for an output. An output on which nothing has played for long is given back, which saves power.
void SoundOutput::check() {
    const bool silent = !_musicPlays && (!_isOpen || Mix_Playing(-1) == 0);
    _silentChecks = silent ? _silentChecks + 1 : 0;
    std::erase_if(_effects, [](const auto& effect) { return effect.second.kept.hasExpired(); });
    if (_isOpen && (isLost() || _silentChecks > silentChecksBeforeRest)) close();
    if (_musicPlays && !_music) startMusic();
    if (!_isOpen && !_musicPlays) _check.stop();
}

void SoundOutput::playEffect(int channel, const QString& name, double volume) {
    if (!open()) return;
    Effect& effect = _effects[name];
    if (!effect.sound) effect.sound.reset(Mix_LoadWAV_RW(reader(contentOf(name + ".wav")), true));
    effect.kept.setRemainingTime(memoryOfEffects);
    if (channel >= Mix_AllocateChannels(-1)) Mix_AllocateChannels(channel + 1);
    Mix_Volume(channel, mixerVolume(volume));
    Mix_PlayChannel(channel, effect.sound.get(), 0);
}

void SoundOutput::stopEffect(int channel) {
    if (_isOpen) Mix_HaltChannel(channel);
}

void SoundOutput::setEffectVolume(int channel, double volume) {
    if (_isOpen) Mix_Volume(channel, mixerVolume(volume));
}

void SoundOutput::playMusic(const QString& music) {
    if (std::exchange(_musicPlays, true) && music == _track) return;
    if (music != std::exchange(_track, music)) _musicPosition = 0;
    _check.start();
    startMusic();
}

void SoundOutput::startMusic() {
    if (!open()) return;
    _music.reset();
    _trackContent = contentOf(_track + ".ogg");
    _music.reset(Mix_LoadMUSType_RW(reader(_trackContent), MUS_OGG, true));
    Mix_VolumeMusic(_musicVolume);
    Mix_FadeInMusicPos(_music.get(), -1, fade, _musicPosition);
}

void SoundOutput::keepPosition() {
    if (_musicPlays && _music) _musicPosition = std::max(0.0, Mix_GetMusicPosition(_music.get()));
}

void SoundOutput::stopMusic() {
    keepPosition();
    _musicPlays = false;
    if (_isOpen) Mix_FadeOutMusic(fade);
}

void SoundOutput::setMusicVolume(double volume) {
    _musicVolume = mixerVolume(volume);
    if (_isOpen) Mix_VolumeMusic(_musicVolume);
}

SoundSource::SoundSource() : _output(SoundOutput::shared()), _channel(_output->takeChannel()) {}

SoundSource::~SoundSource() {
    _output->giveBack(_channel);
    _output->later([output = _output.get(), channel = _channel] { output->stopEffect(channel); });
}

void SoundSource::play(const QString& effect) {
    _output->later([=, output = _output.get(), channel = _channel, volume = _volume] {
        output->playEffect(channel, effect, volume);
    });
}

void SoundSource::setVolume(double volume) {
    _volume = volume;
    _output->later([=, output = _output.get(), channel = _channel] { output->setEffectVolume(channel, volume); });
}

MusicSource::MusicSource() : _output(SoundOutput::shared()) {}

void MusicSource::play(const QString& music) {
    _output->later([=, output = _output.get()] { output->playMusic(music); });
}

void MusicSource::stop() {
    _output->later([output = _output.get()] { output->stopMusic(); });
}

void MusicSource::setVolume(double volume) {
    _output->later([=, output = _output.get()] { output->setMusicVolume(volume); });
}

}
