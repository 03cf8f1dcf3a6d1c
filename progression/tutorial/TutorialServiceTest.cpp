#include "app/testing/TestTownView.h"
#include "core/conditions/Condition.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/Describe.h"
#include "engine/data/EnumNames.h"
#include "engine/input/PressArea.h"
#include "engine/testing/HandAnimations.h"
#include "engine/testing/SilentFaults.h"
#include "progression/tutorial/TutorialFingerViewModel.h"
#include "progression/tutorial/TutorialScripts.h"
#include "progression/tutorial/TutorialViewModel.h"
#include "ui/notifications/NotificationsData.h"
#include "world/camera/CameraInstaller.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

/// A condition that the test sets.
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
    /// Gives this reward when the step gets its first view.
    void give(const char* step, const QByteArray& reward) {
        steps.Templates[step].Components.set(
            "Present", Json::parse(R"([{"At": "FirstInvoke", "Do": "GiveReward", )" + reward + "}]"));
    }
    TutorialsData& records() { return *kingdom.Data().TutorialsData; }
    TutorialService::Tutorial record(const QString& id) {
        return *std::ranges::find(records().TutorialDatas, id, [](const auto& step) { return step->TemplateID; });
    }
    /// The steps from the bottom of the stack to its top, the active one in capitals.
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
    give("A", R"("_type": "Diamonds", "_amount": 100)");
    give("B", R"("_type": "PremiumTime", "_amount": 86400, "_playAnimation": true)");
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
    give("A", R"("_type": "Diamonds", "_amount": 100)");
    config.tutorialsConfig.tutorialRewards["B"].rewards.set(RewardType::Diamonds, 5);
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
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 100) << "its present is given once, and that for B with C";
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

TEST_F(TutorialServiceTest, aScriptActsAtItsTimesAndIsFinishedOnceWhenTheGameIsPutAway) {
    static std::string done;
    struct Note : TutorialAction {
        QString text;
        bool show = false;
        DESCRIBE(text, show)
        bool isShow() const override { return show; }
        void act() const override { done += text.toStdString(); }
    };
    done.clear();
    steps.Templates["C"].Components.set("Script", Json::parse(R"([
        {"At": "Closing", "Do": "Note", "text": "a"},
        {"At": "Closing", "After": 0.5, "Do": "Note", "text": "b", "show": true},
        {"At": "Closing", "After": 1.5, "Do": "Note", "text": "c"},
        {"At": "Closing", "After": 1.5, "Do": "Note", "text": "only to be looked at", "show": true},
        {"At": "Closing", "After": 2, "Do": "Note", "text": "d"}
    ])"));
    begin();
    get<TutorialActionKinds>().add<Note>();
    raise("C?");
    EXPECT_EQ(done, "");
    view()->closePopup();
    EXPECT_EQ(done, "a");
    run(1.3);
    EXPECT_EQ(done, "ab");
    EXPECT_FALSE(view());
    lifecycle.setPaused(true);
    EXPECT_EQ(done, "abcd");
    lifecycle.quit();
    run(3);
    EXPECT_EQ(done, "abcd");
}

/// A popup with the script of a shipped lesson.
struct ShippedScriptTest : TutorialServiceTest {
    void show(const char* lesson) {
        useShippedContent();
        TutorialTemplate step;
        step.InvokeCondition = "C?";
        step.Components = steps.Templates.at(lesson).Components;
        steps.Templates = {{"C", step}};
        open("GrasSettingTown1");
        get<TutorialService>().InitTutorials();
        raise("C?");
    }
    TownData& firstTown() { return town("GrasSettingTown1"); }
    double money() { return firstTown().GetCurrency(SoftCurrency::Money); }
};

TEST_F(ShippedScriptTest, theWelcomeMoneyArrivesOnceAfterItsFlight) {
    show("Welcome");
    const double before = money();
    view()->closePopup();
    run(1.2);
    EXPECT_EQ(money(), before);
    run(0.2);
    EXPECT_EQ(money(), before + 50);
    lifecycle.setPaused(true);
    EXPECT_EQ(money(), before + 50);
}

TEST_F(ShippedScriptTest, theMillCanAlwaysBePaid) {
    show("BuildMillPopup");
    const ProducerData& mill = *firstTown().GetProducerDataOfLocation(ProducerType::MillTutorial);
    const double price = configService.ProducerMoneyCost(mill, 0);
    firstTown().SetCurrency(SoftCurrency::Money, price / 5);
    view()->closePopup();
    // The player leaves before the coins have arrived.
    lifecycle.setPaused(true);
    EXPECT_EQ(money(), price);
}

TEST_F(ShippedScriptTest, theSecondTownSendsOneMaterialForEachOfItsLevels) {
    show("SecondTownSendsMaterialPopup");
    town("GrasSettingTown2").Level = 5;
    const double before = kingdom.Data().TownBuildCurrencyAmount;
    view()->closePopup();
    run(2);
    EXPECT_EQ(kingdom.Data().TownBuildCurrencyAmount, before + 5);
}

TEST_F(ShippedScriptTest, theFirstWorkersComeWhenTheirPopupIsFirstShown) {
    show("SetWorkerPopup");
    const double before = money(), diamonds = kingdom.Data().HardCurrencyStock;
    const double workers = firstTown().GetCurrency(SoftCurrency::Worker);
    run(1.4);
    view()->closePopup();
    run(2);
    EXPECT_EQ(firstTown().GetCurrency(SoftCurrency::Worker), workers + 3);
    EXPECT_EQ(money(), before + 300);
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, diamonds + 2);
}

TEST_F(TutorialServiceTest, onlyOneTownCanBeTapped) {
    steps.Templates["C"].Components.set("ExclusiveTutorialProducerSelect", Json::parse(R"({"_townID": "Town1"})"));
    begin();
    raise("C?");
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

TEST_F(TutorialServiceTest, aTextClosesAfterThreeSecondsForWhoNeverStopsTapping) {
    HandAnimations animations;
    begin();
    for (const char* step : {"A?", "B?"}) {
        raise(step);
        auto& area = *findBelow<PressArea>(view()->object());
        double seconds = 0;
        for (; !shown().empty() && seconds < 10; seconds += 0.25) {
            emit area.clicked({});
            emit area.tapped({});
            animations.pass(0.25);
        }
        EXPECT_GT(seconds, 2.9) << step;
        EXPECT_LT(seconds, 4) << step;
        run(1.2);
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

TEST(ShippedLessonsTest, EveryPartAndActionIsKnown) {
    const SilentFaults faults;
    TestTownView game;
    game.useShippedContent();
    game.gates = ConditionTemplates::read();
    game.open("GrasSettingTown1");
    game.get<TutorialService>().InitTutorials();
    for (const auto& step : std::vector(game.kingdom.Data().TutorialsData->TutorialDatas))
        game.get<TutorialService>().ShowTutorial(step);
    game.run(0.1);
    game.lifecycle.setPaused(true);
    EXPECT_EQ(faults.unexpected().join('\n').toStdString(), "");
}

}
}
