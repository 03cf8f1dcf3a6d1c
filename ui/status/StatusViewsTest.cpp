#include "app/testing/TestWindow.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

int buttonsIn(const QQuickItem& item) {
    if (!item.isVisible()) return 0;
    int buttons = item.metaObject()->indexOfSignal("clicked()") >= 0;
    for (const QQuickItem* child : item.childItems())
        buttons += buttonsIn(*child);
    return buttons;
}

struct StatusViewsTest : testing::TestWithParam<WindowCase> {};

TEST_P(StatusViewsTest, showWhatIsTheMatter) {
    const struct {
        const char* look;
        int buttons;
        QVariantMap properties = {{"shown", false}};
    } cases[] = {
        {"LoadingConfigView", 0, {{"shown", false}, {"versionText", "GV 1.0.0 / CV 1.0.0"}}},
        {"NoConnectionView", 0},
        {"NoConnectionView", 1, {{"shown", false}, {"offersOwnKingdom", true}}},
        {"MaintenanceView", 0, {{"shown", false}, {"playing", true}}},
        {"SyncTimeView", 0},
        {"TryAgainView", 1},
        {"PlayedElsewhereLook", 1},
        {"ServerAwayView",
         1,
         {{"shown", false}, {"server", "https://fernhallow.example.org"}, {"trouble", "unusable"}}},
        {"PleaseUpgradeView", 1},
        {"WrongCredentialsView", 2},
    };
    TestWorld game({}, GetParam().language);
    TestWindow window(game, GetParam().size);
    auto* canvas = new QQmlComponent(&game.stage, &game.stage);
    canvas->setData("import Fernhallow\nInterfaceCanvas {}", QUrl());
    QObject& place = game.stage.make(canvas, game.services, {});
    for (const auto& [look, buttons, properties] : cases) {
        const QString name = QStringLiteral("%1-%2").arg(look, GetParam().name);
        QObject& screen = game.stage.make(QStringLiteral("%1.qml").arg(look), game.services, {&place, properties});
        screen.setProperty("shown", true);
        window.expectGood("status-" + name);
        EXPECT_EQ(buttonsIn(game.stage.root()), buttons) << name.toStdString();
        game.frames.destroy(&screen);
        game.frame(0.02);
    }
}

INSTANTIATE_TEST_SUITE_P(Windows, StatusViewsTest, testing::ValuesIn(everyWindow), WindowCase::nameOf);

}
}
