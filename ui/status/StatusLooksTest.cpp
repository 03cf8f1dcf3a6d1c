#include "engine/scene/Stage.h"
#include "engine/testing/Picture.h"
#include "engine/window/GameWindow.h"
#include "ui/texts/Localizer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// Every status of the start, upright and on its side, for people to look at.
TEST(StatusLooksTest, showWhatIsTheMatter) {
    const struct {
        const char* look;
        QVariantMap properties;
    } cases[] = {
        {"LoadingConfig", {{"versionText", "GV 1.0.0 / CV 1.0.0"}}},
        {"NoConnection", {}},
        {"Maintenance", {}},
        {"TryAgain", {}},
        {"PleaseUpgrade", {}},
        {"WrongCredentials", {}},
    };
    for (const auto& [look, properties] : cases) {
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
            stage.make(QStringLiteral("ui/status/%1Look.qml").arg(look), container, {.properties = properties});
            Picture picture(window, 1);
            picture.save(QStringLiteral(PICTURES "/status-%1-%2.png").arg(look, name));
            EXPECT_EQ(picture.faults(), "") << look << name;
        }
    }
}

}
}
