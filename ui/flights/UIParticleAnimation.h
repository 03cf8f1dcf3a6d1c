#pragma once

#include "engine/scene/Component.h"
#include "ui/flights/Flights.h"

#include <QPointF>
#include <QQuickItem>

namespace Quillmere {

/// Starts the flights of one kind below its object, which covers the screen.
class UIParticlesAnimationViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::UIParticleType type MEMBER _type)
public:
    struct Settings {
        int MaximalParticleAmount = 10; ///< whatever the gained amount
    };

    void Construct(UIParticleAnimationsDataRepository& flights, const Settings* settings);

protected:
    INJECT(UIParticlesAnimationViewModel)
    void created() override;

private:
    void startNext();

    UIParticleAnimationsDataRepository* _flights = nullptr;
    Settings _settings;
    UIParticleType _type = UIParticleType::WorldParticle;
};

/// One flight. Its look moves the particles from `from` to `to`, in its own units, and says when the last has arrived.
class UIParticleAnimation : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString particle MEMBER _particle NOTIFY described)
    Q_PROPERTY(int amount MEMBER _amount NOTIFY described)
    Q_PROPERTY(double particleLifetime MEMBER _particleLifetime NOTIFY described)
    Q_PROPERTY(QPointF from MEMBER _from NOTIFY described)
    Q_PROPERTY(QPointF to MEMBER _to NOTIFY described)
public:
    void Construct(const UIParticleAnimationData& data) { _data = &data; }
    /// Ends the flight, and calls its completion function.
    Q_INVOKABLE void finish();
    /// Ends the flight without calling that function.
    Q_INVOKABLE void vanish();

signals:
    void described();
    /// Emitted when all properties are set.
    void begun();

protected:
    INJECT(UIParticleAnimation)
    void started() override;

private:
    const UIParticleAnimationData* _data = nullptr;
    QString _particle;
    int _amount = 0;
    double _particleLifetime = 0;
    QPointF _from;
    QPointF _to;
};

/// Starts flights of a fixed kind, from a look or from C++.
class UIParticleSpawner : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* animationTemplate MEMBER _template)
    Q_PROPERTY(Quillmere::UIParticleType type MEMBER _type)
public:
    void Construct(const Flights& flights, UIParticleAnimationsDataRepository& queue,
                   UIParticleAnimationDataCreationService& creation);
    Q_INVOKABLE void spawn(double amount) { _flights->fly(_template, amount, {.type = _type}); }
    /// Starts a flight from the middle of one item to that of another.
    Q_INVOKABLE void spawnBetween(QQuickItem* start, QQuickItem* end, double amount);
    void SpawnParticles(double amount, std::optional<Delegate<>> onAnimationDone);

protected:
    INJECT(UIParticleSpawner)

private:
    const Flights* _flights = nullptr;
    UIParticleAnimationsDataRepository* _queue = nullptr;
    const UIParticleAnimationDataCreationService* _creation = nullptr;
    UIParticleAnimationTemplate* _template = nullptr;
    UIParticleType _type = UIParticleType::WorldParticle;
};

}
