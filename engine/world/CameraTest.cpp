#include "engine/world/Camera.h"

#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "engine/world/Axes.h"
#include "engine/world/Collider.h"

#include <QGuiApplication>
#include <QQuickView>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

const Plane ground{{0, 1, 0}, 0};

void expectNear(QVector2D a, QVector2D b) { EXPECT_LT(a.distanceToPoint(b), 0.05) << a.x() << ' ' << a.y(); }

TEST(CameraTest, aPlaceIsFoundAgainUnderItsScreenPosition) {
    Camera camera;
    camera.setLookAtTarget({10, 0, -20});
    expectNear(*camera.screenPositionOf({10, 0, -20}), {640, 360});
    EXPECT_LT(camera.screenPositionOf({0, 0, -20})->x(), 640);
    EXPECT_LT(camera.screenPositionOf({10, 0, 0})->y(), 360);

    const QVector3D place(31, 0, 4);
    const auto found = camera.rayThrough(*camera.screenPositionOf(place)).meet(ground);
    ASSERT_TRUE(found);
    EXPECT_LT(found->distanceToPoint(place), 0.01);
}

TEST(CameraTest, whatLiesBehindHasNoScreenPositionAndAnUpwardRayNoGround) {
    Camera camera;
    EXPECT_FALSE(camera.screenPositionOf({0, 60, -200}));
    EXPECT_FALSE((Ray{{0, 5, 0}, {0, 1, 0}}.meet(ground)));
    EXPECT_FALSE((Ray{{0, 5, 0}, {1, 0, 0}}.meet(ground)));
}

TEST(CameraTest, agreesWithWhatIsDrawn) {
    QQuickView view;
    auto* look = new QQmlComponent(view.engine(), &view);
    look->setData("import QtQuick\n import QtQuick3D\n View3D { id: view; camera: eye\n"
                  "function find(place) { return mapFrom3DScene(place) }\n"
                  "PerspectiveCamera { id: eye; position: '10,60,74'; eulerRotation.x: -48.0128; fieldOfView: 40 } }",
                  {});
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    view.resize(608, 1080);
    view.setContent({}, look, look->create());
    view.show();
    view.grabWindow();

    Camera camera;
    camera.setViewport(view.size());
    camera.setLookAtTarget({10, 0, -20});
    for (const QVector3D place : {QVector3D(0, 0, 0), QVector3D(20, 8, -30), QVector3D(-14, 3, 25)}) {
        QVariant drawn;
        QMetaObject::invokeMethod(view.rootObject(), "find", Q_RETURN_ARG(QVariant, drawn),
                                  Q_ARG(QVariant, acrossAxes(place)));
        expectNear(*camera.screenPositionOf(place), drawn.value<QVector3D>().toVector2D());
    }
}

struct ColliderTest : testing::Test {
    ColliderTest() {
        container.instance(stage);
        container.instance(colliders);
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\n import QtQuick3D\n import Fernhallow\n View3D { \n"
                      "property alias mill: mill\n"
                      "Node { objectName: 'ground'; Collider { size: '500,0,500' } }\n"
                      "Node { id: mill; objectName: 'mill'; z: -20; Collider { size: '8,12,8' } }\n"
                      "Node { objectName: 'barn'; x: 20; eulerRotation.y: 45; Collider { size: '20,5,2' } } }",
                      {});
        world = &stage.make(look, container, {});
    }

    QString tap(QVector3D place) {
        const QObject* hit = colliders.firstOn(camera.rayThrough(*camera.screenPositionOf(place)));
        return hit ? hit->objectName() : "nothing";
    }

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Colliders colliders;
    Stage stage{frames};
    Camera camera;
    QObject* world;
};

TEST_F(ColliderTest, theNearestObjectUnderTheFingerIsFound) {
    EXPECT_EQ(tap({0, 11, 20}), "mill");
    EXPECT_EQ(tap({0, 0, 28}), "mill"); // behind it
    EXPECT_EQ(tap({0, 0, 10}), "ground");
    EXPECT_EQ(tap({0, 0, 300}), "nothing");
}

TEST_F(ColliderTest, aTurnedObjectIsFoundWhereItStands) {
    // Seen from above, a turn to the left leads from right to up the map.
    EXPECT_EQ(tap({26, 2, 6}), "barn");
    EXPECT_EQ(tap({26, 0, -8}), "ground");
}

TEST_F(ColliderTest, aHiddenObjectLetsTheFingerThrough) {
    world->property("mill").value<QObject*>()->setProperty("visible", false);
    EXPECT_EQ(tap({0, 11, 20}), "ground");
}

}
}
