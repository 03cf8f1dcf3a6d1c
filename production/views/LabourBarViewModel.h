#pragma once

#include "engine/frame/Tween.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class ProducerData;
class TownData;

/// The progress of the selected producer to its next tick. The fill is animated at the producer's rate, and corrected
/// when that changes.
class LabourBarViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double fillAmount MEMBER _barFillAmount NOTIFY fillAmountChanged)
    Q_PROPERTY(double tapFactor MEMBER _shownTapFactor NOTIFY tapFactorChanged)
    Q_PROPERTY(double emission MEMBER _emission NOTIFY fillAmountChanged)
public:
    void Construct(TownData& town) { _town = &town; }

signals:
    void fillAmountChanged();
    void tapFactorChanged();

protected:
    INJECT(LabourBarViewModel)
    void started() override;

private:
    void followSelection();
    void followProducer();
    void synchronise();
    void onTapFactorChange();
    void onWorkersSpent();
    Routine workerAddedEffect();
    void setBarFillAmount(double amount);
    void showTapFactor(double factor);

    TownData* _town = nullptr;
    ProducerData* _data = nullptr;
    std::vector<Subscription> _following;
    Tween _barFillTween;
    RoutineHandle _workerAdded;
    double _barFillAmount = 0;
    double _shownTapFactor = 0;
    double _emission = 0; ///< the share of the particles designed for a full bar at full tapping
    static constexpr double workerAddedEffectDuration = 0.8;
};

}
