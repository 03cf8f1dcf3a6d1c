/*
 * Checks the life of modules by the story they tell: each test module writes a line when it is
 * registered and when it is disposed. The tests compare the whole story, so both the order and the
 * absence of further calls count.
 */
#include "core/modules/ModuleManager.h"
#include "engine/testing/CapturedLog.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

std::vector<std::string> story;

struct Coupons : IModule {
    explicit Coupons(std::string name = "made") : name(std::move(name)) {}
    void OnRegister() override { story.push_back(name + " in"); }
    void Dispose() override { story.push_back(name + " out"); }
    std::string name;
};
// A type of its own and so a second key, though it behaves like its base. Made by the manager, it
// tells its story as "made".
struct Texts : Coupons {};

struct ModuleManagerTest : testing::Test {
    ModuleManagerTest() { story.clear(); }
};

TEST_F(ModuleManagerTest, keepsTheFirstOfATypeUntilItIsTakenOut) {
    ModuleManager modules;
    EXPECT_FALSE(modules.GetModule<Coupons>());
    Coupons first("first"), second("second");
    modules.RegisterModule(first);
    CapturedLog log;
    // The refused module is still returned to its caller, but it is neither stored nor told, so
    // "second in" is missing from the story until the later registration.
    EXPECT_EQ(&modules.RegisterModule(second), &second);
    EXPECT_EQ(&modules.RegisterModule<Coupons>(), &first);
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("warning: Module cannot be registered! "),
                                       HasSubstr("Coupons already registered!")));
    modules.UnregisterModule<Coupons>();
    // Taking out a type that is not there does nothing: the story has one "first out".
    modules.UnregisterModule<Coupons>();
    modules.RegisterModule(second);
    EXPECT_EQ(modules.GetModule<Coupons>(), &second);
    EXPECT_THAT(story, ElementsAre("first in", "first out", "second in"));
}

/// A restart makes a new manager, and every module must be able to register there again.
TEST_F(ModuleManagerTest, disposesAllOfThemWithItselfTheLastOneFirst) {
    Coupons coupons("coupons");
    {
        ModuleManager modules;
        modules.RegisterModule(coupons);
        const Texts& made = modules.RegisterModule<Texts>();
        EXPECT_EQ(modules.GetModule<Texts>(), &made);
    }
    // The inner block destroys the manager before the story is read. The module that the manager
    // does not own is disposed too, but lives on.
    EXPECT_THAT(story, ElementsAre("coupons in", "made in", "made out", "coupons out"));
}

}
}
