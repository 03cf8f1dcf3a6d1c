#pragma once

#include "engine/events/Event.h"
#include "engine/frame/FramePace.h"
#include "engine/frame/Tween.h"
#include "engine/routines/Routine.h"

#include <QObject>

#include <vector>

namespace Quillmere {

class Component;
class Container;

/// Everything that happens once a frame, in this order: input, fixed steps, components and ticks of services,
/// routines, tweens, late frames and late ticks, drawing, routines that wait for the end of the frame, destruction.
class Frames {
public:
    static constexpr double fixedStep = 0.02;

    explicit Frames(const Clock& clock) : _clock(clock) {}
    ~Frames();

    /// Runs all stages that come before drawing.
    void beforeDrawing(double seconds);
    void afterDrawing();
    /// A whole frame without a window.
    void run(double seconds) { beforeDrawing(seconds), afterDrawing(); }

    const FrameTime& time() const { return _time; }
    const Clock& clock() const { return _clock; }
    Routines& routines() { return _routines; }
    Tweens& tweens() { return _tweens; }
    FramePace& pace() { return _pace; }

    /// 0 stops the game's time, 1 lets it go on.
    void setTimeScale(double scale) { _time.scale = scale; }

    /// The services of a container start with the next frame and take part from then on.
    void add(Container& container);
    void remove(Container& container);

    /// Destroys an object and all that stands in it when the frame ends. A Ref to it reads as none at once.
    void destroy(QObject* object);
    void destroy(QObject* object, double afterSeconds);

    Event<> inputNeeded; ///< the frame begins
    Event<> starting;    ///< objects that were made since the last frame are handed in here

private:
    friend class Component;
    friend class Stage;

    void enable(Component& component);
    void disable(Component& component);
    void startPending();
    bool hasPending() const;
    void runFixedSteps();
    template<class Step>
    void forEachRunning(Step step);
    void destroyDoomed();

    const Clock& _clock;
    FrameTime _time;
    SystemClock _realTime; ///< runs on while the game's own time stands still
    FramePace _pace{_realTime};
    double _untilFixedStep = 0;
    Routines _routines{_time, _clock};
    RoutineOwner _delays{_routines};
    Tweens _tweens;
    std::vector<Component*> _running; ///< started and active; null where one was removed
    std::vector<Component*> _pending; ///< active, but not started yet; null where one was removed
    std::vector<Container*> _containers;
    std::vector<Container*> _newContainers;
};

}
