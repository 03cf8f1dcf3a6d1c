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

TEST(MeshTest, isSplitAtTheEdgeOfAnArea) {
    Mesh one, row;
    one.loft({square(1, 0), square(1, 2)});
    one.finish(Qt::white);
    for (const float x : {0.f, 5.f, 10.f}) {
        QMatrix4x4 place;
        place.translate(x, 0, 0);
        row.add(one, place);
    }
    const QRectF area(-5, -5, 10, 10); // its edge runs through the second cube
    const Mesh within = row.split(area, true), without = row.split(area, false);
    EXPECT_EQ(within.indices().size() + without.indices().size(), row.indices().size());
    EXPECT_GT(within.indices().size(), one.indices().size());
    EXPECT_GT(without.indices().size(), one.indices().size());
    for (const auto& vertex : without.vertices())
        EXPECT_GE(vertex.position.x(), 5);
    EXPECT_LT(std::ranges::max(within.indices()), within.vertices().size());
}

}
}
