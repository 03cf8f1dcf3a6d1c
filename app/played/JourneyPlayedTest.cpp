/*
 * Plays one continuous game as a chain of chapters and checks that its state survives a restart
 * after each one. A chapter moves the game on by handing pursue() the names of controls together
 * with a condition that tells when the goal is reached, while letPass() and growTo() take the
 * place of long waiting and earning. The chapters share the one kingdom and build on what earlier
 * ones left behind, so their order matters. After each chapter startAgain() lists what the player
 * owns, destroys the game, starts a new one and compares. A fatal failure in a chapter or a
 * restart ends the journey there.
 */
#include "app/testing/HastyEdition.h"
#include "app/testing/Traveller.h"
#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/prizes/WonderRewardPopup.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "production/model/ProductionBonusService.h"
#include "progression/actionevents/ActionEventsService.h"
#include "progression/vip/VIPService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/dailybonus/DailyBonusRewardEntry.h"
#include "rewards/inventory/InventoryService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/InventoryData.h"

namespace Quillmere {
namespace {

using namespace std::chrono_literals;

/// Plays the whole game from the first field to the last isle. The player is given what only hours of play would bring:
/// money, glory, building material and the parts of a blueprint. All else is done with the pointer, or by letting time
/// pass.
struct JourneyPlayedTest : testing::Test, Traveller {
    JourneyPlayedTest() {
        edition = &hasty;
        firstSize = {360, 640};
        faults.expect("Starting Purchase for Package");
        faults.expect("Shop Payment");
    }
    // The game is a member of a base class and would outlive hasty, which the edition pointer
    // refers to. It is therefore destroyed here, while hasty still exists.
    ~JourneyPlayedTest() override { game.reset(); }

    // Looked up anew at each call, because startAgain() replaces the game and a kept reference
    // would belong to the old one. The ID must be that of an existing town, since the result is
    // dereferenced unchecked.
    TownData& townOf(const QString& id) { return *kingdom().GetTownDataOfLocation(id); }
    BossTownData& dragon() {
        return base().get<BossTownDataRepository>().Data().GetBossTownData(BossTownType::GrasSettingBoss);
    }
    BluePrint& farmPlan() { return *base().get<BluePrintService>().FindByID("blueprint.Farm"); }
    // Counts 0 while there is no monthly card, so that possessions() can ask in any chapter.
    int presents() {
        const auto& card = base().get<DailyBonusDataRepository>().Data().MonthlyDailyBonusCard.get();
        return card ? card->RewardsClaimedAmount.get() : 0;
    }
    bool isOnMap() { return game->scenes().find("RegionView"); }
    // The view is checked first, so town() is asked only while a town is on the screen.
    bool isIn(const QString& id) { return game->scenes().find("TownView") && town().LocationID == id; }

    void giveMoney(double amount) {
        base().get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Money, amount);
    }
    // The default argument is evaluated where learn() is called, so pursue() receives the line of
    // the chapter and not the one in here.
    void learn(const QString& id, const Way& way = {}, std::source_location caller = std::source_location::current()) {
        pursue(
            way, [&] { return isOver(id); }, caller);
    }
    void build(ProducerType type) {
        pursue({enumName(type), "Build"}, [&] { return levelOf(type) > 0; });
    }
    void openMap() {
        pursue({"map"}, [&] { return isOnMap(); });
    }
    // Towns are reached through the map. If the player is already in the town, the map is not
    // opened and the condition holds from the start.
    void enter(const QString& id) {
        if (!isIn(id)) openMap();
        pursue({"RegionTown_" + id}, [&] { return isIn(id); });
    }
    /// Lets time pass while the game is in the background.
    void letPass(std::chrono::seconds span) {
        // Noted before the pause, so that the last check can prove that the game's clock has moved
        // by at least the whole span: letPass(1min) must end 60 seconds or more after this moment.
        // The clock has to be synchronised again before it is read.
        const DateTime before = TimeSyncService::Instance().Now();
        base().get<Lifecycle>().setPaused(true);
        hasty.skip(span);
        base().get<Lifecycle>().setPaused(false);
        watch(200);
        ASSERT_TRUE(waitFor([] { return TimeSyncService::Instance().IsSynced(); }));
        EXPECT_GE(TimeSyncService::Instance().Now(), before.addSeconds(double(span.count())));
    }
    // Takes a town through all its stages: paid for, started, ready to finish, built. Each stage
    // waits for its own flag, because the next press makes sense only after it.
    void found(const QString& id) {
        const TownBuildData& site = *townOf(id).TownBuildData;
        // Adds just the price of this town, so material that the player already has is kept.
        kingdom().TownBuildCurrencyAmount += base().get<ConfigService>().TownTemplateBuildCost(townOf(id));
        openMap();
        pursue({"RegionTown_" + id, "Build"}, [&] { return site.BuildingStarted.get(); });
        letPass(std::chrono::seconds(qint64(base().get<ConfigService>().TownTemplateBuildTime(townOf(id)))));
        // The way is empty because no control has to be pressed: the time that has just passed
        // makes the site ready.
        pursue({}, [&] { return site.ReadyToFinishBuild.get(); });
        pursue({"RegionTown_" + id}, [&] { return site.Built.get(); });
    }

    void firstTown() {
        learn("BuildFarmFinger");
        giveMoney(1e7);
        learn("TownGrowsPopup");
        growTo(town(), 8);
        learn("BuildChruchInFirstTownPopup");
        build(ProducerType::Church);
        learn("ReachTownLevel15Popup");
        growTo(town(), 15);
        learn("ReachTownLevel20Popup");
    }
    void shopAndAdvert() {
        pursue({"menu", "Market stall", "Free", "Take it"}, [&] { return base().get<VIPService>().Points() > 0; });
        EXPECT_GE(kingdom().HardCurrencyStock, 600);
        leave();
        pursue({"double", "advert", "All right"}, [&] { return base().get<ProductionBonusService>().IsBonusActive(); });
        leave();
    }
    void secondTownAndManagers() {
        growTo(town(), 20);
        learn("WaitForSecondTownPopup");
        // The lessons have led to the founding of the second town, so found() is not used here.
        // Only its building time has to pass.
        letPass(1min);
        pursue({"DailyBonusSlot"}, [&] { return presents() == 1; });
        leave();
        learn("SecondTownStandsPopup");
        learn("UseTimeWarpFinger", {"home", "Leap!"});
        learn("HireManagerFinger", {"Collect", "Hire for"});
        learn("BuildThirdTownPopup", {"Build"});
        EXPECT_TRUE(town().MultiBuildUnlocked);
    }
    // An event goes through three states here: bought but waiting, active, and over. The chapter
    // checks each change before it goes on.
    void actionEvent() {
        const auto& events = base().get<ActionEventsService>();
        pursue({"Town Hall", "Power-ups", "Eventful days", "Buy and use", "Let's go"},
               [&] { return events.HasEvent(); });
        // On a phone the town hall's panel covers the notifications.
        pursue({"arrow-left", "close"}, [&] { return !town().ObjectSelectionData->SelectedObject; });
        pursue({"ActionEventPanel", "Start"}, [&] { return events.IsEventActive(); });
        // A shared pointer of its own keeps the event readable after it has ended, whatever the
        // service does with it then.
        const std::shared_ptr<ActionEvent> event = events.Event();
        pursue({"TapButton"}, [&] { return kingdom().TapButtonTapped > 0; });
        // The building may be a slow one, which pays within the event only when it is tapped quickly.
        const QQuickItem* hand = findInReach("TapButton");
        ASSERT_TRUE(hand);
        // The comma runs tapQuickly() on every try and drops its result; only the part behind it
        // decides. Waiting also stops when the event is over, so that a run without any gain fails
        // at the next check.
        waitFor([&] { return tapQuickly(centreOf(*hand)), event->MoneyGained() > 0 || !event->IsActive(); });
        EXPECT_GT(event->MoneyGained(), 0);
        letPass(20s);
        pursue({}, [&] { return !event->IsActive(); });
        EXPECT_EQ(kingdom().ActionEventsPlayed, 1);
    }
    void thirdTownAndBlueprint() {
        growTo(townOf("GrasSettingTown2"), 5);
        learn("SecondTownSendsMaterialPopup", {"map"});
        found("GrasSettingTown3");
        learn("MeetTheDragonPopup");
        // Only parts that are still missing are unlocked, and the assembly itself is left to the
        // pointer.
        for (const int part : farmPlan().MissingParts())
            farmPlan().Unlock(part);
        pursue({"menu", "Blueprints", "Assemble"}, [&] { return farmPlan().IsAssembling(); });
        letPass(1h);
        pursue({"Claim"}, [&] { return farmPlan().IsClaimed(); });
        leave();
    }
    void aliasWonderAndChat() {
        found("GrasSettingTown4");
        // Exactly the amount that is donated below, where the season must show 20.
        kingdom().TownBuildCurrencyAmount += 20;
        const Way toWonder{"menu", "The Great Lantern"};
        pursue(toWonder + Way{"Donate"}, [&] { return shownWith("objectName", "nameWheel"); });
        // A popup that is on its way out no longer covers the "close" of the screen below.
        pursue({"close"}, [&] {
            const auto* popup = shown<PopupViewModel>();
            return !popup || !popup->property("shown").toBool();
        });
        watch(600);
        // Qt counts y downwards, so -65 drags the wheel up. Moving it is what turns the alias into
        // one of type Wheel.
        drag(centreOf(*shownWith("objectName", "nameWheel")), {0, -65});
        pursue({}, [&] { return base().get<PlayerAliasViewModel>().AliasType() == AliasType::Wheel; });
        leave();
        pursue(toWonder + Way{"Donate", "20"}, [&] {
            // There may be no wonder yet, which counts as not donated.
            const auto wonder = base().get<WonderRepository>().Wonder();
            return wonder && wonder->CurrentSeason.get()->CurrentDonatedCurrency == 20;
        });
        leave();
        // Read only after the wheel has been turned, so this is the name that the chat must show.
        const QString name = base().get<PlayerAliasViewModel>().PlayerName(), greeting = "Hello, neighbours!";
        pursue(toWonder + Way{"Chat", "Say something"}, [&] { return offers(greeting); });
        // The greeting is first a choice and then a message. It counts as sent when it is no
        // longer offered but can be read along with the player's name.
        pursue({greeting}, [&] { return !offers(greeting) && reads(greeting) && reads(name); });
        leave();
    }
    void bossRun() {
        found("GrasSettingTownBoss");
        learn("BuildSixthTownPopup");
        found("GrasSettingTown6");
        learn("WinOverTheDragonPopup");
        // Money, well and growth below all go to town(), so the boss town must be the current one.
        enter("GrasSettingTownBoss");
        giveMoney(1e5);
        build(ProducerType::Well);
        growTo(town(), 40);
        // On a phone the offer of an event takes the place of these news until it starts.
        pursue({"ActionEventPanel", "Start", "Rewards are waiting", "Collect"},
               [&] { return dragon().NextSettingUnlocked.get(); });
        learn("BuildFirstIslandPopup", {"close"});
    }
    /// Lets two weeks pass. The server's clock ends the season, and the game's clock ends the run of the boss town.
    void twoWeeksLater() {
        // One day more than two weeks, so that neither end falls just on the limit.
        letPass(15 * 24h);
        pursue({"close", "Start over"}, [&] { return !dragon().Active && isFree(); });
        // Starting over takes the town's level, but the way to the isles has to stay open.
        EXPECT_EQ(townOf("GrasSettingTownBoss").Level, 0);
        EXPECT_TRUE(dragon().NextSettingUnlocked);
        pursue({"menu", "The Great Lantern"}, [&] { return shown<WonderRewardPopup>(); });
        // Read when the popup is already there, so that the rise can be put down to "Collect".
        const double diamonds = kingdom().HardCurrencyStock;
        pursue({"Collect"}, [&] { return kingdom().HardCurrencyStock > diamonds; });
        leave();
    }
    void isles() {
        found("TropicalSettingTown1");
        learn("ReachEndOfIslandPopup");
        for (const char* id : {"TropicalSettingTown2", "TropicalSettingTown4", "TropicalSettingTown6"})
            found(id);
        learn("KingdomCompletePopup");
        // The last building goes to town(), so the town is entered explicitly after the lesson.
        enter("TropicalSettingTown6");
        build(town().GetProducerDatas().front()->ProducerTypeID);
    }

    /// All values that change only through actions of the player.
    QStringList possessions() {
        // Each possession becomes one text of name and value, such as "diamonds 600" or "blueprint
        // 1", so that two games can be compared as plain lists.
        QStringList all{"alias " + base().get<PlayerAliasViewModel>().PlayerName()};
        const auto note = [&](const QString& name, double value) { all << name + ' ' + QString::number(value); };
        // The view counts too: whoever stops on the map must find the map again.
        note("on the map", isOnMap());
        note("diamonds", kingdom().HardCurrencyStock);
        note("VIP points", base().get<VIPService>().Points());
        note("advert bonus", base().get<ProductionBonusService>().IsBonusActive());
        note("presents", presents());
        note("events", kingdom().ActionEventsPlayed);
        note("blueprint", farmPlan().IsClaimed());
        note("boss rewards", double(dragon().RewardClaimedOfLevel().size()));
        note("isles open", dragon().NextSettingUnlocked);
        for (const InventoryItemType item : enumValues<InventoryItemType>())
            if (item != InventoryItemType::Unset)
                note(enumName(item), base().get<InventoryService>().GetDataOf(item).Amount);
        for (const auto& step : lessons().TutorialDatas)
            note(step->TemplateID, step->Solved);
        for (const TownData* town : kingdom().GetTownDatas()) {
            note(town->LocationID + " built", town->TownBuildData->Built);
            note(town->LocationID + " manager", town->MultiBuildUnlocked);
            for (const ProducerData* producer : town->GetProducerDatas()) {
                note(town->LocationID + " level of " + enumName(producer->ProducerTypeID), producer->OutputLevel);
                note(town->LocationID + " workers of " + enumName(producer->ProducerTypeID), producer->WorkerLevel);
            }
        }
        return all;
    }
    void startAgain() {
        const QStringList before = possessions();
        // Level and material can grow without the player, so they are kept out of possessions()
        // and may only not shrink.
        const int level = kingdom().Level;
        const double material = kingdom().TownBuildCurrencyAmount;
        // The old game must be gone before the new one starts, so that the two never run side by
        // side.
        game.reset();
        ASSERT_NO_FATAL_FAILURE(start());
        const QStringList after = possessions();
        // Looks only for the old entries, so a new game may list more, but a changed value shows
        // up as a missing entry.
        for (const QString& possession : before)
            EXPECT_TRUE(after.contains(possession)) << "it was: " << qPrintable(possession);
        // The towns continue to produce, and may have reached new levels.
        EXPECT_GE(kingdom().Level, level);
        EXPECT_GE(kingdom().TownBuildCurrencyAmount, material);
    }

    // Serves all games of the journey, as startAgain() replaces the game but not the edition.
    HastyEdition hasty;
};

TEST_F(JourneyPlayedTest, leadsFromTheFirstFieldToTheLastIsle) {
    using Journey = JourneyPlayedTest;
    // The names appear in the log, in failure messages and in the names of the pictures. A new
    // chapter has to fit the state that the one before it leaves.
    const std::pair<const char*, void (Journey::*)()> chapters[] = {
        {"first-town", &Journey::firstTown},
        {"shop", &Journey::shopAndAdvert},
        {"second-town", &Journey::secondTownAndManagers},
        {"event", &Journey::actionEvent},
        {"blueprint", &Journey::thirdTownAndBlueprint},
        {"wonder", &Journey::aliasWonderAndChat},
        {"boss", &Journey::bossRun},
        {"later", &Journey::twoWeeksLater},
        {"isles", &Journey::isles},
    };
    ASSERT_NO_FATAL_FAILURE(start());
    QElapsedTimer time;
    time.start();
    for (const auto& [name, play] : chapters) {
        SCOPED_TRACE(name);
        qInfo("journey: %s, after %lld s", name, time.elapsed() / 1000);
        // A fatal assertion leaves only the function it stands in. This check carries it out of
        // the chapter, so that no later one plays on from a broken state.
        ASSERT_NO_FATAL_FAILURE((this->*play)());
        keepPicture(qPrintable(QString("journey-") + name));
        ASSERT_NO_FATAL_FAILURE(startAgain());
    }
    // Covers every lesson of the game, including those that no chapter names, so a newly added
    // lesson must be solved along the way.
    for (const auto& step : lessons().TutorialDatas)
        EXPECT_TRUE(step->Solved) << qPrintable(step->TemplateID);
}

}
}
