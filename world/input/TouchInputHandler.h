#pragma once

#include "core/observable/Observable.h"

#include <QVector2D>
#include <map>

namespace Quillmere {

class Input;
class InputHandler;

/// Fingers: one moves the pointer, taps and swipes, two pinch.
class TouchInputHandler : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString Pinching = QStringLiteral("pinching");
        static inline const QString Swiping = QStringLiteral("swiping");
        static inline const QString TwoFingerPinchMagnitudeDelta = QStringLiteral("pinchMagnitudeDelta");
        static inline const QString SwipePointerPosition = QStringLiteral("swipePointerPos");
    };
    struct Settings {
        float OneFingerTouchToSwipeThreshold = 0.5f;  ///< pixels
        float TwoFingersTouchToPinchThreshold = 0.5f; ///< pixels
    };

    TouchInputHandler(const Settings& settings, const Input& input, InputHandler& pointer);

    void Tick();
    void LateTick();

    /// Whether swipes and pinches apply to the world: no finger came down on the interface.
    bool MovesWorld() const;

    Observable<bool> SwipingWithOneFinger{this, ObservableOptions::Swiping};
    Observable<bool> PinchingWithTwoFingers{this, ObservableOptions::Pinching};
    Observable<QVector2D> SwipePointerPosition{this, ObservableOptions::SwipePointerPosition};

    QVector2D FormerSwipePointerPosition() const { return _formerSwipePointerPosition; }
    QVector2D OneFingerSwipeDelta() const { return _oneFingerSwipeDelta; }
    /// The change of the fingers' distance in this frame; positive when they close. Observers are notified in every
    /// frame of a pinch.
    float TwoFingerPinchMagnitudeDelta() const { return _twoFingerPinchMagnitudeDelta; }

private:
    void checkTouchCount();
    void rememberStartPositions();
    void checkOneFingerSwipe();
    void checkTwoFingersPinch();
    void swipe();
    void pinch();
    void setPinchDelta(float delta);

    const Settings _settings;
    const Input& _input;
    InputHandler& _pointer;
    std::size_t _formerTouchCount = 0;
    /// The position at which each finger came down, by its index.
    std::map<int, QVector2D> _touchStartPositions;

    bool _checkingOneFingerSwipe = false;
    QVector2D _oneFingerSwipeDelta;
    QVector2D _formerSwipePointerPosition;

    bool _checkingTwoFingersPinch = false;
    float _twoFingersStartDistance = 0;
    QVector2D _previousTwoFingerDistance;
    float _twoFingerPinchMagnitudeDelta = 0;
};

}
