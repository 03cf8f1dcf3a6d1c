#pragma once

#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Recognises a swipe of one finger over a large part of the screen.
class SwipeDetector : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// With this, a swipe comes in from the left edge: it begins this near to it, as a share of the screen's width, and
    /// not on the interface, and leads to the right. Any other drag moves the world, also one that begins there.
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
    void leaveToWorld(const Touch& touch);

    Input* _input = nullptr;
    const Screen* _screen = nullptr;
    static constexpr float clearWay = 10;         ///< pixels after which a drag shows where it leads
    static constexpr float dragThreshold = 0.15f; ///< of the screen's width
    float _edge = 0;
    bool _counts = false;
};

}
