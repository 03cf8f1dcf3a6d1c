/*
 * Checks the default places of the wheels, the portraits on offer and the change between alias
 * types, through a control built in a test view. The fixture puts its own account into the
 * container, so a test can set UserId and thereby the number from which defaults are picked. Each
 * call of editor adds a new control, whose enabling fills the missing values of the shared view
 * model.
 */
#include "online/alias/AliasViewControl.h"

#include "app/testing/TestTownView.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "state/features/UnlockedDataService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct AliasViewControlTest : testing::Test, TestTownView {
    AliasViewControlTest() {
        container.instance(account);
        open();
    }
    AliasViewControl& editor() { return add<AliasViewControl>("AliasViewControl {}"); }
    PlayerAliasViewModel& player() { return get<PlayerAliasViewModel>(); }

    BackendUser account;
};

TEST_F(AliasViewControlTest, fillsOnlyWhatIsMissingAndChoosesNoAlias) {
    player().SetNamePrefixId("account.wheel.names.1");
    // No portrait has this id, so it is replaced, while the name key above stays.
    player().SetImageName("fox");
    editor();
    EXPECT_EQ(player().NamePrefixId(), "account.wheel.names.1");
    EXPECT_EQ(player().NamePostfixId(), "account.wheel.surnames.1");
    EXPECT_EQ(player().ImageName(), "profil-kreis-1");
    EXPECT_EQ(player().AliasType(), AliasType::None);
}

TEST_F(AliasViewControlTest, playersWhoChooseNothingHaveDifferentNamesAndPortraits) {
    std::set<std::tuple<QString, QString, QString>> aliases;
    for (int id = 0; id < 100; ++id) {
        account.UserId = QString::number(1'234'567'890 + 7919 * id);
        // Values from the previous round would count as chosen, so they are cleared before the
        // next control fills them.
        player().SetNamePrefixId({});
        player().SetNamePostfixId({});
        player().SetImageName({});
        editor();
        aliases.emplace(player().NamePrefixId(), player().NamePostfixId(), player().ImageName());
    }
    // Up to nine repeats among the hundred ids are accepted.
    EXPECT_GT(aliases.size(), 90u);
}

TEST_F(AliasViewControlTest, aRewardPortraitIsOnTheWheelOnceItIsWon) {
    get<UnlockedDataService>().Unlock("profil-kreis-22");
    const QStringList portraits = editor().property("portraits").toStringList();
    EXPECT_FALSE(portraits.contains("profil-kreis-21"));
    EXPECT_TRUE(portraits.contains("profil-kreis-22"));
}

TEST_F(AliasViewControlTest, aWheelLeavesASocialAliasAloneUntilThePlayerSignsOut) {
    AliasViewControl& control = editor();
    control.use(AliasType::Facebook);
    control.chooseName("account.wheel.names.2");
    EXPECT_EQ(player().AliasType(), AliasType::Facebook);
    control.giveUp(AliasType::Facebook);
    // The name was picked while Facebook was in use and shows now that the type is Wheel.
    EXPECT_EQ(player().PlayerName(), "Sleepy Baker");
}

}
}
