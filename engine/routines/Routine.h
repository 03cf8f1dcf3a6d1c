#pragma once

#include "engine/time/Clock.h"

#include <QByteArray>
#include <QString>
#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

namespace Quillmere {

class Routines;
class Wait;

/// One started routine with everything it awaits: it runs, waits for one thing, or has ended.
struct RoutineRun : std::enable_shared_from_this<RoutineRun> {
    Routines* scheduler;
    std::coroutine_handle<> root;
    std::coroutine_handle<> innermost;
    Wait* wait = nullptr;
    bool running = false;
    bool stopped = false;
    std::exception_ptr error;

    bool ended() const { return !root; }
    void resume();
    void stop();
};

/// A function that takes several frames: it may `co_await` seconds(), until(), nextFrame(), endOfFrame(), a Task or
/// another routine. It does nothing until it is started or awaited, then runs at once up to its first wait. A routine
/// that returns a value to its awaiter is an `Async<Value>`.
template<class T>
class Async;
using Routine = Async<void>;

struct RoutinePromise {
    RoutineRun* run = nullptr;
    std::coroutine_handle<> awaiting;
    std::exception_ptr error;

    std::suspend_always initial_suspend() const noexcept { return {}; }
    void unhandled_exception() noexcept { error = std::current_exception(); }

    struct BackToAwaiting {
        bool await_ready() const noexcept { return false; }
        template<class Promise>
        std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> ended) const noexcept {
            RoutinePromise& promise = ended.promise();
            if (promise.awaiting) return promise.awaiting;
            promise.run->error = promise.error;
            return std::noop_coroutine();
        }
        void await_resume() const noexcept {}
    };
    BackToAwaiting final_suspend() const noexcept { return {}; }
};

template<class T>
struct ValuePromise : RoutinePromise {
    std::optional<T> value;
    template<class Value>
    void return_value(Value&& result) {
        value.emplace(std::forward<Value>(result));
    }
    T take() { return std::move(*value); }
};
template<>
struct ValuePromise<void> : RoutinePromise {
    void return_void() const {}
    void take() const {}
};

template<class T>
class [[nodiscard]] Async {
public:
    struct promise_type : ValuePromise<T> {
        Async get_return_object() { return Async(Handle::from_promise(*this)); }
    };
    using Handle = std::coroutine_handle<promise_type>;

    Async(Async&& other) noexcept : _handle(std::exchange(other._handle, nullptr)) {}
    Async& operator=(Async&& other) noexcept {
        std::swap(_handle, other._handle);
        return *this;
    }
    ~Async() {
        if (_handle) _handle.destroy();
    }

    bool await_ready() const { return false; }
    template<class Promise>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> awaiting) {
        _handle.promise().run = awaiting.promise().run;
        _handle.promise().awaiting = awaiting;
        return _handle;
    }
    T await_resume() {
        if (_handle.promise().error) std::rethrow_exception(_handle.promise().error);
        return _handle.promise().take();
    }

private:
    friend class Routines;
    explicit Async(Handle handle) : _handle(handle) {}
    Handle _handle;
};

/// A parameter that a routine must not take. The routine's frame keeps a reference and not the text, which the caller
/// has often destroyed by the time the first wait is over.
template<class Parameter>
concept ReferenceToText = std::is_reference_v<Parameter> &&
    (std::same_as<std::remove_cvref_t<Parameter>, QString> || std::same_as<std::remove_cvref_t<Parameter>, QByteArray>);

/// The base of everything that a routine can await. It is stored in the coroutine's own frame. `over` is called each
/// time its stage is run, until it returns true.
class Wait {
public:
    enum class Stage { Frame, EndOfFrame, FixedStep, Wake };

    bool await_ready() const { return false; }
    template<class Promise>
    void await_suspend(std::coroutine_handle<Promise> awaiting) {
        begin(*awaiting.promise().run, awaiting);
    }
    void await_resume() const {}

protected:
    friend class Routines;
    explicit Wait(Stage stage) : _stage(stage) {}
    ~Wait() = default;
    void begin(RoutineRun& run, std::coroutine_handle<> awaiting);
    virtual void begun(const Routines&) {}
    virtual bool over(const Routines&) { return true; }

private:
    Stage _stage;
    quint64 _begunInFrame = 0;
};

struct StageWait : Wait {
    explicit StageWait(Stage stage) : Wait(stage) {}
};
inline StageWait nextFrame() { return StageWait(Wait::Stage::Frame); }
inline StageWait endOfFrame() { return StageWait(Wait::Stage::EndOfFrame); }
inline StageWait nextFixedStep() { return StageWait(Wait::Stage::FixedStep); }

/// Waits for some seconds of the game's time or of real time; 0 seconds wait for the next frame.
class TimeWait : public Wait {
public:
    using Now = double (*)(const Routines&);
    TimeWait(double seconds, Now now) : Wait(Stage::Frame), _end(seconds), _now(now) {}

private:
    void begun(const Routines& routines) override { _end += _now(routines); }
    bool over(const Routines& routines) override { return _now(routines) >= _end; }

    double _end;
    Now _now;
};
TimeWait seconds(double count);
TimeWait realSeconds(double count);

template<class Condition>
class ConditionWait : public Wait {
public:
    ConditionWait(Condition condition, bool expected)
        : Wait(Stage::Frame), _condition(std::move(condition)), _expected(expected) {}

private:
    bool over(const Routines&) override { return bool(_condition()) == _expected; }

    Condition _condition;
    bool _expected;
};
template<class Condition>
ConditionWait<Condition> until(Condition condition) {
    return {std::move(condition), true};
}
template<class Condition>
ConditionWait<Condition> whileTrue(Condition condition) {
    return {std::move(condition), false};
}

/// Names a started routine, to stop it or to ask whether it has ended. It may outlive the routine.
class RoutineHandle {
public:
    RoutineHandle() = default;
    explicit RoutineHandle(std::weak_ptr<RoutineRun> run) : _run(std::move(run)) {}

    bool running() const {
        const auto run = _run.lock();
        return run && !run->ended() && !run->stopped;
    }
    void stop() const {
        if (const auto run = _run.lock()) run->stop();
    }

private:
    std::weak_ptr<RoutineRun> _run;
};

/// Runs the routines, stage by stage of each frame.
class Routines {
public:
    Routines(const FrameTime& time, const Clock& clock) : _time(time), _clock(clock) {}
    ~Routines();

    RoutineHandle start(Routine routine);
    /// Starts a routine whose first part the caller runs by `resume`.
    std::shared_ptr<RoutineRun> add(Routine routine);
    void run(Wait::Stage stage);

    const FrameTime& time() const { return _time; }
    const Clock& clock() const { return _clock; }

private:
    const FrameTime& _time;
    const Clock& _clock;
    std::vector<std::shared_ptr<RoutineRun>> _runs;
};

/// Starts routines, which end with it or when it stops them.
class RoutineOwner {
public:
    explicit RoutineOwner(Routines& routines) : _routines(routines) {}
    RoutineOwner(const RoutineOwner&) = delete;
    ~RoutineOwner() { stopAll(); }

    RoutineHandle start(Routine routine);
    void stopAll();

private:
    Routines& _routines;
    std::vector<RoutineHandle> _started;
};

/// Owns the routines that outlive the views which begin them.
class AsyncProcessor : public RoutineOwner {
public:
    using RoutineOwner::RoutineOwner;
};

}

template<class T, class... Parameters>
struct std::coroutine_traits<Quillmere::Async<T>, Parameters...> {
    static_assert(!(Quillmere::ReferenceToText<Parameters> || ...), "A routine takes texts and bytes by value.");
    using promise_type = typename Quillmere::Async<T>::promise_type;
};
