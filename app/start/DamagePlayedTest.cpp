/*
 * Plays two damaged starts through the whole game, one without its key file and one whose base
 * scene lacks a service. Each test first plays a sound start and sets the currency to 777 as a
 * marker, then ends the game and starts it again. The marker must still be there at the end.
 */
#include "app/start/SaveRecoveryNotice.h"
#include "app/testing/PlayedGame.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/KingdomCreationService.h"

namespace Quillmere {
namespace {

/// An edition in which no kingdom can be opened until the test repairs it.
struct BrokenEdition : Edition {
    void installBase(Container& game) const override {
        if (isBroken) game.without<KingdomCreationService>();
    }
    bool isBroken = false;
};

struct DamagePlayedTest : testing::Test, PlayedGame {
    // The edition below is destroyed before the base that holds the game, so the game has to end
    // here, while its edition still exists.
    ~DamagePlayedTest() override { game.reset(); }

    KingdomData& kingdom() { return base().get<KingdomDataRepository>().Data(); }
    bool isTold() { return findBelow<SaveRecoveryPopup>(game->window().contentItem()); }

    BrokenEdition broken;
};

TEST_F(DamagePlayedTest, aLostKeyIsToldOnceAndCostsNothing) {
    start();
    EXPECT_FALSE(isTold());
    kingdom().HardCurrencyStock = 777;
    game.reset();

    DataFolder().remove("vault.key");
    // Expected faults are announced before the start that logs them.
    faults.expect("cannot be opened");
    start();
    EXPECT_EQ(kingdom().HardCurrencyStock, 777);
    ASSERT_TRUE(waitFor([this] { return offers("Go on"); }));
    keepPicture("recovery");
    press("Go on");
    EXPECT_TRUE(waitFor([this] { return !isTold(); }));
}

TEST_F(DamagePlayedTest, aKingdomThatCannotBeOpenedIsToldAndLeftAsItWas) {
    edition = &broken;
    start();
    kingdom().HardCurrencyStock = 777;
    game.reset();

    broken.isBroken = true;
    faults.expect("KingdomCreationService");
    faults.expect("The kingdom cannot be opened");
    launch();
    ASSERT_TRUE(waitFor([this] { return reads("The gate is jammed"); }));
    watch(500);
    keepPicture("closed-kingdom");
    // Looking at the offer and cancelling must leave the old account in use, or the 777 could not
    // return below.
    press("New account");
    keepPicture("way-back");
    press("Cancel");

    broken.isBroken = false;
    press("Try again");
    ASSERT_TRUE(waitFor([this] { return game->isPlaying(); }));
    EXPECT_EQ(kingdom().HardCurrencyStock, 777);
}

}
}
