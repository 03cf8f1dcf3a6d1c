#include "engine/frame/Frames.h"

#include "engine/container/Container.h"
#include "engine/events/Guard.h"
#include "engine/scene/Component.h"

#include <algorithm>

namespace Quillmere {

Frames::~Frames() { destroyDoomed(); }

void Frames::beforeDrawing(double seconds) {
    _time.seconds = seconds * _time.scale;
    _time.sinceStart += _time.seconds;
    ++_time.number;

    guarded([this] { inputNeeded(); });
    startPending();
    runFixedSteps();
    forEachRunning([this](Component& component) { component.frame(_time.seconds); });
    for (std::size_t i = 0; i < _containers.size(); ++i)
        _containers[i]->tick();
    _routines.run(Wait::Stage::Frame);
    _tweens.run(_time.seconds);
    forEachRunning([this](Component& component) { component.lateFrame(_time.seconds); });
    for (std::size_t i = 0; i < _containers.size(); ++i)
        _containers[i]->lateTick();
    startPending();
}

void Frames::afterDrawing() {
    _routines.run(Wait::Stage::EndOfFrame);
    destroyDoomed();
    std::erase(_running, nullptr);
}

void Frames::runFixedSteps() {
    for (_untilFixedStep += _time.seconds; _untilFixedStep >= fixedStep; _untilFixedStep -= fixedStep) {
        for (std::size_t i = 0; i < _containers.size(); ++i)
            _containers[i]->fixedTick();
        _routines.run(Wait::Stage::FixedStep);
    }
}

template<class Step>
void Frames::forEachRunning(Step step) {
    // A call may enable and disable other components; an exception skips only the component that threw it.
    for (std::size_t i = 0; i < _running.size();)
        guarded([&] {
            while (i < _running.size())
                if (Component* component = _running[i++]) step(*component);
        });
}

void Frames::startPending() {
    std::vector<Ref<Component>> begun;
    guarded([this] { starting(); });
    do {
        for (std::size_t i = 0; i < _newContainers.size(); ++i) {
            _containers.push_back(_newContainers[i]);
            _newContainers[i]->initialise();
        }
        _newContainers.clear();
        for (std::size_t i = 0; i < _pending.size(); ++i)
            if (Component* component = std::exchange(_pending[i], nullptr)) {
                _running.push_back(component);
                begun.emplace_back(component);
                component->begin();
            }
        _pending.clear();
        // Started components may have made more objects, which are started before the next frame is drawn.
        guarded([this] { starting(); });
    } while (hasPending());
    for (const auto& component : begun)
        if (component) component->settle();
}

bool Frames::hasPending() const { return !_newContainers.empty() || !_pending.empty(); }

void Frames::enable(Component& component) { _pending.push_back(&component); }

void Frames::disable(Component& component) {
    std::ranges::replace(_pending, &component, nullptr);
    std::ranges::replace(_running, &component, nullptr);
}

void Frames::add(Container& container) {
    container.prepare();
    _newContainers.push_back(&container);
}

void Frames::remove(Container& container) {
    std::erase(_newContainers, &container);
    std::erase(_containers, &container);
}

void Frames::destroy(QObject* object) {
    if (object && !isDoomed(object)) doomed.push_back(object);
}

void Frames::destroy(QObject* object, double afterSeconds) {
    _delays.start([](Frames& frames, QPointer<QObject> object, double afterSeconds) -> Routine {
        co_await seconds(afterSeconds);
        frames.destroy(object);
    }(*this, object, afterSeconds));
}

void Frames::destroyDoomed() {
    // Tearing down an object may add others to the list.
    for (std::size_t i = 0; i < doomed.size(); ++i)
        if (QObject* object = doomed[i]) {
            Component::tearDownBelow(*object);
            delete object;
        }
    doomed.clear();
}

}
