/*
 * Checks the terrain grid, the combining of two pictures, and a component that strips the model it
 * is placed in. The tests share nothing. The last one builds its own stage on a manual clock and
 * has to run frames before it looks at the model.
 */
#include "devtools/samples/Terrain.h"
#include "devtools/looks/TextureActions.h"
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"

#include <QQmlListReference>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

TEST(TerrainTest, theGridLiesAroundTheOrigin) {
    const MeshData mesh = MeshGenerator::GenerateTerrainMesh(3, 2);
    // Three by two vertices span x from -1 to 1 and z from 0.5 to -0.5. Texture coordinates are
    // divided by the number of vertices, so the last is (2/3, 1/2) and not (1, 1).
    ASSERT_EQ(mesh.vertices.size(), 6u);
    EXPECT_EQ(mesh.vertices.front(), QVector3D(-1, 0, 0.5f));
    EXPECT_EQ(mesh.vertices.back(), QVector3D(1, 0, -0.5f));
    EXPECT_EQ(mesh.uvs.back(), QVector2D(2 / 3.f, 0.5f));
    EXPECT_THAT(mesh.triangles, testing::ElementsAre(0, 1, 4, 4, 3, 0, 1, 2, 5, 5, 4, 1));
}

TEST(TextureActionsTest, whatIsSeeThroughIsMergedOnlyOnRequest) {
    QImage base(3, 3, QImage::Format_ARGB32), overlay(1, 1, QImage::Format_ARGB32);
    base.fill(Qt::white);
    overlay.fill(QColor(0, 0, 0, 128));
    const auto combined = [&](bool merged) {
        // The position is cut to whole pixels: (1.9, 0.2) means pixel (1, 0), and pixel (0, 0)
        // stays white.
        const QImage picture = TextureActions::Combine(base, overlay, {1.9, 0.2}, merged);
        EXPECT_EQ(picture.pixelColor(0, 0), QColor(Qt::white));
        return picture.pixelColor(1, 0);
    };
    // Without merging, the overlay's pixel replaces the white one together with its alpha.
    EXPECT_EQ(combined(false), QColor(0, 0, 0, 128));
    // Black with alpha 128 over white leaves 255 × (1 - 128/255) = 127, and the result is opaque
    // like the base.
    EXPECT_NEAR(combined(true).red(), 127, 1);
    EXPECT_EQ(combined(true).alpha(), 255);
}

TEST(HideInBuildTest, aModelLosesItsShapeAndKeepsWhatStandsBelowIt) {
    ManualClock clock;
    Frames frames{clock};
    Stage stage{frames};
    Container container;
    QQmlComponent look(&stage);
    look.setData(
        "import QtQuick\nimport QtQuick3D\nimport Fernhallow.Devtools\nModel { source: '#Cube'; pickable: true\n"
        "materials: DefaultMaterial {} HideInBuild {} Node { objectName: 'sign' } }",
        {});
    QObject& stake = stage.make(&look, container, {});
    frames.run(0.1);
    EXPECT_TRUE(stake.property("source").toUrl().isEmpty());
    EXPECT_FALSE(stake.property("pickable").toBool());
    EXPECT_EQ(QQmlListReference(&stake, "materials").count(), 0);
    EXPECT_TRUE(stake.findChild<QObject*>("sign"));
}

}
}
