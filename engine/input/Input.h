#pragma once

#include "engine/events/Listener.h"
#include "engine/input/Presses.h"

#include <QObject>
#include <QVector2D>

#include <vector>

class QEventPoint;
class QKeyEvent;
class QQuickItem;
class QTouchEvent;
class QWindow;

namespace Quillmere {

class Frames;

/// A finger on the screen.
struct Touch {
    enum class Phase { Began, Moved, Stationary, Ended, Cancelled };

    int index; ///< the lowest one that was free when the finger came down
    QVector2D position;
    QVector2D start = position; ///< where the finger came down; it may have moved on before the first frame
    QVector2D movement = {};    ///< since the last frame; a touch that ends still has its last movement
    Phase phase = Phase::Began;
    bool dragsWorld = true; ///< false for a finger that came down on the interface, or that may open a menu
};

/// The state of mouse, touches and keys, taken once a frame: nothing changes while a frame runs. Positions are
/// device-independent pixels from the top left of the window.
class Input : public QObject, public Listener {
public:
    /// All that lies in `interface` keeps the pointer from the world behind it.
    Input(Frames& frames, QQuickItem& interface);

    void follow(QWindow& window);

    const std::vector<Touch>& touches() const { return _touches; }
    /// Says from now on whether the world follows this finger, for its drag may mean something else.
    void letDragWorld(const Touch& touch, bool drags);
    QVector2D mousePosition() const { return _now.mousePosition; }
    /// Where the latest button of the mouse went down and up; the mouse may have moved on before the frame.
    QVector2D mouseStart() const { return _now.mouseStart; }
    QVector2D mouseEnd() const { return _now.mouseEnd; }
    const Presses& mouseButtons() const { return _now.mouseButtons; }
    /// 0.1 for each notch, forward is positive.
    float wheel() const { return _now.wheel; }
    /// The back key of a phone is Escape. Other keys that are typed into a text field are left out.
    const Presses& keys() const { return _now.keys; }
    /// Whether the player presses anything, or has done so since the last frame.
    bool isUsed() const { return !_touches.empty() || _now.mouseButtons.any() || _now.keys.any(); }
    /// The real seconds since the player has last pressed anything, or else since the program has started.
    double secondsUnused() const;

    /// Whether something of the interface would take a press there.
    bool isOverInterface(QVector2D position) const;
    /// Whether the interface took the latest press when it came. The control that took it may be gone by the next
    /// frame.
    bool pressWentToInterface() const { return _now.pressWentToInterface; }

protected:
    bool eventFilter(QObject* window, QEvent* event) override;

private:
    struct Finger {
        Touch touch;
        int id;
        bool lifted = false; ///< the finger came and went within one frame

        bool isDown() const { return !lifted && touch.phase < Touch::Phase::Ended; }
    };
    struct Picture {
        QVector2D mousePosition, mouseStart, mouseEnd;
        Presses mouseButtons;
        float wheel = 0;
        Presses keys;
        bool pressWentToInterface = false;
    };

    void beginFrame();
    void take(const QTouchEvent& event, const QObject& window);
    static void follow(Finger& finger, QVector2D position, Touch::Phase phase);
    void comeDown(int id, QVector2D position);
    /// Finds out whether the press goes to the interface or to the world, which never gets the rest of a double tap.
    void noteTarget(const QEventPoint& press, const QObject& window);
    void press(const QKeyEvent& event, const QWindow& window);

    const Frames& _frames;
    QQuickItem& _interface;
    double _lastUse;
    Picture _now, _coming;
    std::vector<Touch> _touches;
    std::vector<Finger> _fingers;
    QVector2D _pressOnWorld; ///< where the latest press came down that the interface did not take
};

}
