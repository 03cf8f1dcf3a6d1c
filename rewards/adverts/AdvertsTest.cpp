#include "app/testing/TestTownView.h"
#include "core/configuration/ApplicationSettings.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/HandAnimations.h"
#include "production/currencies/DiamondCostsButton.h"
#include "production/model/ProductionBonusService.h"
#include "rewards/adverts/AdButton.h"
#include "rewards/adverts/AdTimingService.h"
#include "rewards/adverts/TrialAdNetwork.h"
#include "rewards/adverts/VideoAdBonus.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "ui/notifications/GameNotification.h"

#include <gtest/gtest.h>

namespace Quillmere {

namespace {

struct AdvertsTest : testing::Test, TestTownView {
    template<class T>
    T* shown() {
        T* found = nullptr;
        forEachBelow(stage.root(), [&](QObject& object) {
            if (auto* each = dynamic_cast<T*>(&object); each && !isDoomed(each)) found = each;
        });
        return found;
    }

    /// The buttons of a popup are active only once it has faded in.
    void run(double seconds, double step = 0.05) {
        for (double passed = 0; passed < seconds - step / 2; passed += step) {
            animations.pass(step);
            frame(step);
        }
    }

    AdButton& openPopup() {
        get<PopupHandler>().RequestDisplayPopup(get<PopupCreationService>().CreateVideoAdBonusPopup());
        run(0.5);
        return *shown<AdButton>();
    }

    UserData& user() { return kingdom.Data().UserData; }
    int uses() { return user().ProductionBonus.Uses; }

    CapturedLog log;
    HandAnimations animations;
};

TEST_F(AdvertsTest, theFirstAdvertAsksForConsentAndItsEndGrants) {
    open();
    AdButton& button = openPopup();
    button.watch();
    auto* alert = shown<VideoAdAlertPopup>();
    button.watch();
    ASSERT_TRUE(alert);
    EXPECT_EQ(shown<VideoAdAlertPopup>(), alert);
    EXPECT_FALSE(shown<TrialAdvert>());

    alert->TriggerOnApply();
    run(4);
    EXPECT_TRUE(user().VideoAdsPermited);
    EXPECT_EQ(uses(), 0);
    run(1.2);
    EXPECT_EQ(uses(), 1);
    EXPECT_EQ(shown<VideoAdBonusPopup>()->property("received"), true);
}

TEST_F(AdvertsTest, theQuestionForConsentGoesWithThePopupThatAsked) {
    open();
    openPopup().watch();
    ASSERT_TRUE(shown<VideoAdAlertPopup>());
    EXPECT_EQ(&shown<VideoAdAlertPopup>()->container(), &services);
    shown<VideoAdBonusPopup>()->Destruct();
    run(2);
    EXPECT_FALSE(shown<VideoAdAlertPopup>());
    EXPECT_FALSE(user().VideoAdsPermited);
}

TEST_F(AdvertsTest, aSkippedAdvertCountsEvenWithoutItsButtonAndAFailedOneDoesNot) {
    open();
    user().VideoAdsPermited = true;
    AdButton& button = openPopup();
    button.watch();
    run(0.1);
    EXPECT_EQ(button.property("available"), false) << "no second advert is ready while one plays";
    get<TrialAdNetwork>().end(AdNetwork::Result::Failed);
    EXPECT_EQ(uses(), 0);
    EXPECT_EQ(user().VideoAdData.AdsWatchedFromPool, 0);

    button.watch();
    shown<VideoAdBonusPopup>()->Destruct();
    run(0.1);
    shown<TrialAdvert>()->close();
    EXPECT_EQ(uses(), 1);
    EXPECT_EQ(user().VideoAdData.AdsWatchedFromPool, 1);
}

TEST_F(AdvertsTest, withoutAdvertsTheBonusCostsDiamondsUnlessPremiumLasts) {
    get<ApplicationSettings>().UseAds = false;
    open();
    kingdom.Data().HardCurrencyStock = 25;
    get<PremiumTimeService>().GrantBonus(2);
    AdButton& button = openPopup();
    EXPECT_EQ(button.property("way").toInt(), AdButton::Premium);
    button.GetBonusWithoutAd();
    run(2);
    EXPECT_EQ(button.property("way").toInt(), AdButton::Diamonds);
    shown<DiamondCostsButton>()->buy();
    EXPECT_EQ(uses(), 2);
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 15);
}

TEST_F(AdvertsTest, withoutAUseLeftNothingIsOfferedOrSaidToBeReceived) {
    open();
    while (get<ProductionBonusService>().GrantBonus()) {
    }
    AdButton& button = openPopup();
    EXPECT_EQ(button.object()->property("enabled"), false);
    button.GetBonusWithoutAd();
    EXPECT_EQ(shown<VideoAdBonusPopup>()->property("received"), false);
}

TEST_F(AdvertsTest, theLongerOfTheTwoLimitsCounts) {
    config.ads.useSecondsBetweenAds = config.ads.usePoolSize = true;
    time.SetServerTime(DateTime(QDate(2030, 12, 31).startOfDay().addSecs(12 * 3600)));
    open();
    auto& timing = get<AdTimingService>();
    EXPECT_FALSE(timing.CheckAdOnCooldown());
    timing.AdWatched();
    pass(100);
    EXPECT_FLOAT_EQ(timing.GetCountDownTime(), 200);
    timing.AdWatched();
    timing.AdWatched();
    EXPECT_FLOAT_EQ(timing.GetCountDownTime(), 12 * 3600 - 100);
    pass(12 * 3600);
    EXPECT_FALSE(timing.CheckAdOnCooldown());
}

TEST_F(AdvertsTest, theNotificationStaysForTheLastMinuteOfTheBonus) {
    openGate(UnlockConditionType::VideoAdProductionBonusNotification);
    config.production.bonusTime = 80;
    open();
    add<QObject>("NotificationEdge {}");
    run(0.2);
    const auto place = [this] { return shown<GameNotification>()->property("place").toInt(); };
    ASSERT_TRUE(shown<GameNotification>());
    get<ProductionBonusService>().GrantBonus();
    run(15, 0.25);
    EXPECT_EQ(place(), GameNotification::Hidden);
    run(35, 0.25);
    EXPECT_EQ(place(), GameNotification::Shown);
    run(31, 0.25);
    EXPECT_EQ(place(), GameNotification::Hidden);
}

TEST_F(AdvertsTest, withoutAdvertsLessonsTakeTheirOtherConditions) {
    get<ApplicationSettings>().UseAds = false;
    TutorialTemplate& step = templates.tutorials.Templates["Bonus"];
    step.InvokeCondition = "begin";
    step.SolveCondition = "watched";
    step.SolveConditionWithoutAds = "paid";
    const TutorialTemplate& chosen = get<TutorialTemplateRepository>().GetTemplateWithID("Bonus");
    EXPECT_EQ(chosen.InvokeCondition + ' ' + chosen.SolveCondition, "begin paid");
}

}

}
