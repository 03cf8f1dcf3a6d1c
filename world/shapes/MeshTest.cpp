#include "world/shapes/Mesh.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

Mesh::Ring square(float half, float y) {
    return {{half, y, half}, {half, y, -half}, {-half, y, -half}, {-half, y, half}};
}

TEST(MeshTest, sidesLookOutwardsWhereverTheSolidIsPlaced) {
    Mesh cube, placed;
    cube.loft({square(1, 0), square(1, 2)});
    cube.finish(Qt::red);
    QMatrix4x4 place;
    place.translate(5, 0, -3);
    place.rotate(30, 0, 1, 0);
    place.scale(2);
    placed.add(cube, place);

    ASSERT_FALSE(placed.vertices().empty());
    const QVector3D middle = place.map(QVector3D(0, 1, 0));
    for (auto& vertex : placed.vertices()) {
        EXPECT_GT(QVector3D::dotProduct(vertex.normal, vertex.position - middle), 0);
        EXPECT_NEAR(vertex.normal.length(), 1, 1e-4);
    }
}

TEST(MeshTest, bluntEdgesAreRoundAndSharpOnesStaySharp) {
    auto differentNormals = [](float topHalf) {
        Mesh mesh;
        mesh.loft({square(1, 0), square(topHalf, 0.55f), square(topHalf, 2)});
        mesh.finish(Qt::white);
        std::vector<QVector3D> normals;
        for (auto& vertex : mesh.vertices())
            if (vertex.position == QVector3D(topHalf, 0.55f, topHalf) &&
                std::ranges::none_of(normals, [&](auto& n) { return qFuzzyCompare(n, vertex.normal); }))
                normals.push_back(vertex.normal);
        return normals.size();
    };
    EXPECT_EQ(differentNormals(0.9f), 2u); // one for each side of the corner
    EXPECT_EQ(differentNormals(0.3f), 4u); // and one more for each slope
}

TEST(MeshTest, aWoodFallsIntoTilesThatHoldEachTriangleOnce) {
    Mesh one, wood;
    one.loft({square(1, 0), square(1, 2)});
    one.finish(Qt::white);
    for (int tree = 0; tree < 900; ++tree) {
        QMatrix4x4 place;
        place.translate(float(tree * 7 % 30 * 10), 0, float(tree / 30 * 10));
        wood.add(one, place);
    }
    EXPECT_EQ(one.sortIntoTiles().size(), 1u);

    const auto before = wood.indices();
    const auto tiles = wood.sortIntoTiles();
    EXPECT_GE(tiles.size(), 8u);
    int next = 0;
    for (const auto& [first, count, bounds] : tiles) {
        EXPECT_EQ(first, std::exchange(next, first + count));
        EXPECT_LT(bounds.high.x() - bounds.low.x(), 160);
        for (const quint32 index : std::span(wood.indices()).subspan(first, count)) {
            const QVector3D place = wood.vertices()[index].position;
            for (int axis = 0; axis < 3; ++axis)
                ASSERT_EQ(place[axis], std::clamp(place[axis], bounds.low[axis], bounds.high[axis]));
        }
    }
    EXPECT_EQ(next, std::ssize(before));
    const auto sorted = [](std::vector<quint32> indices) { return std::ranges::sort(indices), indices; };
    EXPECT_EQ(sorted(wood.indices()), sorted(before));
}

}
}
