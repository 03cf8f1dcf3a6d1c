#include "engine/scene/Scenes.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"

#include <gmock/gmock.h>

namespace Quillmere {

QStringList story;

struct Harbour {
    Harbour() { story << "harbour made"; }
    ~Harbour() { story << "harbour freed"; }
    void begin() { story << "harbour begins"; }
    void close() { story << "harbour closes"; }
};

struct Pier {
    explicit Pier(Scenes& scenes) : scenes(scenes) {}
    ~Pier() { story << (scenes.find("Atlantis") ? "sunk" : "pier freed"); }
    Scenes& scenes;
};
struct Ticket {
    int number;
};

class Boat : public Component {
    Q_OBJECT
public:
    void Construct(Harbour&, Ticket* ticket) { story << "boat " + QString::number(ticket ? ticket->number : 0); }

protected:
    INJECT(Boat)
    void started() override { story << "boat sails"; }
    void tornDown() override { story << "boat sinks"; }
};

class Pilot : public Component {
    Q_OBJECT
public:
    void Construct(Boat& found) { boat = &found; }
    Boat* boat = nullptr;

protected:
    INJECT(Pilot)
};

class HarbourInstaller : public Installer {
    Q_OBJECT
    void installBindings(Container& container) override {
        container.single<Harbour>().initialise(&Harbour::begin).dispose(&Harbour::close);
        container.function<Boat>([](Container& scene) -> Boat& { return scene.get<SceneComponents>().only<Boat>(); });
    }
};

namespace {

struct ScenesTest : testing::Test {
    ScenesTest() {
        qmlRegisterType<Boat>("Test", 1, 0, "Boat");
        qmlRegisterType<Pilot>("Test", 1, 0, "Pilot");
        qmlRegisterType<HarbourInstaller>("Test", 1, 0, "HarbourInstaller");
        container.instance(stage);
        story.clear();
        scenes.define("Harbour", look("Item { HarbourInstaller {} Pilot {} Item { Boat {} } }"));
        scenes.define("Empty", look("Item {}"));
    }

    QQmlComponent* look(const QByteArray& qml) {
        auto* component = new QQmlComponent(&stage, &stage);
        component->setData("import QtQuick\nimport Test\n" + qml, QUrl());
        return component;
    }

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Stage stage{frames};
    Scenes scenes{stage, container};
};

TEST_F(ScenesTest, rowsOfViewsGoBeforeTheServicesOfTheirScene) {
    scenes.define("Fleet", look("Item { id: fleet; property int rows: 1; HarbourInstaller {}"
                                "Repeater { model: fleet.rows; Item { Repeater { model: 1; Item { Boat {} } } } } }"));
    for (const int rowsAtTheEnd : {1, 0}) {
        const auto change = scenes.load("Fleet");
        frames.run(0.1);
        frames.run(0.1);
        change->scene->object().setProperty("rows", rowsAtTheEnd);
        scenes.unload("Fleet");
        frames.run(0.1);
        EXPECT_TRUE(story.contains("boat sinks"));
        EXPECT_EQ(std::exchange(story, {}).last(), "harbour freed");
    }
}

TEST_F(ScenesTest, aSceneStartsItsServicesBeforeItsObjectsAndEndsThemAfter) {
    const auto change = scenes.load("Harbour", {.bind = [](Container& scene) { scene.value(Ticket{7}); }});
    EXPECT_FALSE(change->done);
    frames.run(0.1);
    ASSERT_TRUE(change->done && change->scene);
    EXPECT_EQ(findBelow<Pilot>(&change->scene->object())->boat, findBelow<Boat>(&change->scene->object()));
    frames.run(0.1);
    EXPECT_EQ(std::exchange(story, {}), QStringList({"harbour made", "boat 7", "harbour begins", "boat sails"}));

    scenes.load("Empty", {.single = true});
    frames.run(0.1);
    EXPECT_EQ(story, QStringList({"boat sinks", "harbour closes", "harbour freed"}));
    EXPECT_FALSE(scenes.find("Harbour"));
}

TEST_F(ScenesTest, requestsFollowEachOther) {
    scenes.load("Empty");
    scenes.load("Harbour");
    scenes.unload("Empty");
    frames.run(0.1), frames.run(0.1);
    EXPECT_TRUE(scenes.find("Empty") && scenes.find("Harbour"));
    frames.run(0.1);
    EXPECT_FALSE(scenes.find("Empty"));
    EXPECT_FALSE(scenes.isChanging());
}

TEST_F(ScenesTest, aServiceMayAskForOtherScenesWhileItEnds) {
    container.instance(scenes);
    scenes.load("Empty", {.bind = [](Container& scene) { scene.single<Pier>().eager(); }});
    scenes.load("Harbour");
    scenes.unload("Empty");
    frames.run(0.1), frames.run(0.1), frames.run(0.1);
    EXPECT_EQ(story.last(), "pier freed");
}

TEST_F(ScenesTest, anUnknownSceneLeavesEverythingAsItIs) {
    scenes.load("Empty");
    const auto change = scenes.load("Atlantis", {.single = true});
    frames.run(0.1), frames.run(0.1);
    EXPECT_TRUE(change->done);
    EXPECT_FALSE(change->scene);
    EXPECT_TRUE(scenes.find("Empty"));
}

TEST_F(ScenesTest, aSceneInAnotherOneUsesItsServicesAndGoesWithIt) {
    scenes.define("Sea",
                  look("Item { property Item contentPlace: bay; HarbourInstaller {} Boat {} Item { id: bay } }"));
    scenes.define("Shore", look("Item { Pilot {} }"), {}, "Sea");
    const CapturedLog log;
    scenes.load("Shore");
    frames.run(0.1);
    EXPECT_THAT(log.lines, testing::ElementsAre("error: The scene Shore stands in Sea, which is not loaded."));

    scenes.load("Sea");
    const auto shore = scenes.load("Shore");
    frames.run(0.1), frames.run(0.1), frames.run(0.1);
    ASSERT_TRUE(shore->scene);
    EXPECT_EQ(placeOf(&shore->scene->object()),
              scenes.find("Sea")->object().property("contentPlace").value<QObject*>());
    EXPECT_TRUE(findBelow<Pilot>(&shore->scene->object())->boat);
    scenes.unload("Sea");
    frames.run(0.1);
    EXPECT_FALSE(scenes.find("Shore"));
}

}
}

#include "ScenesTest.moc"
