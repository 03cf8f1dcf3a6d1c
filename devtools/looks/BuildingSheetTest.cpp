#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(BuildingSheetTest, showsTheThreeLooksOfEveryTrade) {
    Picture sheet("BuildingSheet.qml", {1600, 900}, {}, 0.1);
    sheet.save(PICTURES "/buildings.png");
    EXPECT_EQ(sheet.faults(), "");
}

TEST(BuildingSheetTest, showsPlotsTheTownHallAndTheStagesOfTheWorkersHouse) {
    Picture sheet("BuildingSheet.qml", {1280, 500},
                  {{"looks", QStringList{"WorkerHouse", "TownHallHouse"}},
                   {"stages", 7},
                   {"columns", 7},
                   {"first", 0},
                   {"distance", 105}},
                  0.1);
    sheet.save(PICTURES "/stages.png");
    EXPECT_EQ(sheet.faults(), "");
}

}
}
