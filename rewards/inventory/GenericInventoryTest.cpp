#include "rewards/inventory/GenericInventory.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(GenericInventoryTest, anItemLeavesWithItsLastUse) {
    std::string told;
    const auto tell = [&](const char* word) { return [&told, word](auto&...) { told += word; }; };
    PowerUpInventory bag(tell("added "), tell("removed"), tell("used "));
    const auto lantern = std::make_shared<PowerUp>("Lantern", "lantern", 2, tell("lit "));
    bag.Add(lantern);
    bag.Use(lantern);
    EXPECT_EQ(lantern->DisplayName(), "Lantern (1/2)");
    EXPECT_EQ(bag.Count(), 1);
    bag.Use(lantern);
    EXPECT_EQ(bag.Count(), 0);
    EXPECT_EQ(told, "added lit used lit used removed");
}

}
}
