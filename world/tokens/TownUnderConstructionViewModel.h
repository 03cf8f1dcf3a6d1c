#pragma once

#include "world/tokens/TownTokenViewModel.h"

namespace Quillmere {

/// A town that is being built, until the player opens it. The player can finish it at once for diamonds.
class TownUnderConstructionViewModel : public TownTokenViewModel {
    Q_OBJECT
    QML_ELEMENT
    /// From 0 to 1.
    Q_PROPERTY(double progress MEMBER _progress NOTIFY timeChanged)
    /// The remaining time as text; empty when the town is ready.
    Q_PROPERTY(QString remainingTime MEMBER _remainingTime NOTIFY timeChanged)
    Q_PROPERTY(bool ready MEMBER _ready NOTIFY readyChanged)
    Q_PROPERTY(bool canSpeedUp MEMBER _canSpeedUp NOTIFY canSpeedUpChanged)
public:
    void Construct(const Services& services) { setServices(services); }

    void SetTownData(TownData& town) override;

signals:
    void timeChanged();
    void readyChanged();
    void canSpeedUpChanged();

protected:
    INJECT(TownUnderConstructionViewModel)
    void enabled() override;
    void started() override;
    void act() override;

private:
    Routine watchTime();
    void updateTimer();
    void checkReady();

    double _buildTime = 0;
    static constexpr double timeBetweenTimerUpdates = 0.5;
    double _progress = 0;
    QString _remainingTime;
    bool _ready = false;
    bool _canSpeedUp = false;
    Subscription _speedUpGate;
};

}
