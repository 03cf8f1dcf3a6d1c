#include "world/solids/Mesh.h"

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

}
}
