#include "engine/scene/Looks.h"
#include "engine/storage/Folder.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/Picture.h"
#include "engine/testing/VisibleModels.h"
#include "world/shapes/SolidPart.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QLineF>
#include <QPolygonF>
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

TEST(TownSceneTest, aNewTownOpensWhereItsFirstBuildingCanBeBuilt) {
    constexpr double widthOfPhones = 24;
    const QJsonObject layouts = contentOf("world.json")["layouts"].toObject();
    for (const QString& name : layouts.keys()) {
        const QJsonObject town = contentOf("towns/" + name + ".json");
        const double start = town["moveArea"]["start"][0].toDouble();
        for (const QJsonValue producer : town["producers"].toArray())
            if (producer["producer"] == layouts[name]["ProducerTypes"][0]) {
                EXPECT_NEAR(producer["place"][0].toDouble(), start, widthOfPhones / 2) << qPrintable(name);
            }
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

/// Collects the middle lines and half widths of paths and rivers, and the outlines of squares and ponds.
struct Way {
    QPolygonF line;
    double reach;
};

std::vector<Way> waysOf(const QJsonObject& town) {
    std::vector<Way> ways;
    for (const auto& each : town["ground"].toArray()) {
        const QJsonObject thing = each.toObject();
        const QJsonArray points = thing["points"].toArray();
        QPolygonF line;
        for (int i = 0; i + 1 < points.size(); i += 2)
            line << QPointF(points[i].toDouble(), points[i + 1].toDouble());
        if (line.isEmpty()) continue;
        const QJsonArray places = thing["places"].toArray();
        if (places.isEmpty()) ways.push_back({line, thing["width"].toDouble() / 2});
        for (const auto& place : places)
            ways.push_back({line.translated(place[0].toDouble(), place[1].toDouble()), 0});
    }
    return ways;
}

double distanceTo(const Way& way, QPointF place) {
    if (way.reach == 0 && way.line.containsPoint(place, Qt::OddEvenFill)) return 0;
    double nearest = 1e9;
    for (int i = 0; i + 1 < way.line.size(); ++i) {
        const QLineF piece(way.line[i], way.line[i + 1]);
        const QPointF along = piece.p2() - piece.p1();
        const double share = QPointF::dotProduct(place - piece.p1(), along) / QPointF::dotProduct(along, along);
        nearest = std::min(nearest, QLineF(piece.pointAt(std::clamp(share, 0.0, 1.0)), place).length());
    }
    return nearest - way.reach;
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
        std::vector<std::pair<QString, QPointF>> buildings;
        for (const char* kind : {"producers", "townHall", "workerBuilding"})
            for (const auto& each : town[kind].toArray()) {
                const QJsonObject building = each.toObject();
                const QPointF middle(building["place"][0].toDouble(), building["place"][1].toDouble());
                SCOPED_TRACE(qPrintable(name + ": " + building["look"].toString()));
                for (const auto& [solid, place] : places)
                    EXPECT_GT(QLineF(middle, place).length(), insideOfTheSmallest)
                        << qPrintable(solid) << " at " << place.x() << ", " << place.y();
                for (const auto& [other, place] : buildings)
                    EXPECT_GT(QLineF(middle, place).length(), 15) << qPrintable(other);
                for (const Way& way : waysOf(town)) {
                    const bool isGround = way.reach == 0; // a square or an island
                    EXPECT_TRUE(isGround || distanceTo(way, middle) > insideOfTheSmallest) << "on a path or in water";
                }
                buildings.emplace_back(building["look"].toString(), middle);
            }
    }
}

TEST(TownSceneTest, everyPathAndRiverLeadsToAnotherOrOutOfSight) {
    constexpr double beforeADoor = 13;
    // The narrowest phones see this far to the north.
    const QRectF inSight(QPointF(-230, -200), QPointF(230, 340));
    for (const QString& name : contentOf("world.json")["layouts"].toObject().keys()) {
        const QJsonObject town = contentOf("towns/" + name + ".json");
        const std::vector<Way> ways = waysOf(town);
        std::vector<QPointF> doors;
        for (const char* kind : {"producers", "townHall", "workerBuilding"})
            for (const auto& building : town[kind].toArray()) {
                const QJsonArray place = building.toObject()["place"].toArray();
                doors.emplace_back(place[0].toDouble(), place[1].toDouble());
            }
        for (const Way& way : ways)
            for (const QPointF end : {way.line.first(), way.line.last()}) {
                if (way.reach == 0 || !inSight.contains(end)) continue;
                const bool leadsOn = std::ranges::any_of(
                    ways, [&](const Way& other) { return &other != &way && distanceTo(other, end) < 3; });
                const bool isClosed = way.line.isClosed();
                const bool atADoor =
                    std::ranges::any_of(doors, [&](QPointF door) { return QLineF(door, end).length() < beforeADoor; });
                EXPECT_TRUE(leadsOn || isClosed || atADoor) << qPrintable(name) << ": " << end.x() << ", " << end.y();
            }
    }
}

TEST(TownSceneTest, nothingGrowsInATownOrOnItsPaths) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine);
    look.setData(
        "import Fernhallow\n Countryside { area: '-100,-100,200x200'; clearing: '80,60'; cover: 1; spacing: 5\n"
        "plan: ({ground: [{width: 8, points: path}]}); property list<real> path: [-100, 60, 100, 60]\n"
        "Box { size: '0.1,0.1,0.1' } }",
        QUrl("qrc:/Fernhallow/"));
    std::unique_ptr<QObject> country(look.create());
    ASSERT_TRUE(country) << look.errorString().toStdString();
    Mesh mesh;
    qobject_cast<SolidPart*>(country.get())->addTo(mesh);
    EXPECT_GT(mesh.vertices().size(), 5000u);
    for (const auto& vertex : mesh.vertices()) {
        const QVector3D& place = vertex.position;
        EXPECT_GT(std::hypot(place.x() / 40, place.z() / 30), 0.99);
        EXPECT_GT(std::abs(place.z() - 60), 4);
    }
}

TEST(TownSceneTest, noTreeOfAWoodStandsOnAPathOrInWater) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine);
    look.setData(
        "import Fernhallow\n Assembly { id: woods; required property string town\n"
        "readonly property SceneLayout layout: SceneLayout { folder: 'towns'; name: woods.town }\n"
        "things: (layout.plan.things ?? []).filter(thing => thing.solid === 'Wood'); ground: layout.plan.ground }",
        QUrl("qrc:/Fernhallow/"));
    for (const QString& name : contentOf("world.json")["layouts"].toObject().keys()) {
        std::unique_ptr<QObject> woods(look.createWithInitialProperties({{"town", name}}));
        ASSERT_TRUE(woods) << look.errorString().toStdString();
        Mesh mesh;
        qobject_cast<SolidPart*>(woods.get())->addTo(mesh);
        const std::vector<Way> ways = waysOf(contentOf("towns/" + name + ".json"));
        for (const auto& vertex : mesh.vertices()) {
            if (vertex.position.y() > 0.01f) continue;
            const QPointF foot(vertex.position.x(), -vertex.position.z());
            for (const Way& way : ways)
                EXPECT_GT(distanceTo(way, foot), 0) << qPrintable(name) << ": " << foot.x() << ", " << foot.y();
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
