#pragma once

#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Component.h"

#include <QVector2D>

namespace Quillmere {

/// Recognises a swipe of one finger over a large part of the screen.
class SwipeDetector : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// A drag of the world is no swipe. With this, only swipes count that begin this near to the left edge, as a
    /// share of the screen's width, and not on the interface. These don't drag the world.
    Q_PROPERTY(float edge MEMBER _edge)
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
    bool mayBeginAt(QVector2D position) const;

    Input* _input = nullptr;
    const Screen* _screen = nullptr;
    static constexpr float dragThreshold = 0.15f; ///< of the screen's width
    float _edge = 0;
    QVector2D _firstPosition;
    bool _counts = false;
};

}
