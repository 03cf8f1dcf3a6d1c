#include "production/views/LabourBarViewModel.h"

#include "engine/scene/Stage.h"
#include "production/views/SelectedProducer.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {

void LabourBarViewModel::started() {
    _town->ObjectSelectionData->SelectedObject.observe(this, &LabourBarViewModel::followSelection);
    _barFillTween = stage()
                        .frames()
                        .tweens()
                        .start<double>(*this, 0.0, 1, 1, [this](double amount) { setBarFillAmount(amount); })
                        .ease(QEasingCurve::Linear)
                        .endless()
                        .timeScale(0);
    followSelection();
}

void LabourBarViewModel::followSelection() {
    _workerAdded.stop();
    _following.clear();
    _data = selectedProducer(*_town);
    if (_data) followProducer();
    onTapFactorChange();
}

void LabourBarViewModel::followProducer() {
    const auto synchroniseBar = [this] { synchronise(); };
    _following.push_back(_data->OutputLevel.subscribe(synchroniseBar));
    _following.push_back(_data->subscribe(ProducerData::ObservableOptions::TotalLabourPerSecond, synchroniseBar));
    _following.push_back(_data->LabourNeededPerTick.subscribe(synchroniseBar));
    _following.push_back(_data->TapFactor.subscribe([this] { onTapFactorChange(); }));
    _following.push_back(_data->WorkersSpent.subscribe([this] { onWorkersSpent(); }));
}

/// For an empty plot the bar stays as it was, for the panel is sliding away.
void LabourBarViewModel::synchronise() {
    if (_data->OutputLevel < 1) return;
    const double needed = _data->LabourNeededPerTick;
    const double done = needed > 0 ? _data->CurrentLabour / needed : 0;
    _barFillTween.timeScale(needed > 0 ? _data->TotalLabourPerSecond() / needed : 0);
    _barFillTween.jumpTo(done);
    setBarFillAmount(done);
}

void LabourBarViewModel::setBarFillAmount(double amount) {
    _barFillAmount = amount;
    _emission = _data ? _data->TapFactor * amount : 0;
    emit fillAmountChanged();
}

void LabourBarViewModel::onTapFactorChange() {
    if (_data) synchronise();
    if (!_workerAdded.running()) showTapFactor(_data ? _data->TapFactor : 0);
}

void LabourBarViewModel::showTapFactor(double factor) {
    if (std::exchange(_shownTapFactor, factor) != factor) emit tapFactorChanged();
}

void LabourBarViewModel::onWorkersSpent() {
    _workerAdded.stop();
    _workerAdded = start(workerAddedEffect());
}

/// For a new worker the bar shows the sparks of full tapping for a moment.
Routine LabourBarViewModel::workerAddedEffect() {
    const FrameTime& time = stage().frames().time();
    const double begin = time.sinceStart;
    const auto simulated = [&] {
        return 1 - std::clamp((time.sinceStart - begin) / workerAddedEffectDuration, 0.0, 1.0);
    };
    while (simulated() > _data->TapFactor) {
        showTapFactor(simulated());
        co_await endOfFrame();
    }
    showTapFactor(_data->TapFactor);
}

}
