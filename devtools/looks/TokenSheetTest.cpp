/*
 * Renders the sheet of map tokens, saves its picture and expects no faults.
 */
#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(TokenSheetTest, showsAllThatStandsOnTheMap) {
    Picture sheet("TokenSheet.qml", {1280, 720});
    sheet.save(PICTURES "/tokens.png");
    EXPECT_EQ(sheet.faults(), "");
}

}
}
