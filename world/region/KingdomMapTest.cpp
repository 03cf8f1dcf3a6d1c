#include "engine/testing/Picture.h"

#include <QVector3D>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(KingdomMapTest, isDrawnWithoutFaultInEveryShapeOfTheWindow) {
    const std::tuple<const char*, QSize, double, double> pictures[] = {
        {"wide", {1280, 720}, 113, 0}, {"tall", {608, 1080}, 167, 0}, {"islands", {1280, 720}, 125, 106}};
    for (const auto& [name, size, distance, z] : pictures) {
        const QVariantMap view{{"distance", distance}, {"target", QVector3D(0, 0, float(z))}, {"revealed", z > 100}};
        Picture map("MapPicture.qml", size, view, 0.1);
        map.save(QString(PICTURES "/map-%1.png").arg(name));
        EXPECT_EQ(map.faults(), "") << name;
    }
}

}
}
