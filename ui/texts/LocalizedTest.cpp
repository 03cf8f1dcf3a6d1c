#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "ui/texts/Localizer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(LocalizedTest, showsWhatItsKeyAndParametersSay) {
    ManualClock clock;
    Frames frames(clock);
    Container container;
    Stage stage(frames);
    Localizer localizer(QLocale::English);
    container.instance(localizer);
    auto* look = new QQmlComponent(&stage, &stage);
    look->setData(
        "import QtQuick\nimport Fernhallow\n"
        "Item {\n"
        "    id: root; property int hours: 4; property string key: 'item.TownTimeWarp'; property alias text: l.text\n"
        "    Localized { id: l; key: root.key; parameters: [root.hours] }\n"
        "}",
        {});
    QObject& object = stage.make(look, container, {});
    EXPECT_EQ(object.property("text").toString(), "Everyone in town works 4 hours. You blink.");
    object.setProperty("hours", 8);
    EXPECT_EQ(object.property("text").toString(), "Everyone in town works 8 hours. You blink.");
    object.setProperty("key", "producer.Mill");
    EXPECT_EQ(object.property("text").toString(), "Windmill");
    localizer.Load({{"en", {{"producer.Mill", "Mill"}}}});
    EXPECT_EQ(object.property("text").toString(), "Mill");
}

}
}
