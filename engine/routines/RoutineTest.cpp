#include "engine/routines/Task.h"
#include "engine/testing/ManualClock.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct RoutineTest : testing::Test {
    FrameTime time;
    ManualClock clock;
    Routines routines{time, clock};
    RoutineOwner owner{routines};
    std::vector<std::string> steps;

    void frame(double seconds = 0.1) {
        ++time.number;
        time.sinceStart += seconds;
        clock.now += seconds;
        routines.run(Wait::Stage::Frame);
        routines.run(Wait::Stage::EndOfFrame);
    }

    Routine wait(auto... waits) {
        steps.push_back("begin");
        ((co_await std::move(waits), steps.push_back("next")), ...);
        steps.push_back("end");
    }
};

TEST_F(RoutineTest, runsAtOnceToItsFirstWaitAndThenOneWaitAFrame) {
    owner.start(wait(nextFrame(), seconds(0)));
    EXPECT_THAT(steps, ElementsAre("begin"));
    routines.run(Wait::Stage::Frame);
    EXPECT_THAT(steps, ElementsAre("begin")) << "a wait is first tested in the frame after the one it began in";
    frame();
    EXPECT_THAT(steps, ElementsAre("begin", "next"));
    frame();
    EXPECT_THAT(steps, ElementsAre("begin", "next", "next", "end"));
}

TEST_F(RoutineTest, mayBeStoppedByTheConditionThatItWaitsFor) {
    owner.start(wait(until([this, kept = std::string(100, ' ')] {
        owner.stopAll();
        return kept.size() == 100;
    })));
    frame(), frame();
    EXPECT_THAT(steps, ElementsAre("begin"));
}

TEST_F(RoutineTest, waitsForGameTimeWhichStandsStillWithTheGame) {
    const auto running = owner.start(wait(seconds(0.25)));
    for (int i = 0; i < 5; ++i)
        frame(0);
    frame(), frame();
    EXPECT_TRUE(running.running());
    frame();
    EXPECT_FALSE(running.running());
}

TEST_F(RoutineTest, waitsForAConditionAndTheEndOfAFrame) {
    bool open = false;
    owner.start(wait(until([&] { return open; }), endOfFrame()));
    frame();
    EXPECT_THAT(steps, ElementsAre("begin"));
    open = true;
    frame();
    EXPECT_THAT(steps, ElementsAre("begin", "next", "next", "end"));
}

Async<int> sum(int a, int b) {
    co_await nextFrame();
    if (a < 0) throw std::runtime_error("negative");
    co_return a + b;
}

TEST_F(RoutineTest, awaitsOthersForTheirValueOrError) {
    owner.start([](auto& steps) -> Routine {
        steps.push_back(std::to_string(co_await sum(1, 2)));
        try {
            co_await sum(-1, 2);
        } catch (const std::exception& error) {
            steps.push_back(error.what());
        }
    }(steps));
    frame(), frame();
    EXPECT_THAT(steps, ElementsAre("3", "negative"));
}

TEST_F(RoutineTest, anErrorEndsOnlyThatRoutine) {
    const auto failing = owner.start([]() -> Routine { co_await sum(-1, 0); }());
    owner.start([]() -> Routine { co_await until([]() -> bool { throw std::runtime_error("broken condition"); }); }());
    owner.start(wait(nextFrame()));
    frame();
    EXPECT_FALSE(failing.running());
    EXPECT_THAT(steps, ElementsAre("begin", "next", "end"));
}

struct Trace {
    std::vector<std::string>& steps;
    ~Trace() { steps.push_back("freed"); }
};

TEST_F(RoutineTest, stopsWithItsOwnerAndAllThatItAwaits) {
    std::optional<RoutineOwner> view(routines);
    const auto inner = [](auto& steps) -> Routine {
        const Trace trace{steps};
        co_await seconds(9);
        steps.push_back("too late");
    };
    view->start([](auto inner, auto& steps) -> Routine { co_await inner(steps); }(inner, steps));
    view.reset();
    EXPECT_THAT(steps, ElementsAre("freed"));
    for (int i = 0; i < 200; ++i)
        frame();
    EXPECT_THAT(steps, ElementsAre("freed"));
}

TEST_F(RoutineTest, canStopItselfAndItsSiblingsFromInside) {
    owner.start(wait(seconds(1)));
    owner.start([](auto& owner, auto& steps) -> Routine {
        co_await nextFrame();
        owner.stopAll();
        steps.push_back("runs on to its next wait");
        co_await nextFrame();
        steps.push_back("never");
    }(owner, steps));
    for (int i = 0; i < 20; ++i)
        frame();
    EXPECT_THAT(steps, ElementsAre("begin", "runs on to its next wait"));
}

TEST_F(RoutineTest, canStopItselfBeforeItsFirstWait) {
    const auto handle = owner.start([](auto& owner, auto& steps) -> Routine {
        owner.stopAll();
        co_await nextFrame();
        steps.push_back("never");
    }(owner, steps));
    EXPECT_FALSE(handle.running());
    frame(), frame();
    EXPECT_THAT(steps, IsEmpty());
}

TEST_F(RoutineTest, aTaskWakesAllWhoWaitWithinTheCall) {
    Task<int> task;
    const auto read = [](Task<int> task, auto& steps) -> Routine { steps.push_back(std::to_string(co_await task)); };
    const auto stopped = owner.start(read(task, steps));
    owner.start(read(task, steps));
    owner.start(read(task, steps));
    stopped.stop();
    task.complete(5);
    task.complete(6);
    EXPECT_THAT(steps, ElementsAre("5", "5"));
    owner.start(read(task, steps));
    EXPECT_THAT(steps, ElementsAre("5", "5", "5")) << "a finished one continues in the same call";
}

TEST_F(RoutineTest, aStartedRoutineIsATaskForOthers) {
    const auto half = [](int number) -> Async<int> {
        co_await nextFrame();
        if (number % 2) throw std::runtime_error("odd");
        co_return number / 2;
    };
    const auto value = startTask(owner, half(6));
    const auto failure = startTask(owner, half(5));
    EXPECT_FALSE(value.isDone());
    frame();
    frame();
    EXPECT_EQ(value.result(), 3);
    EXPECT_THROW(failure.result(), std::runtime_error);
}

TEST_F(RoutineTest, workOnAnotherThreadEndsOnThisOne) {
    const auto value = inBackground([] { return QThread::currentThread(); });
    const auto failure = inBackground([] { throw std::runtime_error("lost"); });
    for (int i = 0; i < 500 && !(value.isDone() && failure.isDone()); ++i) {
        QThread::msleep(1);
        QCoreApplication::processEvents();
    }
    ASSERT_TRUE(value.isDone() && failure.isDone());
    EXPECT_NE(value.result(), QThread::currentThread());
    EXPECT_THROW(failure.result(), std::runtime_error);
}

}
}
