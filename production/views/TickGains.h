#pragma once

#include "engine/scene/Component.h"
#include "ui/flights/Flights.h"

namespace Quillmere {

class Random;
class SoundService;

/// Starts the flights of a tick's pay to the displays of the stocks, with one of several sounds.
class TickGains : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList sounds MEMBER _clips)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* moneyFlight MEMBER _moneyFlight)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* gloryFlight MEMBER _gloryFlight)
public:
    void Construct(const Flights& flights, Random& random, SoundService* sounds);

    Q_INVOKABLE void show(double money, double glory);

protected:
    INJECT(TickGains)

private:
    const Flights* _flights = nullptr;
    Random* _random = nullptr;
    SoundService* _sounds = nullptr;
    QStringList _clips;
    UIParticleAnimationTemplate* _moneyFlight = nullptr;
    UIParticleAnimationTemplate* _gloryFlight = nullptr;
};

}
