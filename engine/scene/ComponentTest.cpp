#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"

#include <QTemporaryDir>
#include <gmock/gmock.h>

namespace Quillmere {

QStringList steps;

struct Town {
    QString name;
};

class Probe : public Component {
    Q_OBJECT
    Q_PROPERTY(QString name MEMBER name)
public:
    void Construct(Town& newTown) {
        town = &newTown;
        note("construct");
    }
    Q_INVOKABLE void fail() { throw std::runtime_error("a tap that fails"); }
    QString name;
    Town* town = nullptr;

signals:
    void begun();

protected:
    INJECT(Probe)
    void created() override { note("created"); }
    void enabled() override { note("enabled"); }
    void started() override {
        note("started");
        emit begun();
    }
    void frame(double) override { note("frame"); }
    void disabled() override { note("disabled"); }
    void tornDown() override { note("tornDown"); }

private:
    void note(const char* step) { steps << name + " " + step; }
};

namespace {

struct ComponentTest : testing::Test {
    ComponentTest() {
        static const int registered = qmlRegisterType<Probe>("Test", 1, 0, "Probe");
        EXPECT_GE(registered, 0);
        container.instance(stage);
        container.value(Town{"Little Crumbling"});
        steps.clear();
    }

    QObject& make(const QByteArray& qml, QObject* place = nullptr) {
        auto* component = new QQmlComponent(&stage, &stage);
        component->setData("import QtQuick\nimport QtQuick3D\nimport Test\n" + qml, QUrl());
        return stage.make(component, container, {.place = place});
    }

    QStringList takeSteps() { return std::exchange(steps, {}); }

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Stage stage{frames};
};

TEST_F(ComponentTest, isDrivenThroughItsLifePlacesFirst) {
    QObject& object = make("Item { Item { Probe { name: 'inner' } } Probe { name: 'outer' } }");
    EXPECT_EQ(takeSteps(), QStringList({"outer construct", "inner construct", "outer created", "inner created",
                                        "outer enabled", "inner enabled"}));
    frames.run(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"outer started", "inner started", "outer frame", "inner frame"}));
    const Ref<QObject> ref(&object);
    frames.destroy(&object);
    EXPECT_FALSE(ref);
    EXPECT_EQ(takeSteps(), QStringList());
    frames.run(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"outer frame", "inner frame", "outer disabled", "outer tornDown",
                                        "inner disabled", "inner tornDown"}));
}

TEST_F(ComponentTest, anInactiveOneIsConstructedButStartsOnlyWhenShown) {
    QObject& object = make("Item { visible: false; Item { Probe { name: 'a' } } }");
    frames.run(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"a construct"}));
    object.setProperty("visible", true);
    EXPECT_EQ(takeSteps(), QStringList({"a created", "a enabled"}));
    frames.run(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"a started", "a frame"}));
    object.setProperty("visible", false);
    object.setProperty("visible", true);
    frames.run(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"a disabled", "a enabled", "a frame"}));
}

TEST_F(ComponentTest, anInactiveOneIsNotTornDown) {
    frames.destroy(&make("Item { visible: false; Probe { name: 'a' } }"));
    frames.run(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"a construct"}));
}

TEST_F(ComponentTest, inTheWorldIsActiveWithAllNodesAboveIt) {
    QObject& object =
        make("View3D { property alias hill: hill; Node { Node { id: hill; Node { Probe { name: 'mill' } } } } }");
    EXPECT_EQ(takeSteps().last(), "mill enabled");
    object.property("hill").value<QObject*>()->setProperty("visible", false);
    EXPECT_EQ(takeSteps(), QStringList({"mill disabled"}));
    object.property("hill").value<QObject*>()->setProperty("visible", true);
    EXPECT_EQ(takeSteps(), QStringList({"mill enabled"}));
    object.setProperty("visible", false);
    EXPECT_EQ(takeSteps(), QStringList({"mill disabled"}));
}

TEST_F(ComponentTest, rowsOfAViewAreTakenInWithTheContainerOfTheirLook) {
    QObject& object =
        make("Item { property int rows: 0; Repeater { model: parent.rows; Item { Probe { name: 'row' + index } } } }");
    object.setProperty("rows", 1);
    frames.run(0.1);
    EXPECT_EQ(takeSteps(),
              QStringList({"row0 construct", "row0 created", "row0 enabled", "row0 started", "row0 frame"}));
    object.setProperty("rows", 0);
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    EXPECT_EQ(takeSteps(), QStringList({"row0 disabled", "row0 tornDown"}));
}

TEST_F(ComponentTest, rowsThatAStartMakesStartBeforeTheyAreDrawn) {
    const auto makeWithinAFrame = [](ComponentTest& test) -> Routine {
        co_await nextFrame();
        test.make("Item { id: list; property int rows: 0; Repeater { model: list.rows; Item { Probe { name: 'row' } } }"
                  "Probe { name: 'list'; onBegun: list.rows = 1 } }");
    };
    frames.routines().start(makeWithinAFrame(*this));
    frames.beforeDrawing(0.1);
    EXPECT_EQ(takeSteps(), QStringList({"list construct", "list created", "list enabled", "list started",
                                        "row construct", "row created", "row enabled", "row started"}));
    frames.afterDrawing();
}

TEST_F(ComponentTest, valuesOfACreationAreSeenOnlyByThatObject) {
    auto* look = new QQmlComponent(&stage, &stage);
    look->setData("import QtQuick\nimport Test\nItem { Probe { name: 'a' } }", QUrl());
    Town other{"Muddlebury"};
    EXPECT_EQ(create<Probe>(container, look, nullptr, other).town, &other);
    EXPECT_EQ(create<Probe>(container, look, nullptr, Town{"Puddleby"}).town->name, "Puddleby");
    EXPECT_EQ(create<Probe>(container, look).town->name, "Little Crumbling");
}

TEST_F(ComponentTest, aFailingOperationEndsOnlyItself) {
    QObject& object =
        make("Item { property int taps: 0; signal tap(); onTap: { probe.fail(); taps += 1 } Probe { id: probe } }");
    QMetaObject::invokeMethod(&object, "tap");
    EXPECT_EQ(object.property("taps"), 1);
}

TEST_F(ComponentTest, aMissingOrFaultyLookIsAnErrorThatNamesIt) {
    const auto errorOf = [&](const char* look) -> std::string {
        try {
            stage.make(look, container, {});
        } catch (const LookError& error) {
            return error.what();
        }
        return "";
    };
    EXPECT_THAT(errorOf("NoSuchLook.qml"), testing::HasSubstr("NoSuchLook.qml"));
}

TEST_F(ComponentTest, itsRoutinesEndWithItsActivity) {
    QObject& object = make("Item { Probe { name: 'a' } }");
    auto& probe = *findOn<Probe>(&object);
    int rounds = 0;
    const auto count = [](int& rounds) -> Routine {
        for (;; ++rounds)
            co_await nextFrame();
    };
    probe.start(count(rounds));
    frames.run(0.1), frames.run(0.1);
    EXPECT_EQ(rounds, 2);
    object.setProperty("visible", false);
    EXPECT_FALSE(probe.start(count(rounds)).running());
    object.setProperty("visible", true);
    frames.run(0.1);
    EXPECT_EQ(rounds, 2);
}

}
}

#include "ComponentTest.moc"
