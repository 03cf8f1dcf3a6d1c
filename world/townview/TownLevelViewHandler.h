#pragma once

#include "engine/frame/Tween.h"
#include "engine/scene/Component.h"
#include "ui/flights/Flights.h"

namespace Quillmere {

class ConfigService;
class CurrencyFormattingService;
class HeldCounters;
class TownData;
class TownTemplateRepository;

/// The open town's name and level, and its glory towards the next level. The gains of a new level fly to the displays
/// that count them.
class TownLevelViewHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY levelChanged)
    Q_PROPERTY(int level MEMBER _level NOTIFY levelChanged)
    Q_PROPERTY(double fillAmount MEMBER _progressBarFillAmount NOTIFY fillAmountChanged)
    /// The glory that is missing for the next level.
    Q_PROPERTY(QString gloryMissing MEMBER _gloryMissing NOTIFY gloryMissingChanged)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* moneyFlight MEMBER _moneyFlight)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* workersFlight MEMBER _workersFlight)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* diamondsFlight MEMBER _diamondsFlight)
public:
    void Construct(TownData& town, const TownTemplateRepository& templates, const ConfigService& config,
                   UIActionsRepository& actions, const Flights& flights, const CurrencyFormattingService& format,
                   HeldCounters& counters);

signals:
    void levelChanged();
    void fillAmountChanged();
    void gloryMissingChanged();
    void blink();
    void levelRaised();

protected:
    INJECT(TownLevelViewHandler)
    void started() override;
    void tornDown() override;

private:
    void onLevelChange();
    void onGloryChange();
    void catchUp();
    void trackLevel();
    void showGains();
    void moveBar();
    void fill(double amount);
    void showMissingGlory();
    void answerLevel() { emit blink(); }
    void answerGlory() {}

    TownData* _town = nullptr;
    const ConfigService* _config = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    UIActionsRepository* _actions = nullptr;
    HeldCounters* _counters = nullptr;
    const Flights* _flights = nullptr;
    UIParticleAnimationTemplate* _moneyFlight = nullptr;
    UIParticleAnimationTemplate* _workersFlight = nullptr;
    UIParticleAnimationTemplate* _diamondsFlight = nullptr;

    QString _nameKey;
    QString _gloryMissing;
    int _level = 0;
    int _trackedLevel = 0; ///< the level that the bar shows
    double _gloryToNextLevel = 1;
    double _progressBarFillAmount = 0;
    Tween _barFillTween;
};

}
