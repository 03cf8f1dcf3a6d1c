/*
 * Checks the sample components by what they show: saved values, awards, the loading screen, camera
 * keys, self-observation and the billboard. Tests that need components build their own TestWorld
 * and call begin before they create them. The loading and camera tests then pass seconds to frame,
 * while the billboard test needs no more than a QML engine.
 */
#include "app/testing/TestWorld.h"
#include "devtools/samples/Awards.h"
#include "devtools/samples/Converter.h"
#include "devtools/samples/Loading.h"
#include "devtools/samples/SampleViews.h"
#include "devtools/samples/SaveData.h"
#include "devtools/samples/SceneControls.h"
#include "engine/data/Json.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuaternion>
#include <QWindow>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(SamplesTest, savedValuesComeBackWithTheirTypesAndNoOthers) {
    const TemporaryFolder folder;
    const SaveLoad file{folder, "sample"};
    const SaveData data{{{"text", "1"}, {"number", 1}, {"map", SaveData::Numbers{{"b", 2}, {"a", 1}}}}};
    file.Save(data);
    EXPECT_TRUE(file.Load().data == data.data);
    // The type name is none of the three in savedTypeNames, so Load has to throw and not return an
    // empty or partial SaveData.
    folder.write("sample", R"({"a":{"$type":"System.Diagnostics.Process","$value":{}}})");
    EXPECT_THROW(file.Load(), JsonError);
    EXPECT_EQ(Morvish::Convert({7000}).s, "7000");
}

TEST(SamplesTest, anAwardIsCompleteAtItsNumberOfClicks) {
    QMStatistics statistics;
    statistics.TrackClicks(9);
    EXPECT_FALSE(Click10TimesAward().IsComplete(statistics));
    // Clicks add up over the calls: the tenth completes the first award, and ten of twenty give a
    // progress of 0.5.
    statistics.TrackClicks(1);
    EXPECT_TRUE(Click10TimesAward().IsComplete(statistics));
    EXPECT_EQ(Click20TimesAward().Progress(statistics), 0.5f);
}

TEST(SamplesTest, thereIsOneLoadingScreenAtATime) {
    TestWorld world;
    world.begin();
    Loading& loading = create<Loading>(world.services, "LoadingPage.qml", &world.stage.root());
    const auto screens = [&] { return qobject_cast<QQuickItem*>(loading.object())->childItems(); };
    loading.SetProgress(0.5);
    loading.ShowLoadingScreen();
    loading.ShowLoadingScreen();
    // The percentage has to be cut off, not rounded: 0.999 shows as 99%, so 100% does not appear
    // too early.
    loading.SetProgress(0.999f);
    ASSERT_EQ(screens().size(), 1);
    EXPECT_EQ(screens()[0]->property("progressText"), "99%");

    loading.HideLoadingScreen();
    world.frame(0.2);
    // This call comes while the hidden screen is still there. It must neither add a second one nor
    // keep the first from going, so the count is 0 after two more frames.
    loading.ShowLoadingScreen();
    EXPECT_EQ(screens().size(), 1);
    world.frame(0.2);
    world.frame(0.2);
    EXPECT_EQ(screens().size(), 0);
}

TEST(SamplesTest, theCameraKeepsItsHeightAndSpeed) {
    TestWorld world;
    QWindow window;
    world.input.follow(window);
    world.begin();
    auto& mover = create<PemrickCameraMove>(world.services, "KeyboardCameraPage.qml", &world.stage.root());
    // The events go to the window that the input follows. No release is sent, so both keys stay
    // down for the rest of the test.
    for (const int key : {Qt::Key_Up, Qt::Key_Right}) {
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &down);
    }
    const auto position = [&] { return mover.property("position").value<QVector3D>(); };
    // The half step keeps the measured frame away from a step boundary: going from 0.5 to 1.5
    // steps crosses just one, however the numbers are rounded.
    world.frame(Frames::fixedStep / 2);
    const QVector3D before = position();
    world.frame(Frames::fixedStep);
    // The default directions are perpendicular unit vectors, so both keys together move by (0.08,
    // 0, -0.08), which is √2 × 0.08 or about 0.113 long. A diagonal is not shortened to 0.08.
    EXPECT_NEAR((position() - before).length(), std::sqrt(2.f) * 0.08f, 1e-4);
    EXPECT_EQ(position().y(), 0);
}

TEST(SamplesTest, aComponentTellsItsObserversUntilTheyLeave) {
    TestWorld world;
    world.begin();
    auto* look = new QQmlComponent(&world.stage, &world.stage);
    look->setData("import QtQuick\n import Fernhallow.Devtools\n Item { ObservedSample {} }", {});
    auto& sample = *findBelow<ObservedSample>(&world.stage.make(look, world.services, {}));
    // The first press comes before observe and the last after stopObserving, so just the two
    // between them are counted.
    sample.press();
    sample.observe();
    sample.press();
    sample.press();
    sample.stopObserving();
    sample.press();
    EXPECT_EQ(sample.property("notifications"), 2);
}

TEST(SamplesTest, aBillboardFacesTheSameWayAsTheCamera) {
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine);
    look.setData("import QtQuick\n import QtQuick3D\n import Fernhallow.Devtools\n Node { eulerRotation.y: 50\n"
                 "property quaternion faces: sign.sceneRotation; property alias slant: eye.eulerRotation\n"
                 "Billboard { id: sign; camera: PerspectiveCamera { id: eye } } }",
                 QUrl());
    std::unique_ptr<QObject> cart(look.create());
    ASSERT_TRUE(cart) << look.errorString().toStdString();
    // The slant changes after the scene was made, so the billboard has to follow the camera and
    // not merely copy its first rotation.
    for (const float slant : {-48.f, -20.f}) {
        cart->setProperty("slant", QVector3D(slant, 0, 0));
        const auto faces = cart->property("faces").value<QQuaternion>();
        // The dot product of two unit quaternions is 1 when they are equal. The expected rotation
        // lacks the 50 degrees of the node around the billboard, which therefore has to undo its
        // parent's turn.
        EXPECT_NEAR(QQuaternion::dotProduct(faces, QQuaternion::fromEulerAngles(slant, 0, 0)), 1, 1e-5) << slant;
    }
}

}
}
