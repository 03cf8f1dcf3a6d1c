/*
 * Builds flat roofs as casters, computes one picture of them and reads heights back at places on
 * the ground. The light falls at 45 degrees along x, so each shadow moves by exactly the height of
 * its roof, and the expected places can be worked out by hand.
 */
#include "world/shapes/ShadowPicture.h"

#include "world/shapes/Mesh.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// A flat roof of 4 by 4 metres that floats above this place.
ShadowCaster roofAt(QVector3D place) {
    Mesh roof;
    roof.lid({{2, 0, 2}, {2, 0, -2}, {-2, 0, -2}, {-2, 0, 2}});
    roof.finish(Qt::white);
    const auto bytesOf = [](const auto& list) {
        return QByteArray(reinterpret_cast<const char*>(list.data()), qsizetype(list.size() * sizeof(list[0])));
    };
    ShadowCaster caster{bytesOf(roof.vertices()), sizeof(Mesh::Vertex), bytesOf(roof.indices()), false, {}};
    caster.place.translate(place);
    return caster;
}

/// The height of what blocks the ray that ends at this place of the ground.
double blockedAt(const ShadowPicture& picture, QPointF place) {
    // Pixels are square, so the scale of the width serves both axes. Clamping then continues the
    // border beyond the picture.
    const QPointF pixel = (place - picture.area.topLeft()) * picture.size.width() / picture.area.width();
    const int x = std::clamp(int(pixel.x()), 0, picture.size.width() - 1);
    const int y = std::clamp(int(pixel.y()), 0, picture.size.height() - 1);
    const qsizetype at = 4 * (qsizetype(y) * picture.size.width() + x);
    return quint8(picture.rgba[at]) ? quint8(picture.rgba[at + 1]) * ShadowPicture::greatestHeight / 255 : 0;
}

TEST(ShadowPictureTest, shadowsFallAlongTheSunAndOnlyWithinTheLimit) {
    const QVector3D sun = QVector3D(1, -1, 0).normalized();
    const auto picture =
        ShadowPicture::of({roofAt({0, 10, 0}), roofAt({5, 4, 0}), roofAt({0, 0.05f, 20}), roofAt({45, 5, 30})}, sun,
                          {-50, -50, 100, 100});
    EXPECT_EQ(blockedAt(picture, {0.5, 0}), 0) << "under the high roof";
    // The roof at height 10 shades x from 8 to 12, the one at height 4 from 7 to 11. Both cover
    // 9.5, only the lower one 7.5.
    EXPECT_NEAR(blockedAt(picture, {9.5, 0}), 10, 0.2) << "the higher of two";
    EXPECT_NEAR(blockedAt(picture, {7.5, 0}), 4, 0.2);
    EXPECT_EQ(blockedAt(picture, {0, 20}), 0) << "a path casts none";
    // This shadow reaches from 48 to 52, but the limit cuts it at 50.
    EXPECT_NEAR(blockedAt(picture, {49, 30}), 5, 0.2);
    EXPECT_EQ(blockedAt(picture, {500, 30}), 0) << "the border, which goes on for ever";
}

}
}
