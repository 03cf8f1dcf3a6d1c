/*
 * Renders the title in a wide and a tall format, keeps a picture of each and expects no faults.
 */
#include "engine/testing/Picture.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(TitleLookTest, showsTheTitleOverItsDiorama) {
    for (const auto& [name, size] : {std::pair("wide", QSize(1280, 720)), {"tall", {608, 1080}}}) {
        Picture title("TitleLook.qml", size, {}, 0.5);
        title.save(QString(PICTURES "/title-%1.png").arg(name));
        EXPECT_EQ(title.faults(), "");
    }
}

}
}
