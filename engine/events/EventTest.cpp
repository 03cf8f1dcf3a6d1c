#include "engine/events/Event.h"

#include <gmock/gmock.h>
#include <optional>
#include <stdexcept>

namespace Quillmere {
namespace {

using testing::ElementsAre;

struct Ear : Listener {
    Ear(std::vector<int>& heard, int id) : heard(heard), id(id) {}
    void hear(int value) { heard.push_back(id * 100 + value); }
    void hearTwice(int value) { hear(value), hear(value); }

    std::vector<int>& heard;
    int id;
};

struct EventTest : testing::Test {
    std::vector<int> heard;
    Ear first{heard, 1}, second{heard, 2};
    Event<int> event;
};

TEST_F(EventTest, callsInOrderOfSubscription) {
    event.add(&second, &Ear::hear);
    event.add(&first, &Ear::hear);
    event(7);
    EXPECT_THAT(heard, ElementsAre(207, 107));
}

TEST_F(EventTest, removesTheLastOfEqualHandlersAndIgnoresAbsentOnes) {
    event.add(&first, &Ear::hear);
    event.add(&second, &Ear::hear);
    event.add(&first, &Ear::hear);
    event.remove(&first, &Ear::hear);
    event.remove(&first, &Ear::hearTwice);
    event(7);
    EXPECT_THAT(heard, ElementsAre(107, 207));
}

TEST_F(EventTest, reachesThoseWhoListenedWhenTheCallBegan) {
    event.add(first, [&](int) {
        event.remove(&second, &Ear::hear);
        event.add(&first, &Ear::hear);
    });
    event.add(&second, &Ear::hear);
    event(1);
    EXPECT_THAT(heard, ElementsAre(201));
    heard.clear();
    event(2);
    EXPECT_THAT(heard, ElementsAre(102));
}

TEST_F(EventTest, skipsWhoIsDestroyedDuringTheCall) {
    auto doomed = std::make_unique<Ear>(heard, 3);
    event.add(first, [&](int) { doomed.reset(); });
    event.add(doomed.get(), &Ear::hear);
    event.add(&second, &Ear::hear);
    event(1);
    EXPECT_THAT(heard, ElementsAre(201));
}

TEST_F(EventTest, doesNotTakeANewListenerForADeadOneAtTheSameAddress) {
    std::optional<Ear> ear(std::in_place, heard, 3);
    event.add(&*ear, &Ear::hear);
    ear.emplace(heard, 4);
    EXPECT_FALSE(event.contains({&*ear, &Ear::hear}));
}

TEST_F(EventTest, mayEndDuringItsCall) {
    auto shortLived = std::make_unique<Event<int>>();
    shortLived->add(first, [&](int) { shortLived.reset(); });
    shortLived->add(&second, &Ear::hear);
    (*shortLived)(1);
    EXPECT_THAT(heard, ElementsAre(201));
}

TEST_F(EventTest, endsWithTheSubscriptionHandle) {
    {
        auto subscription = event.subscribe([&](int value) { heard.push_back(value); });
        event(1);
        auto moved = std::move(subscription);
        event(2);
    }
    event(3);
    EXPECT_THAT(heard, ElementsAre(1, 2));
    EXPECT_TRUE(event.empty());
}

TEST_F(EventTest, anExceptionEndsTheCallAndReachesTheRaiser) {
    event.add(first, [](int) { throw std::runtime_error("no"); });
    event.add(&second, &Ear::hear);
    EXPECT_THROW(event(1), std::runtime_error);
    EXPECT_TRUE(heard.empty());
}

}
}
