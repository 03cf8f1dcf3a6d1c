#include "engine/scene/Stage.h"
#include "engine/testing/Picture.h"
#include "engine/window/GameWindow.h"
#include "ui/texts/Localizer.h"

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

/// Pictures of every status screen of the start, in portrait and landscape, for people to look at.
TEST(StatusLooksTest, showWhatIsTheMatter) {
    const struct {
        const char* look;
        int buttons;
        QVariantMap properties = {{"shown", false}};
    } cases[] = {
        {"LoadingConfigLook", 0, {{"shown", false}, {"versionText", "GV 1.0.0 / CV 1.0.0"}}},
        {"NoConnectionLook", 0},
        {"NoConnectionLook", 1, {{"shown", false}, {"offersOwnKingdom", true}}},
        {"MaintenanceLook", 0, {{"shown", false}, {"playing", true}}},
        {"SyncTimeView", 0},
        {"TryAgainLook", 1},
        {"PlayedElsewhereLook", 1},
        {"ServerAwayLook",
         1,
         {{"shown", false}, {"server", "https://fernhallow.example.org"}, {"trouble", "unusable"}}},
        {"PleaseUpgradeLook", 1},
        {"WrongCredentialsLook", 2},
    };
    for (const auto& [look, buttons, properties] : cases) {
        for (const auto& [language, size, name] :
             {std::tuple(QLocale::English, QSize(1280, 720), "wide"), {QLocale::German, QSize(608, 1080), "tall"}}) {
            SystemClock clock;
            Frames frames(clock);
            Stage stage(frames);
            GameWindow window(frames, stage.root());
            window.resize(size);
            Localizer localizer{QLocale(language)};
            Container container;
            container.instance(localizer);
            stage.make(QStringLiteral("%1.qml").arg(look), container, {.properties = properties})
                .setProperty("shown", true);
            Picture picture(window, 1);
            picture.save(QStringLiteral(PICTURES "/status-%1-%2.png").arg(look, name));
            EXPECT_EQ(picture.faults(), "") << look << name;
            EXPECT_EQ(buttonsIn(stage.root()), buttons) << look << name;
        }
    }
}

}
}
