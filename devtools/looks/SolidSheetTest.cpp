/*
 * Renders the sheet of solids, saves its picture and expects no faults.
 */
#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(SolidSheetTest, showsAllSolids) {
    Picture sheet("SolidSheet.qml", {1280, 720});
    sheet.save(PICTURES "/solids.png");
    EXPECT_EQ(sheet.faults(), "");
}

}
}
