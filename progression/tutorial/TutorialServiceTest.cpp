#include "app/testing/TestTownView.h"
#include "core/conditions/Condition.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/Describe.h"
#include "engine/data/EnumNames.h"
#include "progression/tutorial/TutorialFingerViewModel.h"
#include "progression/tutorial/TutorialJobs.h"
#include "progression/tutorial/TutorialViewModel.h"
#include "ui/notifications/NotificationsData.h"
#include "world/camera/CameraInstaller.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

/// True or not as the test says.
struct Flag : Condition {
    QString name;
    DESCRIBE(name)

    void Activate() override { SetConditionFulfilled(raised()[name]); }
    void raise() { SetConditionFulfilled(raised()[name] = true); }
    static std::map<QString, bool>& raised() {
        static std::map<QString, bool> flags;
        return flags;
    }
};

/// Steps A, B and C, each with a flag that begins it ("A?") and, but for C, one that ends it ("A!").
struct TutorialServiceTest : testing::Test, TestTownView {
    TutorialServiceTest() {
        Flag::raised().clear();
        QByteArray flags = "{";
        for (const char* name : {"A?", "A!", "B?", "B!", "C?"})
            flags +=
                QString(R"(%1"%2": {"Kind": "Flag", "name": "%2"})").arg(flags.size() > 1 ? "," : "", name).toUtf8();
        gates.conditions = Json::parse(flags + "}");
        conditionKinds.add<Flag>();
        for (const char* id : {"A", "B", "C"}) {
            TutorialTemplate& step = steps.Templates[id];
            step.InvokeCondition = QString(id) + "?";
            if (id != std::string("C")) step.SolveCondition = QString(id) + "!";
        }
    }

    void begin() {
        open();
        get<TutorialService>().InitTutorials();
        run(0.1);
    }
    void raise(const char* flag) {
        dynamic_cast<Flag&>(get<ConditionsData>().at(flag)).raise();
        run(0.1);
    }
    TutorialsData& records() { return *kingdom.Data().TutorialsData; }
    TutorialService::Tutorial record(const QString& id) {
        return *std::ranges::find(records().TutorialDatas, id, [](const auto& step) { return step->TemplateID; });
    }
    /// From the bottom of the stack to its top; the active one in capitals.
    std::string shown() {
        std::string ids;
        for (const auto& step : records().QueuedTutorials())
            ids += step->Active ? step->TemplateID.toStdString() : step->TemplateID.toLower().toStdString();
        return ids;
    }
    TutorialViewModel* view() { return findBelow<TutorialViewModel>(&stage.root()); }

    TutorialTemplates& steps = templates.tutorials;
};

TEST_F(TutorialServiceTest, aStepCoversThoseBeforeItAndUncoversThemAtItsEnd) {
    begin();
    EXPECT_EQ(shown(), "");
    raise("A?");
    raise("B?");
    EXPECT_EQ(shown(), "aB");
    raise("B!");
    EXPECT_EQ(shown(), "A");
    raise("C?");
    raise("A!");
    EXPECT_EQ(shown(), "C") << "solved beneath another one";
    run(1.2);
    ASSERT_TRUE(view());
    view()->closePopup();
    view()->closePopup();
    EXPECT_EQ(shown(), "");
    run(1.2);
    EXPECT_FALSE(view());
}

TEST_F(TutorialServiceTest, aStepThatIsDoneBeforeItIsShownPassesUnseen) {
    begin();
    raise("A!");
    raise("A?");
    EXPECT_TRUE(record("A")->Solved);
    EXPECT_EQ(shown(), "");
}

TEST_F(TutorialServiceTest, goesOnAfterARestartWithoutAskingForWhatIsDone) {
    begin();
    raise("A?");
    raise("A!");
    raise("B?");
    const LocalData saved = save();

    TestKingdom later(saved);
    const auto& steps = later.kingdom.Data().TutorialsData->TutorialDatas;
    EXPECT_TRUE(steps[0]->Solved);
    EXPECT_FALSE(steps[1]->Solved);
    EXPECT_TRUE(steps[1]->InvokedBefore);
    EXPECT_EQ(later.kingdom.Data().TutorialsData->LastTutorialSolved, steps[0]);
}

TEST_F(TutorialServiceTest, forgetsStepsThatAreNoMore) {
    for (const char* id : {"gone", "B"})
        records().TutorialDatas.push_back(std::make_shared<TutorialData>(id));
    records().CurrentKeyTutorial = records().LastTutorialSolved = record("gone");
    begin();
    std::vector<QString> ids;
    for (const auto& step : records().TutorialDatas)
        ids.push_back(step->TemplateID);
    EXPECT_THAT(ids, ElementsAre("B", "A", "C"));
    EXPECT_FALSE(records().CurrentKeyTutorial.get());
    EXPECT_FALSE(records().LastTutorialSolved);
}

TEST_F(TutorialServiceTest, doesNotTeachWhoPlayedBeforeThereWasATutorial) {
    for (const char* flag : {"A?", "A!", "B?", "B!", "C?"})
        Flag::raised()[flag] = true;
    begin();
    EXPECT_TRUE(record("B")->Solved);
    EXPECT_EQ(shown(), "C");
}

TEST_F(TutorialServiceTest, paysForAStepWhenTheNextOneIsShownForTheFirstTime) {
    config.tutorialsConfig.tutorialRewards["A"].rewards.set(RewardType::Diamonds, 5);
    begin();
    const double before = kingdom.Data().HardCurrencyStock;
    const auto earned = [&] { return kingdom.Data().HardCurrencyStock - before; };
    raise("A?");
    raise("A!");
    EXPECT_EQ(earned(), 0);
    raise("B?");
    EXPECT_EQ(earned(), 5);
    ASSERT_TRUE(records().LastTutorialReward.get());
}

TEST_F(TutorialServiceTest, whoIsAheadOfALessonGetsItsPresentOnce) {
    steps.Templates["A"].KeyTutorial = true;
    steps.Templates["A"].Components.set("TutorialAddDiamonds", Json::parse(R"({"onInvoke": true})"));
    steps.Templates["B"].Components.set("TutorialAddPremiumOnStart", Json());
    begin();
    const double before = kingdom.Data().HardCurrencyStock;
    for (const char* flag : {"A!", "B!", "A?", "B?"})
        raise(flag);
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, before + 100);
    EXPECT_GT(kingdom.Data().UserData.PremiumTime.Expires, time.Now());

    get<TutorialService>().ShowTutorial(record("A"), {.CloseOnSolved = false});
    run(0.1);
    EXPECT_EQ(shown(), "A");
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, before + 100);
}

TEST_F(TutorialServiceTest, showsAnImportantStepAgainUntilItIsClosed) {
    steps.Templates["A"].KeyTutorial = true;
    steps.Templates["A"].Components.set("TutorialAddDiamonds", Json::parse(R"({"onInvoke": true})"));
    begin();
    EXPECT_THROW(get<TutorialService>().RequestKeyTutorialDisplay(), std::logic_error);
    raise("A?");
    get<TutorialService>().RequestKeyTutorialDisplay();
    EXPECT_EQ(shown(), "A") << "it is there already";
    raise("A!");
    raise("B?");
    raise("B!");
    run(1.2);
    get<TutorialService>().RequestKeyTutorialDisplay();
    run(0.1);
    EXPECT_EQ(shown(), "A");
    EXPECT_FALSE(view()->ApplyTutorialEffects());
    view()->closePopup();
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(records().LastTutorialSolved, record("B")) << "nothing new was learnt";
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 100) << "its present is given once";
}

TEST_F(TutorialServiceTest, theNextGoalIsNeverOneThatIsReachedAndEndsWithTheLastStep) {
    steps.Templates["A"].KeyTutorial = steps.Templates["B"].KeyTutorial = true;
    begin();
    raise("A?");
    raise("B!");
    raise("B?");
    EXPECT_EQ(records().CurrentKeyTutorial.get(), record("A"));
    EXPECT_TRUE(get<NotificationsData>().Find(NotificationType::Tutorial));
    get<TutorialService>().SolveTutorial(record("C"));
    EXPECT_FALSE(get<NotificationsData>().Find(NotificationType::Tutorial));
}

TEST_F(TutorialServiceTest, aViewTellsWhenItAppears) {
    struct Witness : TutorialPart {
        static QStringList& heard() {
            static QStringList events;
            return events;
        }
        void begin(TutorialViewModel& step) override {
            const auto hear = [&](Event<>& event, const char* name) { event.add(*this, [name] { heard() << name; }); };
            hear(step.OnDisplayStart, "start");
            hear(step.OnDisplay, "display");
            hear(step.OnFirstDisplay, "first");
            hear(step.OnHideStart, "hide");
        }
    };
    steps.Templates["A"].Components.set("Witness", Json());
    steps.Templates["B"].Components.set("Witness", Json());
    steps.Templates["B"].TimeTillDisplay = 2;
    begin();
    get<TutorialPartKinds>().add<Witness>();
    const auto heard = [] { return std::exchange(Witness::heard(), {}).join(' ').toStdString(); };
    raise("A?");
    EXPECT_EQ(heard(), "start display first");
    raise("B?");
    EXPECT_EQ(heard(), "hide start");
    run(2);
    EXPECT_EQ(heard(), "display");
    raise("B!");
    EXPECT_EQ(heard(), "hide start display");
}

/// A popup with one part, which works on the first town.
struct TutorialPartTest : TutorialServiceTest {
    void show(const char* part, const QByteArray& settings = "") {
        steps.Templates["C"].Components.set(
            part, Json::parse(R"({"_region": "GrasRegion", "_townID": "Town1")" + settings + "}"));
        begin();
        raise("C?");
    }
    double gained(SoftCurrency currency) {
        return town().GetCurrency(currency) - std::exchange(former[currency], town().GetCurrency(currency));
    }
    std::map<SoftCurrency, double> former;
};

TEST_F(TutorialPartTest, theWelcomeMoneyArrivesOnceAfterItsFlight) {
    show("WelcomeTutorialViewModel");
    gained(SoftCurrency::Money);
    view()->closePopup();
    run(1.2);
    EXPECT_EQ(gained(SoftCurrency::Money), 0);
    run(0.2);
    EXPECT_EQ(gained(SoftCurrency::Money), 50);
    lifecycle.setPaused(true);
    EXPECT_EQ(gained(SoftCurrency::Money), 0);
}

TEST_F(TutorialPartTest, theMillCanAlwaysBePaid) {
    show("BuildMillPopupTutorialViewModel", R"(, "_producerToBuildID": "Mill")");
    const double price = configService.ProducerMoneyCost(producer(ProducerType::Mill), 0);
    town().SetCurrency(SoftCurrency::Money, price / 5);
    view()->closePopup();
    // The player leaves before the coins have arrived.
    lifecycle.setPaused(true);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Money), price);
}

TEST_F(TutorialPartTest, theFirstWorkersComeWhenTheirPopupIsFirstShown) {
    show("SetWorkerTutorialViewModel");
    gained(SoftCurrency::Worker);
    run(1.4);
    EXPECT_EQ(gained(SoftCurrency::Worker), 3);
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 2);
    view()->closePopup();
    run(2);
    EXPECT_EQ(gained(SoftCurrency::Worker), 0);
}

TEST_F(TutorialPartTest, onlyOneTownCanBeTapped) {
    show("ExclusiveTutorialProducerSelect");
    auto& blocking = get<BlockableService>();
    EXPECT_FALSE(blocking.IsBlockableIDBlocked("TapTownTown1"));
    EXPECT_TRUE(blocking.IsBlockableIDBlocked("TapTownTown2"));
}

TEST_F(TutorialServiceTest, onlyWhatAStepAsksForCanBeUsed) {
    steps.Templates["A"].Components.set(
        "SelectProducerTutorialViewModel",
        Json::parse(R"({"_producerID": "Farm", "_townBlockablesToActivate": ["BuildProducerButton"],
                        "_unblockAllOnTutorialHide": true})"));
    begin();
    auto& blocking = get<BlockableService>();
    const auto usable = [&] {
        QStringList ids;
        for (const char* id : {"SelectProducer1", "SelectProducer2", "BuildProducerButton", "TapButton", "BackAction"})
            if (!blocking.IsBlockableIDBlocked(id)) ids << id;
        return ids.join(' ').toStdString();
    };
    raise("A?");
    EXPECT_EQ(usable(), "SelectProducer1 BuildProducerButton BackAction");
    kingdom.Data().LoadedScenesData->CurrentTown = &town();
    const auto choose = [&](ProducerType type) {
        select(type);
        get<MessagingService>().Broadcast(TownEvents::BuildingSelected, enumName(type));
    };
    choose(ProducerType::Mill);
    EXPECT_EQ(usable(), "SelectProducer1 BackAction") << "the button is for the farm alone";
    choose(ProducerType::Farm);
    EXPECT_EQ(usable(), "SelectProducer1 BuildProducerButton BackAction");
    raise("A!");
    EXPECT_EQ(usable(), "SelectProducer1 SelectProducer2 BuildProducerButton TapButton BackAction");
}

TEST_F(TutorialServiceTest, theFingerSaysWhenItPointsElsewhereForMissingCoins) {
    steps.Templates["A"].ViewArchetype = "TutorialFingerLook";
    steps.Templates["A"].Components.set(
        "SelectProducerTutorialViewModel",
        Json::parse(R"({"_producerID": "Mill", "_townBlockablesToActivate": ["BuildProducerButton"]})"));
    begin();
    kingdom.Data().LoadedScenesData->CurrentTown = &town();
    raise("A?");
    const auto* finger = findBelow<TutorialFingerViewModel>(&stage.root());
    ASSERT_TRUE(finger);
    for (const bool affordable : {false, true, false}) {
        producer(ProducerType::Mill).OutputLevelUpgradePossible = affordable;
        run(0.1);
        EXPECT_EQ(finger->property("saves").toBool(), !affordable);
    }
}

/// A save may be older than these lessons.
TEST(ShippedLessonsTest, NobodyIsTaughtWhatHeHasLongUsed) {
    for (const int level : {25, 56}) {
        TestTownView game;
        game.useShippedContent();
        game.gates = ConditionTemplates::read();
        game.open("GrasSettingTown1");
        game.get<TutorialService>().InitTutorials();
        game.town("GrasSettingTown1").Level = level;
        const auto& steps = game.kingdom.Data().TutorialsData->TutorialDatas;
        for (const char* lesson : {"UseTimeWarpFinger", "HireManagerFinger"}) {
            const auto step =
                *std::ranges::find(steps, QString(lesson), [](const auto& each) { return each->TemplateID; });
            game.get<TutorialService>().ShowTutorial(step);
            EXPECT_EQ(step->Solved, level == 56) << lesson << level;
        }
    }
}

struct TutorialJobsTest : testing::Test, TestServices {
    TutorialJobs jobs{frames.routines(), lifecycle};
    std::string done;
    std::function<void()> doing(char what) {
        return [this, what] { done += what; };
    }
};

TEST_F(TutorialJobsTest, whatIsUnderWayIsFinishedOnceWhenTheGameIsPutAway) {
    jobs.start({{0.5, doing('a'), true}, {0.75, doing('b')}, {0.75, doing('c')}});
    jobs.start({{2, doing('x'), true}, {0, doing('y')}});
    pass(0.1);
    pass(0.5);
    EXPECT_EQ(done, "a");
    pass(0.8);
    EXPECT_EQ(done, "ab");
    lifecycle.setPaused(true);
    EXPECT_EQ(done, "abcy");
    lifecycle.quit();
    pass(5);
    EXPECT_EQ(done, "abcy");
}

}
}
