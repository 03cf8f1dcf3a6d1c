#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/frame/Tween.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class MessagingService;
class ProducerData;
class TownData;

/// Turns the gears of the tap button in proportion to the tap factor of the selected producer.
class TapButtonViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double rotationSpeed MEMBER _rotationSpeed NOTIFY rotationSpeedChanged)
    Q_PROPERTY(double smallGearsPosition MEMBER _smallGearsPosition NOTIFY smallGearsPositionChanged)
public:
    void Construct(TownData& town) { _town = &town; }

    /// Counts a press. The tap itself is the producer panel's.
    Q_INVOKABLE void press();

signals:
    void rotationSpeedChanged();
    void smallGearsPositionChanged();
    void tap();

protected:
    INJECT(TapButtonViewModel)
    void started() override;

private:
    void followSelection();
    void onTapFactorChange();
    void turn(double speed);
    void moveSmallGears(double position);

    TownData* _town = nullptr;
    ProducerData* _selectedProducer = nullptr;
    Subscription _tapFactorChanges;
    Tween _rotationTween;
    Tween _positionTween;
    double _rotationSpeed = 0;
    double _smallGearsPosition = 0;
    static constexpr double gearRotationFactor = 2;
    static constexpr double tweenDuration = 0.25;
};

/// Shows a hint after a number of taps on a producer, and hides it after some more.
class DisplayArrowTextAfterProducerTaps : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ProducerType producerType MEMBER _producerType)
    Q_PROPERTY(int tapCount MEMBER _tapCount)
    Q_PROPERTY(int hideTapCount MEMBER _hideTapCount)
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY shownChanged)
public:
    void Construct(MessagingService& messages);

signals:
    void shownChanged();

protected:
    INJECT(DisplayArrowTextAfterProducerTaps)

private:
    void count();

    Subscription _taps;
    ProducerType _producerType = ProducerType::Undefined;
    int _tapCount = 1;
    int _hideTapCount = 0; ///< 0: the hint is never hidden
    int _currentTaps = 0;
    bool _shown = false;
};

}
