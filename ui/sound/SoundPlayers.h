#pragma once

#include "engine/scene/Component.h"

#include <QStringList>
#include <QVector2D>

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class Random;
class SoundService;
class TownData;

/// Plays a sound each time its object appears, and when a look asks for it.
class SoundClipPlayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString clip MEMBER _clip)
    Q_PROPERTY(bool playWhenEnabled MEMBER _playWhenEnabled)
public:
    void Construct(SoundService* soundService) { _soundService = soundService; }
    Q_INVOKABLE void play();

protected:
    INJECT(SoundClipPlayer)
    void enabled() override;

private:
    SoundService* _soundService = nullptr;
    QString _clip;
    bool _playWhenEnabled = true;
};

/// Plays a sound each time it is enabled, and cuts off the last one that was played so.
class SoundPlayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString clip MEMBER _clip)
public:
    void Construct(SoundService* soundService) { _soundService = soundService; }

protected:
    INJECT(SoundPlayer)
    void enabled() override;

private:
    SoundService* _soundService = nullptr;
    QString _clip;
};

/// Plays the music while its object is shown, if the player has switched it on.
class MusicPlayer : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(SoundService& soundService) { _soundService = &soundService; }

protected:
    INJECT(MusicPlayer)
    void enabled() override;
    void disabled() override { _change.end(); }

private:
    void apply(bool music);

    SoundService* _soundService = nullptr;
    Subscription _change;
};

/// Plays random sounds one after the other with irregular pauses.
class SoundBurstPlayer : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QStringList clips MEMBER _clips)
    Q_PROPERTY(QVector2D playAmount MEMBER _playAmount)
    Q_PROPERTY(QVector2D playDelay MEMBER _playDelay)
protected:
    /// Plays one series of sounds. The pause after a sound begins when this share of the sound is over.
    Routine burst(double initialDelay, double nextSoundStartFactor);

    SoundService* _soundService = nullptr;
    Random* _random = nullptr;

private:
    QStringList _clips;
    QVector2D _playAmount{4, 8};
    QVector2D _playDelay{0.1f, 1}; ///< seconds
};

/// Plays one series of sounds each time its object appears.
class InstancedSoundPlayer : public SoundBurstPlayer {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(SoundService* soundService, Random& random);

protected:
    INJECT(InstancedSoundPlayer)
    void enabled() override { start(burst(initialDelay, nextSoundStartFactor)); }

private:
    static constexpr double initialDelay = 0.2; ///< seconds
    static constexpr double nextSoundStartFactor = 0.5;
};

/// Plays one series of sounds each time one of the options of the town's record changes.
class TownSound : public SoundBurstPlayer {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList soundOptions MEMBER _soundOptions)
public:
    void Construct(TownData& town, SoundService* soundService, Random& random);

protected:
    INJECT(TownSound)
    void enabled() override;
    void disabled() override { _changes.clear(); }

private:
    TownData* _town = nullptr;
    QStringList _soundOptions;
    std::vector<Subscription> _changes;
};

/// Plays one sound each time one of the options of the kingdom's record changes.
class KingdomSound : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList soundOptions MEMBER _soundOptions)
    Q_PROPERTY(QStringList clips MEMBER _clips)
public:
    void Construct(KingdomDataRepository& kingdom, SoundService* soundService, Random& random);

protected:
    INJECT(KingdomSound)
    void enabled() override;
    void disabled() override { _changes.clear(); }

private:
    void play();

    KingdomData* _kingdom = nullptr;
    SoundService* _soundService = nullptr;
    Random* _random = nullptr;
    QStringList _soundOptions;
    QStringList _clips;
    std::vector<Subscription> _changes;
};

}
