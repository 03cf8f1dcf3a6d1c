#include "devtools/looks/ObjectToTextureRenderer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(ObjectToTextureRendererTest, drawsTheObjectInTheMiddleAndNothingAroundIt) {
    const ObjectToTextureRenderer renderer{.renderScale = {0.05f, 0.05f, 0.05f},
                                           .textureFormat = QImage::Format_ARGB32};
    const QImage mill = renderer.Render("Mill.qml", {{"pace", 0}});
    mill.save(PICTURES "/rendered-mill.png");
    ASSERT_EQ(mill.size(), QSize(128, 128));
    EXPECT_EQ(mill.pixelColor(64, 56).alpha(), 255);
    EXPECT_EQ(mill.pixelColor(2, 125).alpha(), 0);
    EXPECT_ANY_THROW(renderer.Render("Nothing.qml"));
}

}
}
