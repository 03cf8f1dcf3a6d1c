#include "core/blocking/BlockableService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct Button : IBlockable {
    explicit Button(QString id) : id(std::move(id)) {}
    void ToggleBlocked(bool isBlocked) override { blocked = isBlocked; }
    QString GetBlockableID() const override { return id; }

    QString id;
    bool blocked = false;
};

struct BlockableServiceTest : testing::Test {
    bool blocked(const char* id) { return service.IsBlockableIDBlocked(id); }

    BlockableService service{{{"BackAction"}}};
};

TEST_F(BlockableServiceTest, nothingIsBlockedAtFirst) {
    EXPECT_FALSE(blocked("TapButton"));
    service.SetBlockable("TapButton", true);
    EXPECT_TRUE(blocked("TapButton"));
}

TEST_F(BlockableServiceTest, blockingEverythingSparesTheDefaultsWhenAsked) {
    blocked("TapButton"), blocked("BackAction");
    service.ToggleBlockOfEverything(true, true);
    EXPECT_TRUE(blocked("TapButton"));
    EXPECT_TRUE(blocked("new"));
    EXPECT_FALSE(blocked("BackAction"));
    service.AddDefaultUnblockID({"TapButton"});
    EXPECT_TRUE(blocked("TapButton"));

    service.BlockAllBut({"TapTownGrasSettingTown2"}, false);
    EXPECT_FALSE(blocked("TapTownGrasSettingTown2"));
    EXPECT_TRUE(blocked("BackAction"));
    service.RemoveBlockable("TapTownGrasSettingTown2");
    EXPECT_TRUE(blocked("TapTownGrasSettingTown2"));

    service.ToggleBlockOfEverything(false, true);
    EXPECT_FALSE(blocked("TapButton"));
    EXPECT_FALSE(blocked("newer"));
}

TEST_F(BlockableServiceTest, tellsTheFirstControlOfAnId) {
    Button first("TapButton"), second("TapButton"), other("BackAction");
    for (Button* button : {&first, &second, &other})
        service.SetIBlockable(*button);
    service.ToggleBlockOfEverything(true, true);
    EXPECT_TRUE(first.blocked);
    EXPECT_FALSE(second.blocked);
    EXPECT_FALSE(other.blocked);
    service.RemoveBlockable(first);
    service.SetBlockable("TapButton", true);
    EXPECT_TRUE(second.blocked);
}

}
}
