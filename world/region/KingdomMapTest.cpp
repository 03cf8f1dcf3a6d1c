#include "engine/testing/Picture.h"

#include <QVector3D>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(KingdomMapTest, isDrawnWithoutFaultInEveryShapeOfTheWindow) {
    const std::tuple<const char*, QSize, double, double> pictures[] = {
        {"wide", {1280, 720}, 140, -46}, {"tall", {608, 1080}, 165, -40}, {"islands", {1280, 720}, 140, 106}};
    for (const auto& [name, size, distance, z] : pictures) {
        Picture map("world/region/MapPicture.qml", size, {{"distance", distance}, {"target", QVector3D(0, 0, float(z))}},
                    0.1);
        map.save(QString(PICTURES "/map-%1.png").arg(name));
        EXPECT_EQ(map.faults(), "") << name;
    }
}

}
}
