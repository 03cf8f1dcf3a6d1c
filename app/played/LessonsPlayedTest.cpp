#include "app/testing/Pupil.h"
#include "core/time/TimeSyncService.h"
#include "engine/testing/UnreadableTexts.h"
#include "production/model/ProducerUpgradeService.h"
#include "rewards/dailybonus/DailyBonusCard.h"
#include "state/features/BossTownDataRepository.h"

namespace Quillmere {
namespace {

/// A player who does nothing but what the advisor and his hand show.
struct LessonsPlayedTest : testing::Test, Pupil {
    void passLessonsBefore(const QString& id) {
        for (const auto& step : std::vector(lessons().TutorialDatas)) {
            if (step->TemplateID == id) return;
            step->InvokedBefore = true;
            base().get<TutorialService>().SolveTutorial(step);
        }
    }
    void putFarmToWork() {
        town().SetCurrency(SoftCurrency::Money, 1000);
        town().SetCurrency(SoftCurrency::Worker, 10);
        ProducerData& farm = *town().GetProducerDataOfLocation(ProducerType::FarmTutorial);
        view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm, 3);
        view().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm, 1);
    }

    /// Resizes the window for each lesson.
    void look(const QString& id) {
        game->window().resize(++_number % 2 ? QSize(360, 640) : QSize(640, 360));
        // The lesson may be over before the pointer gets there.
        EXPECT_TRUE(waitForStill([&] { return lesson() == id ? shownPlace() : QPointF(); })) << qPrintable(id);
        keepPicture(qPrintable("lesson-" + id));
        EXPECT_EQ(unreadableTexts(screen()), "") << qPrintable(id);
    }
    void obey() {
        const QString wanted = lesson();
        std::optional<QPointF> place;
        ASSERT_TRUE(waitFor([&] { return lesson() != wanted || (place = shownPlace()); })) << qPrintable(wanted);
        if (!place) return;
        // If the hand points at the same place again, the lesson needs several fast taps.
        for (int taps = std::exchange(_place, *place) == *place ? 5 : 1; taps > 0; --taps)
            tap(*place, 0, 0);
        rest(60);
    }
    /// Follows a lesson to its end, or to the button of a popup that it leads to.
    void follow(const QString& id, const QString& button = {}) {
        ASSERT_TRUE(waitFor([&] { return lesson() == id; })) << qPrintable(id + " instead of " + lesson());
        look(id);
        const auto isThere = [&] { return lesson() != id || (!button.isEmpty() && offers(button)); };
        ASSERT_TRUE(waitFor([&] {
            const auto place = shownPlace();
            watch(250);
            if (place && !isThere() && place == shownPlace()) tap(*place, 0, 300);
            return isThere();
        })) << qPrintable(id);
        if (!button.isEmpty()) press(button);
    }

    int _number = 0;
    QPointF _place;
};

TEST_F(LessonsPlayedTest, theFirstLeadToFreePlayWhateverInterruptsThem) {
    QStringList interrupted{"Welcome", "SetWorkerPopup"};
    start();
    QString last;
    for (int taps = 0; !isOver("TownGrowsPopup"); ++taps) {
        const QString now = lesson();
        ASSERT_LT(taps, 500) << "no way out of " << qPrintable(now.isEmpty() ? last : now);
        const auto& currencies = view().get<SoftCurrencyService>();
        if (now.isEmpty()) {
            // The town can earn this money by itself now.
            currencies.AddCurrency(town(), SoftCurrency::Money, 300);
            rest(50);
            continue;
        }
        // A real player taps faster than this test, so the test adds the missing money.
        if (taps > 10 && town().GetProducerDataOfLocation(ProducerType::FarmTutorial)->TapFactor > 0)
            currencies.AddCurrency(town(), SoftCurrency::Money, 15);
        if (now != last) {
            look(now);
            last = now;
            taps = 0;
        }
        obey();
        if (HasFatalFailure()) return;
        if (isOver(now) && interrupted.removeOne(now)) {
            game.reset(); // while the flights of the presents are still running
            start();
        }
    }
    EXPECT_GE(levelOf(ProducerType::SawmillTutorial), 1);
    EXPECT_GE(town().GetProducerDataOfLocation(ProducerType::FarmTutorial)->WorkerLevel, 1);
}

TEST_F(LessonsPlayedTest, theLaterLeadToASecondTownATimeLeapAndAManager) {
    start();
    passLessonsBefore("BuildUpSecondTown");
    putFarmToWork();
    growTo(town(), 20);
    for (const char* id : {"BuildUpSecondTown", "OpenMapFinger", "FoundSecondTownFinger", "WaitForSecondTownPopup"})
        ASSERT_NO_FATAL_FAILURE(follow(id));
    kingdom().GetTownDataOfLocation("GrasSettingTown2")->TownBuildData->TimeTownBuildingIsFinished =
        TimeSyncService::Instance().Now();
    ASSERT_NO_FATAL_FAILURE(follow("FinishSecondTownFinger"));

    // The back key closes the daily card, not the lesson that has come beneath it.
    ASSERT_TRUE(waitFor([&] { return shown<DailyBonusCard>(); }));
    watch(1500);
    keepPicture("lesson-daily-card");
    goBack();
    ASSERT_NO_FATAL_FAILURE(follow("SecondTownStandsPopup"));

    press("home");
    kingdom().HardCurrencyStock = 0;
    ASSERT_NO_FATAL_FAILURE(follow("UseTimeWarpFinger", "Leap!"));
    press("Collect");
    ASSERT_NO_FATAL_FAILURE(follow("HireManagerFinger", "Hire for"));
    press("Build");
    ASSERT_NO_FATAL_FAILURE(follow("BuildThirdTownPopup"));
    EXPECT_TRUE(town().MultiBuildUnlocked);
    EXPECT_EQ(lessons().CurrentKeyTutorial.get()->TemplateID, "BuildThirdTownPopup");
}

TEST_F(LessonsPlayedTest, oneLeadsTheCameraToTheIslesWhenTheyOpen) {
    start();
    passLessonsBefore("OpenMapForIslesFinger");
    growTo(town(), 12);
    base().get<BossTownDataRepository>().Data().GetBossTownData(BossTownType::GrasSettingBoss).NextSettingUnlocked =
        true;
    press("map");
    ASSERT_NO_FATAL_FAILURE(follow("ShowIslesPopup"));
    ASSERT_NO_FATAL_FAILURE(follow("BuildFirstIslandPopup"));
    const auto& isle = base().get<ScreenPositionsRepository>().GetPosition("RegionTown_TropicalSettingTown1");
    EXPECT_TRUE(screen().boundingRect().adjusted(40, 40, -40, -40).contains(isle.ScreenPosition.toPointF()));
}

}
}
