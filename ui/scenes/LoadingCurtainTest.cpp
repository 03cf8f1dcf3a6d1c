#include "app/testing/TestWindow.h"
#include "engine/scene/SceneTree.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/scenes/LoadingScreenViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct LoadingCurtainTest : testing::TestWithParam<WindowCase> {
    void begin() {
        loading.ChangingScene = true;
        loading.SceneLoadingOperations.resize(2);
        game.frame(0.02);
    }
    void load(double first) {
        loading.HandledLoadingOperations = {std::make_shared<SceneChange>(SceneChange{.progress = first})};
        game.frame(0.02);
    }
    /// The percentage that the bar names, if as much of it is filled.
    QString shown() {
        const QQuickItem* bar = nullptr;
        forEachBelow(*screen.parent(), [&](QObject& each) {
            if (each.property("share").isValid()) bar = qobject_cast<QQuickItem*>(&each);
        });
        const double filled = bar->childItems().first()->width() / bar->width();
        EXPECT_NEAR(filled, bar->property("value").toDouble(), 0.01);
        return bar->property("text").toString();
    }
    void end() {
        loading.HandledLoadingOperations.clear();
        loading.ChangingScene = false;
        game.frame(0.02);
    }

    QObject& hang() {
        auto* canvas = new QQmlComponent(&game.stage, &game.stage);
        canvas->setData("import Fernhallow\nInterfaceCanvas { LoadingCurtain {} }", QUrl());
        container.instance(loading);
        return game.stage.make(canvas, container, {});
    }

    TestWorld game{{}, GetParam().language};
    LoadingSceneData loading;
    Container container{&game.services};
    LoadingScreenViewModel& screen = *findBelow<LoadingScreenViewModel>(&hang());
};

TEST_P(LoadingCurtainTest, isDownWhileScenesChangeAndItsBarOnlyGrows) {
    TestWindow window(game, GetParam().size);
    const auto isDown = [&] { return screen.parent()->property("down").toBool(); };
    EXPECT_FALSE(isDown());
    for (int trip = 0; trip < 2; ++trip) {
        begin();
        EXPECT_TRUE(isDown());
        EXPECT_EQ(shown(), "0%");
        load(0.5);
        EXPECT_EQ(shown(), "25%");
        load(1);
        EXPECT_EQ(shown(), "50%");
        if (trip == 0) window.expectGood(QStringLiteral("travel-%1").arg(GetParam().name));
        end();
        EXPECT_FALSE(isDown());
    }
}

INSTANTIATE_TEST_SUITE_P(Windows, LoadingCurtainTest, testing::ValuesIn(everyWindow), WindowCase::nameOf);

}
}
