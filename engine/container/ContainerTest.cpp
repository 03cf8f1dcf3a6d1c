/*
 * Tests the container with small types that need each other: a Kingdom needs a Town, and a Town
 * needs a Clock and can do without an Extra. Bindings are made first and requests follow, so the
 * tests see both the objects and the messages of failed requests. The workers note their steps in
 * one shared list, which shows the order of roles, disposal and freeing.
 */
#include "engine/container/Container.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct Clock {
    virtual ~Clock() = default;
    virtual int now() const = 0;
};
struct Extra {};
struct FixedClock : Extra, Clock {
    int now() const override { return 42; }
};
struct Town {
    explicit Town(const Clock& clock, Extra* extra) : clock(clock), extra(extra) {}
    const Clock& clock;
    Extra* extra;
};
struct Kingdom {
    Kingdom(Town& town) : town(town) {}
    Town& town;
};
struct Rank {
    int value;
};

TEST(ContainerTest, makesWhatIsAskedForWithWhatItNeedsInAnyOrderOfBinding) {
    Container container;
    container.single<Kingdom>();
    container.single<Town>();
    container.single<FixedClock>().as<Clock>();
    EXPECT_EQ(container.get<Kingdom>().town.clock.now(), 42);
    EXPECT_EQ(&container.get<Kingdom>().town, &container.get<Town>());
    // FixedClock derives from Extra but was not bound as one. A base answers only if as() names
    // it, and an unanswered pointer is null where a reference would throw.
    EXPECT_EQ(container.get<Town>().extra, nullptr);
}

TEST(ContainerTest, theNearestContainerAnswersFirst) {
    Container outer, inner(&outer);
    outer.value(Rank{1});
    inner.value(Rank{2});
    EXPECT_EQ(inner.get<Rank>().value, 2);
    EXPECT_EQ(outer.get<Rank>().value, 1);
    // Each container binds itself in its constructor, so the inner one finds itself before it
    // looks further out.
    EXPECT_EQ(&inner.get<Container>(), &inner);
}

// Gives an empty text if nothing is thrown, which then fails the checks for a part of the message.
std::string errorOf(auto ask) {
    try {
        ask();
    } catch (const InjectionError& error) {
        return error.what();
    }
    return {};
}

TEST(ContainerTest, namesTheChainThatLedToAMissingService) {
    Container container;
    container.single<Kingdom>();
    container.single<Town>();
    const auto error = errorOf([&] { container.get<Kingdom>(); });
    EXPECT_THAT(error, HasSubstr("Clock is needed, but bound nowhere"));
    // The chain holds Kingdom and Town at this moment, as Town's constructor is the one that asks
    // for the Clock.
    EXPECT_THAT(error, HasSubstr("Kingdom > "));
}

// Declared ahead so that the two constructors can name each other's type.
struct Egg;
struct Hen {
    explicit Hen(Egg&) {}
};
struct Egg {
    explicit Egg(Hen&) {}
};

TEST(ContainerTest, refusesACircle) {
    Container container;
    container.single<Hen>();
    container.single<Egg>();
    EXPECT_THAT(errorOf([&] { container.get<Hen>(); }), HasSubstr("Hen needs itself"));
    // Flags and chain are undone while the first exception unwinds, so the second request walks
    // the same circle from the start.
    EXPECT_THAT(errorOf([&] { container.get<Hen>(); }), HasSubstr("Hen needs itself")) << "also the second time";
}

std::vector<std::string> steps;

// The letter makes each worker a type of its own, and so a service of its own in the container.
template<char Name>
struct Worker {
    void begin() { steps.push_back(std::string("begin ") + Name); }
    void work() { steps.push_back(std::string("work ") + Name); }
    void fail() { throw std::runtime_error("no"); }
    void dispose() { steps.push_back(std::string("dispose ") + Name); }
    void disposeLate() { steps.push_back(std::string("late ") + Name); }
    ~Worker() { steps.push_back(std::string("free ") + Name); }
};
using A = Worker<'a'>;
using B = Worker<'b'>;

TEST(ContainerTest, runsRolesInOrderOfBindingAndDisposesReversedBeforeFreeing) {
    steps.clear();
    {
        Container container;
        // The tick of the first worker throws, yet "work b" is expected below: a failing step must
        // not stop the ones after it.
        container.single<A>().initialise(&A::begin).tick(&A::fail).dispose(&A::dispose).lateDispose(&A::disposeLate);
        container.single<B>().initialise(&B::begin).tick(&B::work).dispose(&B::dispose);
        container.prepare();
        container.initialise();
        container.tick();
    }
    // The late step of the first worker comes after all ordinary dispose steps, and freeing starts
    // only after that, with the last made.
    EXPECT_THAT(steps,
                ElementsAre("begin a", "begin b", "work b", "dispose b", "dispose a", "late a", "free b", "free a"));
}

struct Look {
    void Construct(Town& newTown, Kingdom* newKingdom) { town = &newTown, kingdom = newKingdom; }
    Town* town = nullptr;
    Kingdom* kingdom = nullptr;
};

TEST(ContainerTest, injectsObjectsThatItDidNotMake) {
    Container container;
    container.single<Town>();
    container.single<FixedClock>().as<Clock>();
    Look look;
    container.inject(look, &Look::Construct);
    EXPECT_EQ(look.town, &container.get<Town>());
    EXPECT_EQ(look.kingdom, nullptr);
}

TEST(ContainerTest, aStandInTakesThePlaceOfABindingAndOfItsRoles) {
    struct Alarm : FixedClock {
        void Tick() { ADD_FAILURE() << "it was taken back"; }
    };
    Container container;
    container.single<Alarm>().as<Clock>().tick(&Alarm::Tick);
    FixedClock standIn;
    // The binding is found through Clock, but Alarm, its tick and its place among the eager
    // services go with it. Naming Clock for the new instance matters, as it would otherwise be
    // bound as FixedClock only.
    container.without<Clock>().instance<Clock>(standIn);
    container.prepare();
    container.tick();
    EXPECT_EQ(&container.get<Clock>(), &standIn);
    EXPECT_EQ(container.find<Alarm>(), nullptr);
    // Taking back something that was not bound here is an error.
    EXPECT_THROW(container.without<Rank>(), InjectionError);
}

}
}
