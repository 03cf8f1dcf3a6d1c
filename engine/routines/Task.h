#pragma once

#include "engine/events/Event.h"
#include "engine/events/Guard.h"
#include "engine/routines/Routine.h"

#include <QCoreApplication>
#include <QThreadPool>

#include <variant>

namespace Quillmere {

/// A value, or an error, that arrives later. Any number of routines may await it.
template<class T>
class Task {
public:
    using Value = std::conditional_t<std::is_void_v<T>, std::monostate, T>;

    Task() = default;
    static Task completed(Value value = {}) {
        Task task;
        task.complete(std::move(value));
        return task;
    }

    /// A waiting routine goes on within this call. Only the first outcome counts.
    void complete(Value value = {}) const { settle(_state->value, std::move(value)); }
    void fail(std::exception_ptr error) const { settle(_state->error, std::move(error)); }

    bool isDone() const { return _state->value || _state->error; }
    bool hasFailed() const { return bool(_state->error); }

    /// Returns the value, or throws the error.
    const Value& result() const {
        _state->errorSeen = true;
        if (hasFailed()) std::rethrow_exception(_state->error);
        return *_state->value;
    }

    /// Calls a function when the task is done, as long as the subscription lives.
    template<class Function>
    [[nodiscard]] Subscription whenDone(Function function) const {
        return _state->done.subscribe(std::move(function));
    }

    struct Awaiter : Wait {
        explicit Awaiter(Task task) : Wait(Stage::Wake), task(std::move(task)) {}
        bool await_ready() const { return task.isDone(); }
        template<class Promise>
        void await_suspend(std::coroutine_handle<Promise> awaiting) {
            RoutineRun& run = *awaiting.promise().run;
            begin(run, awaiting);
            wake = task.whenDone([this, &run] {
                if (run.wait == this) run.resume();
            });
        }
        T await_resume() const {
            if constexpr (std::is_void_v<T>)
                task.result();
            else
                return task.result();
        }

        Task task;
        Subscription wake;
    };
    Awaiter operator co_await() const { return Awaiter(*this); }

private:
    struct State {
        std::optional<Value> value;
        std::exception_ptr error;
        Event<> done;
        bool errorSeen = false;

        ~State() {
            if (error && !errorSeen) guarded([&] { std::rethrow_exception(error); });
        }
    };

    template<class Place, class Outcome>
    void settle(Place& place, Outcome outcome) const {
        if (isDone()) return;
        const auto held = _state;
        place = std::move(outcome);
        held->done();
    }

    std::shared_ptr<State> _state = std::make_shared<State>();
};

/// Starts a routine and returns a task for its value or error, which can be awaited any number of times.
template<class T>
Task<T> startTask(RoutineOwner& owner, Async<T> routine) {
    Task<T> task;
    owner.start([](Async<T> routine, Task<T> task) -> Routine {
        std::optional<typename Task<T>::Value> value;
        std::exception_ptr error;
        try {
            if constexpr (std::is_void_v<T>) {
                co_await routine;
                value.emplace();
            } else {
                value = co_await routine;
            }
        } catch (...) {
            error = std::current_exception();
        }
        error ? task.fail(error) : task.complete(std::move(*value));
    }(std::move(routine), task));
    return task;
}

/// Runs a function on another thread. The task is completed on the main thread, also when the function throws.
template<class Function>
auto inBackground(Function function) {
    using T = std::invoke_result_t<Function>;
    Task<T> task;
    // The task itself must be copied and freed on the main thread only.
    auto kept = std::make_unique<Task<T>>(task);
    QThreadPool::globalInstance()->start([function = std::move(function), kept = kept.release()]() mutable {
        const auto finish = [kept](auto outcome) {
            QMetaObject::invokeMethod(
                qApp, [kept, outcome = std::move(outcome)] { outcome(*std::unique_ptr<Task<T>>(kept)); },
                Qt::QueuedConnection);
        };
        try {
            if constexpr (std::is_void_v<T>) {
                function();
                finish([](const Task<T>& task) { task.complete(); });
            } else {
                finish([value = function()](const Task<T>& task) { task.complete(value); });
            }
        } catch (...) {
            finish([error = std::current_exception()](const Task<T>& task) { task.fail(error); });
        }
    });
    return task;
}

}
