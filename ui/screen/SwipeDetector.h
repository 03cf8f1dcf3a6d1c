#pragma once

#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Component.h"

#include <QVector2D>

namespace Quillmere {

/// Recognises one finger that wipes over a good part of the screen.
class SwipeDetector : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float dragThreshold MEMBER _dragThreshold)
public:
    enum SwipeDirection { UP, DOWN, LEFT, RIGHT };
    Q_ENUM(SwipeDirection)

    void Construct(Input& input, Screen& screen);

signals:
    void swipe(Quillmere::SwipeDetector::SwipeDirection direction);

protected:
    INJECT(SwipeDetector)
    void frame(double seconds) override;

private:
    const Input* _input = nullptr;
    const Screen* _screen = nullptr;
    float _dragThreshold = 0.15f; ///< of the screen's width
    QVector2D _firstPosition;
};

}
