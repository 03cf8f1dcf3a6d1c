#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(TitleLookTest, showsTheTitleOverALivingDiorama) {
    Picture title("app/splash/TitleLook.qml", {960, 540}, {}, 1.5);
    title.save(PICTURES "/title.png");
    EXPECT_EQ(title.faults(), "");
}

}
}
