#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(BossTownPicturesTest, theTownsAreDrawnWideAndTall) {
    for (const QString layout : {"GrasSettingTownLayoutBoss", "IslandSettingTownLayoutBoss"}) {
        const auto take = [&](const char* shape, QSize size, double distance) {
            const Picture town("TownPicture.qml", size,
                               {{"layout", layout}, {"level", 30}, {"visualsLevel", 3}, {"distance", distance}}, 0.1);
            town.save(QStringLiteral(PICTURES "/%1-%2.png").arg(layout, shape));
            EXPECT_EQ(town.faults(), "");
        };
        take("wide", {1280, 720}, 84);
        take("tall", {608, 1080}, 110);
        take("small", {514, 914}, 110);
    }
}

}
}
