#include "engine/sound/SoundSource.h"

#include "engine/device/Log.h"

#include <QAudioDevice>
#include <QFile>
#include <QMediaDevices>
#include <QWaveDecoder>

namespace Quillmere {

namespace {

QString resource(const QString& sound) { return ":/Fernhallow/content/sounds/" + sound + ".wav"; }

}

double soundSeconds(const QString& sound) {
    QFile file(resource(sound));
    if (!file.open(QIODevice::ReadOnly)) {
        Log::warning("There is no sound \"" + sound + '"');
        return 0;
    }
    QWaveDecoder header(&file);
    header.open(QIODevice::ReadOnly);
    return header.duration() / 1000.0;
}

void SoundSource::loop(const QString& sound) {
    const bool goesOn = _effect.isPlaying() && _effect.source() == QUrl("qrc" + resource(sound));
    if (!goesOn) start(sound, QSoundEffect::Infinite);
}

void SoundSource::start(const QString& sound, int times) {
    if (QMediaDevices::defaultAudioOutput().isNull()) return;
    _effect.setSource(QUrl("qrc" + resource(sound)));
    _effect.setLoopCount(times);
    _effect.play();
}

}
