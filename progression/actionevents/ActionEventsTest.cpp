/*
 * Plays action events through the whole game with a clock moved by hand, from the opening of the
 * gate to the end of an event. The fixture builds producers, raises the town's level and steps
 * frames until an offer appears; the tests then act through the service, the popup or taps. An
 * event lasts 15 seconds here, or 30 with the bonus, so many steps stop just before or just after
 * these times. Waits are counted in frames of one second.
 */
#include "app/testing/TestTownView.h"
#include "core/configuration/ApplicationSettings.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/HandAnimations.h"
#include "production/currencies/DiamondCostsButton.h"
#include "production/model/ProducerService.h"
#include "production/model/ProducerTapHandler.h"
#include "progression/actionevents/ActionEventNotification.h"
#include "progression/actionevents/ActionEventPopupView.h"
#include "progression/actionevents/ActionEventViewModel.h"
#include "progression/actionevents/ActionEventsService.h"
#include "rewards/adverts/AdButton.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "world/effects/ParticleEmission.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// The gate opens at level 6 of the first town, in which only the farm is built.
struct ActionEventsTest : testing::Test, TestTownView {
    // The two conditions are found by their keys: "level" serves as the gate, and "running" is
    // looked up by a test to see when an event is active.
    ActionEventsTest() {
        gates.conditions = Json::parse(R"({
            "level": {"Kind": "TownLevelReachedCondition", "_townLocationID": "Town1", "_levelToReach": 6},
            "running": {"Kind": "ActionEventActiveCondition", "_shoudBeActive": true}})");
        gates.unlockConditions.set(UnlockConditionType::ActionEventsCondition, "level");
    }

    void enterTown() {
        open();
        goTo(&town());
        build(producer(ProducerType::Farm));
        // This frame lets the handler start while the gate is still closed, so that the first wait
        // is drawn when the gate opens.
        frame(0.01);
    }
    void build(ProducerData& plot) {
        // The money pays for the three upgrades that follow, which lift the output level above
        // zero.
        plot.DataParent->SetCurrency(SoftCurrency::Money, 1e9);
        get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(plot, 3);
    }
    void reachGate() {
        // Each round adds the glory the current level asks for, until the gate's level is reached.
        while (town().Level < 6)
            get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Glory,
                                                   configService.TownLayoutGloryToLevel(town(), town().Level));
    }
    void goTo(TownData* place) { kingdom.Data().LoadedScenesData->CurrentTown = place; }
    // Returns the number of frames stepped: 0 if there is an event already, and 1000 if none came.
    int secondsUntilOffer() {
        int waited = 0;
        for (; !events().HasEvent() && waited < 1000; ++waited)
            frame(1);
        return waited;
    }
    // Returns null when no event is offered within the limit.
    std::shared_ptr<ActionEvent> offer() {
        enterTown();
        reachGate();
        secondsUntilOffer();
        return events().Event();
    }
    ActionEventPopupView& openPopup() {
        // The notification takes its event when it is constructed, so an offer must exist before
        // this call.
        add<ActionEventNotification>("ActionEventNotification {}").openPopup();
        run(0.2);
        return *findBelow<ActionEventPopupView>(&stage.root());
    }

    ActionEventsService& events() { return get<ActionEventsService>(); }
    NotificationsData::Request notification() { return get<NotificationsData>().Find(NotificationType::ActionEvent); }
    int played() { return int(kingdom.Data().ActionEventsPlayed); }
    double diamonds() { return kingdom.Data().HardCurrencyStock; }
    void tap(ProducerType type) { view.get<ProducerTapHandler>().HandleProducerTapped(producer(type)); }
};

TEST_F(ActionEventsTest, theFirstComes120SecondsAfterTheGateOpensAndLaterOnesAfter180To360) {
    enterTown();
    // 1000 is the limit of the loop: no event came while the gate was closed.
    EXPECT_EQ(secondsUntilOffer(), 1000);
    reachGate();
    EXPECT_EQ(secondsUntilOffer(), 120);
    std::set<int> waits;
    for (int round = 0; round < 20; ++round) {
        EXPECT_EQ(&events().Event()->Target, &producer(ProducerType::Farm));
        events().StartEvent();
        // After 14.9 seconds the event still runs; the next 0.2 seconds take it past its 15.
        frame(14.9);
        EXPECT_TRUE(events().IsEventActive());
        frame(0.2);
        waits.insert(secondsUntilOffer());
    }
    EXPECT_GE(*waits.begin(), 180);
    EXPECT_LE(*waits.rbegin(), 360);
    // More than ten different waits in twenty rounds show that the wait is drawn anew, not fixed.
    EXPECT_GT(waits.size(), 10);
    EXPECT_EQ(played(), 20);
}

TEST_F(ActionEventsTest, afterARestartTheWaitIsALaterOneAndAReversedRangeGivesItsStart) {
    config.events.nextStart = {50, 10};
    open();
    goTo(&town());
    build(producer(ProducerType::Farm));
    // Unlike in enterTown(), no frame passes before the gate opens, so the handler finds it open
    // at its start and takes the later wait. As 50 is greater than 10, the wait is exactly 50.
    reachGate();
    EXPECT_EQ(secondsUntilOffer(), 50);
}

TEST_F(ActionEventsTest, aGateWithoutAConditionNeverOpens) {
    // With no condition to look up, the handler has no gate and its late tick returns at once.
    openGate(UnlockConditionType::ActionEventsCondition);
    EXPECT_FALSE(offer());
}

TEST_F(ActionEventsTest, eventfulDaysEndTheWaitAndKeepTheNextOnesShort) {
    enterTown();
    reachGate();
    get<EventfulDaysService>().GrantBonus();
    // The bonus sets the remaining wait to zero, so the first frame already brings the offer.
    EXPECT_EQ(secondsUntilOffer(), 1);
    events().StartEvent();
    // The event ends within this frame, and the next wait is drawn from the range of the eventful
    // days.
    frame(16);
    const int wait = secondsUntilOffer();
    EXPECT_TRUE(wait >= 2 && wait <= 5) << wait;
}

TEST_F(ActionEventsTest, anOfferOutlastsTheMapButNotAnotherTown) {
    const auto first = offer();
    // With no town open the notification goes, but the event stays in the repository.
    goTo(nullptr);
    EXPECT_FALSE(notification());
    goTo(&town());
    EXPECT_TRUE(notification());
    EXPECT_EQ(events().Event(), first);

    goTo(&town("Town2"));
    frame(1);
    EXPECT_FALSE(events().HasEvent() || notification()) << "nothing is built there";
    build(*town("Town2").GetProducerDataOfLocation(ProducerType::Farm));
    // The wait had run out before the first offer and was not drawn again, so this tiny frame is
    // enough once a producer exists.
    frame(0.01);
    ASSERT_TRUE(notification());
    EXPECT_EQ(notification()->Town, &town("Town2"));
}

TEST_F(ActionEventsTest, anOfferEndsWithItsProducerAndTakesItsPopupAlong) {
    const auto event = offer();
    openPopup();
    // The reset takes the output level to zero. The handler then clears the event, and the popup
    // closes because its event is no longer offered.
    get<ProducerService>().Reset(event->Target);
    run(1.2);
    EXPECT_FALSE(events().HasEvent() || notification() || event->CurrentPopup);
}

TEST_F(ActionEventsTest, theBonusIsPaidOnceAndOutlastsClosingThePopup) {
    HandAnimations animations;
    get<ApplicationSettings>().UseAds = false;
    const auto event = offer();
    kingdom.Data().HardCurrencyStock = 20;
    ActionEventPopupView& popup = openPopup();
    animations.pass(0.1), animations.pass(1);
    EXPECT_EQ(popup.property("bonus"), "+100%");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[diamond] 5"));
    auto& price = *findBelow<DiamondCostsButton>(popup.object());
    // The second purchase is refused, as the bonus is already set: 20 - 5 leaves 15. The duration
    // doubles once, from 15 to 30 seconds.
    price.buy(), price.buy();
    EXPECT_EQ(diamonds(), 15);
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[hourglass] 00:30"));

    const auto before = notification();
    popup.close();
    // Closing puts a new notification in place of the old one, so the two requests differ.
    EXPECT_TRUE(notification() && notification() != before);
    run(1.2);
    // A new popup reads the bonus from the same event and therefore does not offer it again.
    EXPECT_EQ(openPopup().property("bonusOffered"), false);
}

TEST_F(ActionEventsTest, premiumDoublesItsTimeOnce) {
    offer();
    get<PremiumTimeService>().GrantBonus(60);
    auto& bonus = *findBelow<AdButton>(openPopup().object());
    // The second call must not extend the event further: it still runs after 29.9 seconds and is
    // over after 30.1.
    bonus.GetBonusWithoutAd(), bonus.GetBonusWithoutAd();
    events().StartEvent();
    frame(29.9);
    EXPECT_TRUE(events().IsEventActive());
    frame(0.2);
    EXPECT_FALSE(events().HasEvent());
}

TEST_F(ActionEventsTest, startsASecondAfterTheButtonAndOnlyOnce) {
    const auto event = offer();
    Condition& running = get<ConditionsData>().at("running");
    ActionEventPopupView& popup = openPopup();
    // The second call finds the popup closing and starts no second routine.
    popup.startEvent(), popup.startEvent();
    run(0.9);
    EXPECT_FALSE(running.ConditionFulfilled());
    // Together with the 0.9 seconds before, this passes the one-second pause of the routine.
    run(0.2);
    EXPECT_TRUE(running.ConditionFulfilled());
    // Neither call has an effect on a running event: it is not counted again, and no notification
    // is made for it.
    events().StartEvent(), events().RequeueEvent();
    EXPECT_EQ(played(), 1);
    EXPECT_FALSE(notification());

    goTo(&town("Town2"));
    // A running event survives the change of town, unlike an offer, and ends when its time is
    // over.
    EXPECT_TRUE(event->IsActive());
    frame(15);
    EXPECT_FALSE(running.ConditionFulfilled());
}

TEST_F(ActionEventsTest, doesNotStartWhenThePlayerHasLeftMeanwhile) {
    const auto chosen = offer();
    // With a farm in the second town, a new event can be offered there as soon as the first one is
    // dropped.
    build(*town("Town2").GetProducerDataOfLocation(ProducerType::Farm));
    for (TownData* place : {static_cast<TownData*>(nullptr), &town("Town2")}) {
        goTo(&town());
        openPopup().startEvent();
        goTo(place);
        run(2);
        EXPECT_TRUE(events().HasEvent());
        // Without an open town the chosen event remains. In the second town another has taken its
        // place, and the waiting routine must not start that one.
        EXPECT_EQ(events().Event() == chosen, !place);
        EXPECT_EQ(played(), 0);
    }
}

TEST_F(ActionEventsTest, tappingForItsTimeIsWorthSomeMinutesOfTheTownsIncome) {
    // Taps add no levels of their own, so the earnings measured below come without that addition.
    config.taps.maxOutputLevelAddition = config.taps.maxWorkerLevelAddition = "0";
    ProducerData& farm = offer()->Target;
    farm.WorkerLevel = 30;
    for (const int level : {20, 50, 80}) {
        farm.OutputLevel = level;
        // In the first round the offer is already there; later rounds wait for the next one.
        secondsUntilOffer();
        events().StartEvent();
        double earned = 0;
        // 59 steps of 0.25 seconds make 14.75, which stays just inside the 15 seconds of the
        // event.
        for (int quarter = 0; quarter < 59; ++quarter) {
            tap(ProducerType::Farm);
            frame(0.25);
            // Labour per second divided by the labour of a tick gives ticks per second. Times the
            // money of a tick and 0.25 seconds, this is the income of one step.
            earned += 0.25 * farm.TempMoneyPerTick() * farm.TotalLabourPerSecond() / farm.LabourNeededPerTick;
        }
        // Earnings of 2400 in a town that makes 10 per second are worth 240 seconds, or 4 minutes.
        const double minutes = earned / town().MoneyProductionPerSecond / 60;
        EXPECT_GT(minutes, 2) << level;
        EXPECT_LT(minutes, 6) << level;
        frame(1);
        // Once the event is over, current() gives an empty bonus, although the service still
        // stores the last one.
        EXPECT_EQ(events().current().BestProducerMoneyBonus, 0);
    }
}

TEST_F(ActionEventsTest, eachDiamondMakesTheNextOneRarer) {
    const auto event = offer();
    // The view model turns taps into diamonds, so without it the event would gain none.
    add<ActionEventViewModel>("ActionEventViewModel {}");
    frame(0.01);
    const double before = diamonds();
    events().StartEvent();
    EXPECT_FLOAT_EQ(event->CurrentDiamondChance(), 0.03);
    // No frame passes between the taps, so the event cannot run out. With n diamonds found, the
    // next takes about 1 / (0.03 * 0.97^n) taps, and the waits for 43 diamonds add up to about
    // 2900.
    for (int i = 0; i < 3000; ++i)
        tap(ProducerType::Farm);
    // At a steady chance there would be about 90.
    EXPECT_NEAR(event->DiamondsGained(), 43, 12);
    // Each diamond leaves 97% of the chance: after 43 of them it is about 0.0081.
    EXPECT_FLOAT_EQ(event->CurrentDiamondChance(), 0.03 * std::pow(0.97, event->DiamondsGained()));
    EXPECT_EQ(diamonds(), before + event->DiamondsGained());
}

TEST_F(ActionEventsTest, onlyTapsOnItsProducerCountAndOnlyWhileItRuns) {
    // A chance above 1 makes each counted tap drop a diamond, so the number of diamonds tells how
    // many taps counted.
    config.events.diamondChance = 2;
    const auto event = offer();
    build(producer(ProducerType::Mill));
    HandAnimations animations;
    const auto& shown = add<ActionEventViewModel>("ActionEventOverlay {}");
    frame(0.01);
    // This tap comes before the start and must bring nothing.
    tap(ProducerType::Farm);
    const double before = diamonds();
    events().StartEvent();
    tap(ProducerType::Mill), tap(ProducerType::Farm);
    frame(0.01);
    // The tick is fired by hand, so the gain can be compared with the money of exactly one tick.
    event->Target.OnTickFinished();
    EXPECT_GT(event->MoneyGained(), 0);
    EXPECT_EQ(event->MoneyGained(), event->Target.TempMoneyPerTick());
    EXPECT_EQ(shown.property("diamonds"), "1");

    for (const auto& [selection, showsGains] : {std::pair{ProducerType::Farm, true}, {ProducerType::Mill, false}}) {
        select(selection);
        EXPECT_EQ(shown.property("showsGains"), showsGains);
        animations.pass(1);
        const auto gains = testing::HasSubstr("[money] +43 [glory] +21 [diamond] +1");
        EXPECT_THAT(figuresInSight(stage.root()), testing::Conditional(showsGains, gains, testing::Not(gains)));
    }
    // The event has expired but is still marked active, as the handler has had no frame to end it.
    // The tap must be refused by the time check alone.
    clock.now += 60; // a pause, after which input comes first
    tap(ProducerType::Farm);
    EXPECT_EQ(diamonds(), before + 1);
    frame(0.01);
    EXPECT_EQ(shown.property("running"), false);
}

TEST_F(ActionEventsTest, buildingsThrowParticlesOnlyWhileItRuns) {
    offer();
    auto& particles = add<ActionEventParticles>("ActionEventParticles { count: 5; turnsPerSecond: 1; lifetime: 9 }");
    // The same emitter runs before the start, where it must stay empty.
    run(1.5);
    EXPECT_EQ(particles.particleCount(), 0);
    events().StartEvent();
    run(2);
    // Five particles a turn at one turn per second make 10 in 2 seconds, and with a lifetime of 9
    // none has vanished yet.
    EXPECT_EQ(particles.particleCount(), 10);
}

}
}
