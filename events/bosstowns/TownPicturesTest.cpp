/*
 * Draws every town layout in the resources at level 30 in four combinations of window size and
 * distance, saves each picture as a PNG and expects no faults.
 */
#include "engine/testing/Picture.h"

#include <QDir>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// Pictures of all fully grown towns. The test is in this folder because the bosses' looks are.
struct TownPicturesTest : testing::TestWithParam<QString> {};

TEST_P(TownPicturesTest, isDrawnWideTallAndFromAfar) {
    const auto take = [&](const char* shape, QSize size, double distance) {
        const Picture town("TownPicture.qml", size,
                           {{"layout", GetParam()}, {"level", 30}, {"visualsLevel", 3}, {"distance", distance}}, 0.1);
        town.save(QStringLiteral(PICTURES "/%1-%2.png").arg(GetParam(), shape));
        EXPECT_EQ(town.faults(), "");
    };
    take("wide", {1280, 720}, 84);
    take("tall", {608, 1080}, 110);
    take("small", {514, 914}, 110);
    take("far", {1280, 720}, 200);
}

// Each file name without its ending is a layout, so a new town file is tested without a change
// here.
QStringList everyLayout() { return QDir(":/Fernhallow/content/towns").entryList().replaceInStrings(".json", ""); }

// GoogleTest allows only letters, digits and underscores in these names, which binds the names of
// the layout files too.
INSTANTIATE_TEST_SUITE_P(, TownPicturesTest, testing::ValuesIn(everyLayout()),
                         [](const auto& each) { return each.param.toStdString(); });

}
}
