#include "core/blocking/BlockableService.h"
#include "core/kinds/BossTownType.h"
#include "engine/scene/Stage.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/Picture.h"
#include "engine/window/GameWindow.h"
#include "ui/back/BackActionService.h"
#include "ui/popups/AdvisorPopupViewModel.h"
#include "ui/popups/ApplicationService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/popups/TranslatedListPopupViewModel.h"
#include "ui/texts/Localizer.h"

#include <QGuiApplication>
#include <QMetaEnum>
#include <QTimer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// A game that can open popups.
struct PopupGame {
    explicit PopupGame(QLocale::Language language = QLocale::English) : localizer(language) {
        container.instance(stage);
        container.instance(frames.routines());
        container.instance(localizer);
        container.value(BlockableService::Settings());
        container.value(BackActionService::Settings{{Qt::Key_Escape}});
        container.single<BlockableService>();
        container.single<BackActionService>();
        container.single<AsyncProcessor>();
        container.single<PopupHandler>();
        container.single<PopupCreationService>();
        container.single<ApplicationService>();
    }

    SystemClock clock;
    Frames frames{clock};
    Localizer localizer;
    Container container;
    Stage stage{frames};
};

struct PopupsTest : testing::Test, PopupGame, Listener {
    /// Makes a popup whose events are recorded under its name.
    PopupViewModel& make(const QString& name) {
        PopupViewModel& popup = creation.CreateBuildTownsFirstPopup({name});
        popup.OnShow.add(*this, [=, this] { story << name + " shows"; });
        popup.OnClose.add(*this, [=, this] { story << name + " closes"; });
        popup.OnDestruct.add(*this, [=, this] { story << name + " is gone"; });
        return popup;
    }
    /// Runs some frames of 0.1 seconds, and returns the recorded events.
    QString run(int times = 1) {
        while (times--)
            frames.run(0.1);
        return std::exchange(story, {}).join(", ");
    }
    void pressBack() { container.get<BackActionService>().CheckBackActionOnKeyUp(Qt::Key_Escape); }

    PopupCreationService& creation = container.get<PopupCreationService>();
    PopupHandler& handler = container.get<PopupHandler>();
    QStringList story;
};

TEST_F(PopupsTest, areShownOneAfterTheOther) {
    PopupViewModel &first = make("first"), &second = make("second");
    handler.RequestDisplayPopup(first);
    handler.RequestDisplayPopup(second);
    EXPECT_EQ(run(), "first shows");
    EXPECT_EQ(run(10), "");
    EXPECT_TRUE(first.property("shown").toBool());
    EXPECT_FALSE(second.isActive());
    first.close();
    first.close();
    EXPECT_EQ(run(), "first closes, second shows");
    EXPECT_FALSE(first.property("shown").toBool());
    EXPECT_EQ(run(10), "first is gone") << "also when its look doesn't say so";
}

TEST_F(PopupsTest, tellOnceThatTheyHaveAppeared) {
    const auto show = [this](const QString& name) -> PopupViewModel& {
        PopupViewModel& popup = creation.CreateKingdomViewLockedPopup();
        popup.OnInAnimationFinished.add(*this, [=, this] { story << name; });
        popup.StartInAnimation();
        return popup;
    };
    PopupViewModel &prompt = show("prompt"), &closed = show("closed");
    show("silent");
    EXPECT_EQ(run(3), "");
    prompt.finishInAnimation();
    closed.close();
    closed.finishInAnimation();
    EXPECT_EQ(run(), "prompt");
    EXPECT_EQ(run(10), "silent");
}

TEST_F(PopupsTest, overAScreenDoNotWaitForThoseBeneathIt) {
    PopupViewModel &open = make("open"), &waiting = make("waiting"), &above = make("above");
    handler.RequestDisplayPopup(open);
    handler.RequestDisplayPopup(waiting);
    run();
    handler.Cover();
    handler.RequestDisplayPopup(above);
    EXPECT_EQ(run(), "above shows");
    above.close();
    open.close();
    EXPECT_EQ(run(), "above closes, open closes") << "nothing opens beneath the screen";
    handler.Uncover();
    EXPECT_EQ(run(), "waiting shows");
}

TEST_F(PopupsTest, openOnlyOnceAfterADoubleTap) {
    for (const bool overOthers : {false, true}) {
        for (int tap = 0; tap < 2; ++tap) {
            PopupViewModel& popup = make("levels");
            popup.setProperty("overOthers", overOthers);
            handler.RequestDisplayPopup(popup);
        }
        EXPECT_EQ(run(20).count("shows"), 1);
        pressBack();
        EXPECT_EQ(run(20).count("shows"), 0);
    }
}

TEST_F(PopupsTest, thatComeOverOthersNeitherWaitNorHoldThemUp) {
    PopupViewModel &open = make("open"), &above = make("above");
    above.setProperty("overOthers", true);
    handler.RequestDisplayPopup(open);
    run();
    handler.RequestDisplayPopup(above);
    EXPECT_EQ(run(), "above shows");
    open.close();
    handler.RequestDisplayPopup(make("next"));
    EXPECT_EQ(run(), "open closes, next shows");
}

TEST_F(PopupsTest, closeByTheBackKeyInTurn) {
    handler.RequestDisplayPopup(make("first"));
    handler.RequestDisplayPopup(make("second"));
    run();
    pressBack();
    EXPECT_EQ(run(), "first closes, second shows");
    pressBack();
    EXPECT_EQ(run(20), "second closes, first is gone, second is gone");
    pressBack();
}

TEST_F(PopupsTest, areRemovedBeforeTheyAreShown) {
    PopupViewModel &first = make("first"), &second = make("second"), &third = make("third");
    handler.RequestDisplayPopup(first);
    handler.RequestDisplayPopup(second);
    handler.RequestDisplayPopup(third);
    handler.RemovePopup(&first);
    handler.RemovePopup(&third);
    handler.RemovePopup(nullptr);
    EXPECT_EQ(run(20), "first closes, third closes, second shows, first is gone, third is gone");
    CapturedLog log;
    pressBack();
    pressBack();
    EXPECT_EQ(run(20), "second closes, second is gone");
    EXPECT_THAT(log.lines, testing::IsEmpty()) << "none left its back action behind";
}

TEST_F(PopupsTest, thatWereDestroyedHoldNobodyUp) {
    PopupViewModel& first = make("first");
    handler.RequestDisplayPopup(first);
    run();
    frames.destroy(first.object());
    run();
    pressBack();
    handler.RequestDisplayPopup(make("second"));
    EXPECT_EQ(run(), "second shows");
}

TEST_F(PopupsTest, goingBackFromEverywhereAsksBeforeItEndsTheGame) {
    container.get<ApplicationService>();
    const auto question = [&] { return findBelow<PopupViewModel>(&stage.root()); };
    pressBack();
    run(5);
    ASSERT_TRUE(question());
    question()->close();
    run(20);
    EXPECT_FALSE(question());

    const auto endsTheGame = [&] {
        QTimer giveUp;
        giveUp.callOnTimeout([] { QCoreApplication::exit(1); });
        giveUp.start(200);
        QTimer::singleShot(0, &stage, [&] { pressBack(); });
        return QCoreApplication::exec() == 0;
    };
    pressBack();
    run(2);
    EXPECT_FALSE(endsTheGame()) << "nobody has read the question yet";
    run(10);
    question()->close();
    EXPECT_FALSE(endsTheGame()) << "the player has just chosen to stay";
    run(20);
    pressBack();
    run(10);
    EXPECT_TRUE(endsTheGame());
}

TEST_F(PopupsTest, haveTextsForEachReason) {
    const auto expectTexts = [&](const QMetaEnum& reasons) {
        for (int i = 1; i < reasons.keyCount(); ++i)
            for (const char* part : {".title", ".text"}) {
                const QString key = QString("popup.") + reasons.key(i) + part;
                EXPECT_NE(localizer.Localize(key), key);
            }
    };
    expectTexts(QMetaEnum::fromType<AdvisorPopupViewModel::ConstructionOption>());
    expectTexts(QMetaEnum::fromType<TranslatedListPopupViewModel::ConstructionOption>());
}

TEST_F(PopupsTest, everyBossTownHasItsAdvice) {
    try {
        creation.CreateNoManagerInBossTownPopup(BossTownType::Unset);
        FAIL();
    } catch (const std::invalid_argument& error) {
        EXPECT_STREQ(error.what(), "There is no case defined for BossTownType: Unset");
    }
    EXPECT_EQ(creation.CreateNoManagerInBossTownPopup(BossTownType::TropicsSettingBoss).property("advice").toString(),
              "NoManagerInTropicalSettingBossTown");
}

struct Case {
    const char* name;
    PopupViewModel& (*create)(PopupCreationService&);
};

const Case cases[] = {
    {"exit", [](PopupCreationService& popups) -> PopupViewModel& { return popups.CreateExitGamePopup(); }},
    {"advisor",
     [](PopupCreationService& popups) -> PopupViewModel& {
         return popups.CreateDistributeWorkersBeforeTimeWarpPopup();
     }},
    {"list",
     [](PopupCreationService& popups) -> PopupViewModel& {
         return popups.CreateBuildProducerFirstPopup({"producer.Farm", "producer.Mill"});
     }},
};

struct PopupPicturesTest : testing::TestWithParam<Case> {};

TEST_P(PopupPicturesTest, fitsEveryWindow) {
    const std::tuple<const char*, QSize, QLocale::Language> windows[] = {
        {"wide", {1280, 720}, QLocale::English},
        {"tall", {608, 1080}, QLocale::German},
        {"small", {514, 914}, QLocale::German},
    };
    for (const auto& [shape, size, language] : windows) {
        PopupGame game(language);
        GameWindow window(game.frames, game.stage.root());
        window.setColor("#b5d98c");
        window.resize(size);
        game.container.get<PopupHandler>().RequestDisplayPopup(
            GetParam().create(game.container.get<PopupCreationService>()));
        const Picture picture(window, 1);
        picture.save(QString(PICTURES "/popup-%1-%2.png").arg(GetParam().name, shape));
        EXPECT_EQ(picture.faults(), "");
    }
}

INSTANTIATE_TEST_SUITE_P(, PopupPicturesTest, testing::ValuesIn(cases),
                         [](const auto& info) { return std::string(info.param.name); });

}
}
