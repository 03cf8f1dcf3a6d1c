#include "app/start/SaveRecoveryNotice.h"
#include "app/testing/PlayedGame.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {
namespace {

struct DamagePlayedTest : testing::Test, PlayedGame {
    KingdomData& kingdom() { return base().get<KingdomDataRepository>().Data(); }
    bool isTold() { return findBelow<SaveRecoveryPopup>(game->window().contentItem()); }
};

TEST_F(DamagePlayedTest, aLostKeyIsToldOnceAndCostsNothing) {
    start();
    EXPECT_FALSE(isTold());
    kingdom().HardCurrencyStock = 777;
    game.reset();

    DataFolder().remove("vault.key");
    faults.expect("cannot be opened");
    start();
    EXPECT_EQ(kingdom().HardCurrencyStock, 777);
    ASSERT_TRUE(waitFor([this] { return offers("Go on"); }));
    keepPicture("recovery");
    press("Go on");
    EXPECT_TRUE(waitFor([this] { return !isTold(); }));
}

}
}
