#include "core/kinds/TownContentSceneName.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/SceneTree.h"
#include "engine/storage/Folder.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/Picture.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

QVariantMap fullyGrown(const QString& layout) { return {{"layout", layout}, {"level", 30}, {"visualsLevel", 3}}; }

int visibleModelsOf(QObject& scene) {
    int models = 0;
    forEachBelow(scene, [&](QObject& object) {
        if (object.inherits("QQuick3DModel") && isShownBelow(&object, &scene)) ++models;
    });
    return models;
}

TEST(TownSceneTest, everyLayoutIsDrawnWithoutFaultAndWithFewModels) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine, QUrl("qrc:/Fernhallow/world/towns/TownPicture.qml"));
    int layouts = 0;
    for (TownContentSceneName name : enumValues<TownContentSceneName>()) {
        if (!ShippedFolder().has("towns/" + enumName(name) + ".json")) continue;
        SCOPED_TRACE(enumName(name).toStdString());
        ++layouts;
        CapturedLog log;
        std::unique_ptr<QObject> town(look.createWithInitialProperties(fullyGrown(enumName(name))));
        ASSERT_TRUE(town) << look.errorString().toStdString();
        EXPECT_EQ(log.lines, std::vector<std::string>());
        EXPECT_GT(visibleModelsOf(*town), 20);
        EXPECT_LE(visibleModelsOf(*town), 120);
    }
    EXPECT_GT(layouts, 0);
}

TEST(TownSceneTest, firstTownWide) {
    Picture town("world/towns/TownPicture.qml", {1280, 720}, fullyGrown("GrasSettingTownLayout0"));
    town.save(PICTURES "/town-wide.png");
    EXPECT_EQ(town.faults(), "");
}

}
}
