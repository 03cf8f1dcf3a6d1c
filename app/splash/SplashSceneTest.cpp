/*
 * Renders the splash scene at 960 by 540, keeps the picture and expects no faults.
 */
#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(SplashSceneTest, showsTheTitleOverALivingDiorama) {
    Picture splash("app/splash/SplashScene.qml", {960, 540}, {}, 1.5);
    splash.save(PICTURES "/splash.png");
    EXPECT_EQ(splash.faults(), "");
}

}
}
