/*
 * Renders the same sheet of widgets at 1280 by 720 and at 608 by 1080, and expects no faults in
 * either shape.
 */
#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(WidgetSheetTest, showsAllWidgetsWide) {
    Picture sheet("WidgetSheet.qml", {1280, 720});
    sheet.save(PICTURES "/widgets-wide.png");
    EXPECT_EQ(sheet.faults(), "");
}

TEST(WidgetSheetTest, showsAllWidgetsTall) {
    Picture sheet("WidgetSheet.qml", {608, 1080});
    sheet.save(PICTURES "/widgets-tall.png");
    EXPECT_EQ(sheet.faults(), "");
}

}
}
