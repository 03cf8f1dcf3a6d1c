#include "production/views/TapButtonViewModel.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/scene/Stage.h"
#include "production/views/SelectedProducer.h"
#include "state/kingdom/KingdomData.h"

namespace Quillmere {

void TapButtonViewModel::started() {
    _town->ObjectSelectionData->SelectedObject.observe(this, &TapButtonViewModel::followSelection);
    followSelection();
}

void TapButtonViewModel::press() {
    emit tap();
    _town->DataParent->ParentData->TapButtonTapped += 1;
}

void TapButtonViewModel::followSelection() {
    _tapFactorChanges.end();
    _selectedProducer = selectedProducer(*_town);
    if (_selectedProducer) _tapFactorChanges = _selectedProducer->TapFactor.subscribe([this] { onTapFactorChange(); });

    _rotationTween.kill();
    _rotationTween = stage().frames().tweens().start<double>(*this, _rotationSpeed, 0, tweenDuration,
                                                             [this](double speed) { turn(speed); });
    moveSmallGears(0);
}

void TapButtonViewModel::onTapFactorChange() {
    _rotationTween.kill();
    turn(_selectedProducer->TapFactor * gearRotationFactor);
    moveSmallGears(_selectedProducer->TapFactor);
}

void TapButtonViewModel::turn(double speed) {
    _rotationSpeed = speed;
    emit rotationSpeedChanged();
}

void TapButtonViewModel::moveSmallGears(double position) {
    _positionTween.kill();
    _positionTween = stage().frames().tweens().start<double>(*this, _smallGearsPosition, position, tweenDuration,
                                                             [this](double now) {
                                                                 _smallGearsPosition = now;
                                                                 emit smallGearsPositionChanged();
                                                             });
}

void DisplayArrowTextAfterProducerTaps::Construct(MessagingService& messages) {
    _taps = messages.subscribe(ProducerEvents::ProducerTapped, [this](ProducerData& producer) {
        if (producer.ProducerTypeID == _producerType) count();
    });
}

void DisplayArrowTextAfterProducerTaps::count() {
    ++_currentTaps;
    const bool over = _hideTapCount > 0 && _currentTaps >= _hideTapCount;
    const bool show = _currentTaps >= _tapCount && !over;
    if (std::exchange(_shown, show) != show) emit shownChanged();
    if (over) _taps.end();
}

}
