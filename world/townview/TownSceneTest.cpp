#include "engine/scene/Looks.h"
#include "engine/storage/Folder.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/Picture.h"
#include "engine/testing/VisibleModels.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QLineF>
#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

QJsonObject contentOf(const QString& file) { return QJsonDocument::fromJson(ShippedFolder().read(file)).object(); }

QVariantMap fullyGrown(const QString& layout, double distance = 84) {
    return {{"layout", layout}, {"level", 30}, {"visualsLevel", 3}, {"distance", distance}};
}

TEST(TownSceneTest, everyTownHasAPlaceForItsProducersAndNobodyElse) {
    const QJsonObject layouts = contentOf("world.json")["layouts"].toObject();
    ASSERT_FALSE(layouts.isEmpty());
    for (const QString& name : layouts.keys()) {
        QStringList wanted, placed;
        for (const auto& producer : layouts[name]["ProducerTypes"].toArray())
            wanted << producer.toString();
        for (const auto& producer : contentOf("towns/" + name + ".json")["producers"].toArray())
            placed << producer.toObject()["producer"].toString();
        wanted.sort();
        placed.sort();
        EXPECT_EQ(placed.join(' ').toStdString(), wanted.join(' ').toStdString()) << name.toStdString();
    }
}

/// Collects the positions of the solids in a list, without woods and meadows, which avoid buildings by themselves.
void collectPlaces(const QJsonValue& things, QPointF origin, std::vector<std::pair<QString, QPointF>>& places) {
    for (const auto& thing : things.toArray()) {
        const QString solid = thing.toObject()["solid"].toString();
        if (solid == "Wood" || solid == "Meadow") continue;
        for (const auto& place : thing.toObject()["places"].toArray())
            places.emplace_back(solid, origin + QPointF(place[0].toDouble(), place[1].toDouble()));
    }
}

TEST(TownSceneTest, nothingStandsInABuilding) {
    constexpr double insideOfTheSmallest = 5.5;
    for (const QString& name : contentOf("world.json")["layouts"].toObject().keys()) {
        const QJsonObject town = contentOf("towns/" + name + ".json");
        std::vector<std::pair<QString, QPointF>> places;
        collectPlaces(town["things"], {}, places);
        for (const auto& clutter : town["clutter"].toArray())
            collectPlaces(clutter.toObject()["things"],
                          {clutter.toObject()["place"][0].toDouble(), clutter.toObject()["place"][1].toDouble()},
                          places);
        ASSERT_FALSE(places.empty());
        for (const char* kind : {"producers", "townHall", "workerBuilding"})
            for (const auto& each : town[kind].toArray()) {
                const QJsonObject building = each.toObject();
                const QPointF middle(building["place"][0].toDouble(), building["place"][1].toDouble());
                for (const auto& [solid, place] : places)
                    EXPECT_GT(QLineF(middle, place).length(), insideOfTheSmallest)
                        << qPrintable(QStringLiteral("%1: %2 in %3").arg(name, solid, building["look"].toString()));
            }
    }
}

TEST(TownSceneTest, everyTownIsDrawnWithoutFaultAndWithFewModels) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine, Looks::urlOf("TownPicture.qml"));
    for (const QString& name : contentOf("world.json")["layouts"].toObject().keys()) {
        SCOPED_TRACE(name.toStdString());
        CapturedLog log;
        std::unique_ptr<QObject> town(look.createWithInitialProperties(fullyGrown(name)));
        ASSERT_TRUE(town) << look.errorString().toStdString();
        EXPECT_EQ(log.lines, std::vector<std::string>());
        EXPECT_GT(visibleModelsOf(*town), 20);
        EXPECT_LE(visibleModelsOf(*town), 120);
    }
}

TEST(TownSceneTest, clutterComesWhenTheTownReachesItsLevel) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine);
    look.setData("import Fernhallow\nClutter { modelData: ({level: 4, place: [0, 0], things: []}) }",
                 QUrl("qrc:/Fernhallow/"));
    const auto shownAfter = [&](std::initializer_list<int> levels) {
        // As in the game: the look is complete before the first level reaches it.
        std::unique_ptr<QObject> clutter(look.create());
        for (int level : levels) {
            clutter->setProperty("townLevel", level);
            clutter->setProperty("animated", true);
        }
        return clutter->property("displayed").toBool();
    };
    EXPECT_FALSE(shownAfter({3}));
    EXPECT_TRUE(shownAfter({7}));
    EXPECT_TRUE(shownAfter({3, 4}));
    EXPECT_FALSE(shownAfter({3, 5})) << "it comes only with its own level, or when the town is opened anew";
    EXPECT_FALSE(shownAfter({7, 0}));
}

TEST(TownSceneTest, clutterCanBeForSomeTownsOfALayout) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    for (const auto& [towns, isShown] : {std::pair("", true), std::pair("onlyInTowns: ['Home']", true),
                                         std::pair("onlyInTowns: ['Away', 'Elsewhere']", false)}) {
        QQmlComponent look(&engine);
        look.setData(QByteArray("import Fernhallow\nClutter { locationID: 'Home'; townLevel: 1; "
                                "modelData: ({level: 1, place: [0, 0], things: [], ") +
                         towns + "}) }",
                     QUrl("qrc:/Fernhallow/"));
        const std::unique_ptr<QObject> clutter(look.create());
        ASSERT_TRUE(clutter) << look.errorString().toStdString();
        EXPECT_EQ(clutter->property("visible").toBool(), isShown) << towns;
    }
}

TEST(TownSceneTest, firstTownWide) {
    Picture town("TownPicture.qml", {1280, 720}, fullyGrown("GrasSettingTownLayout0"), 0.1);
    town.save(PICTURES "/town-wide.png");
    EXPECT_EQ(town.faults(), "");
}

TEST(TownSceneTest, firstTownTall) {
    Picture town("TownPicture.qml", {608, 1080}, fullyGrown("GrasSettingTownLayout0", 110), 0.1);
    town.save(PICTURES "/town-tall.png");
    EXPECT_EQ(town.faults(), "");
}

TEST(TownSceneTest, islandTownOnATablet) {
    Picture town("TownPicture.qml", {1024, 768}, fullyGrown("IslandSettingTownLayout1", 120), 0.1);
    town.save(PICTURES "/island-tablet.png");
    EXPECT_EQ(town.faults(), "");
}

}
}
