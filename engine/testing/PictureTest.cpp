/*
 * Makes pictures that must fail, by a missing file, a property of the wrong type, an empty icon
 * and an unknown icon name, and looks for each cause in faults().
 */
#include "engine/testing/Picture.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::HasSubstr;

TEST(PictureTest, findsLooksThatFail) {
    EXPECT_THAT(Picture("Missing.qml", {60, 60}, {}, 0.1).faults(), HasSubstr("Missing.qml"));
    EXPECT_THAT(Picture("Panel.qml", {60, 60}, {{"radius", "round"}}, 0.1).faults(), HasSubstr("radius"));
    EXPECT_THAT(Picture("Icon.qml", {60, 60}, {}, 0.1).faults(), HasSubstr("one colour"));
    EXPECT_THAT(Picture("Icon.qml", {60, 60}, {{"name", "unheard-of"}}, 0.1).faults(), HasSubstr("unheard-of.svg"));
}

}
}
