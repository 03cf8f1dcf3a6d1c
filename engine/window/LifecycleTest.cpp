#include "engine/window/Lifecycle.h"

#include <gtest/gtest.h>
#include <memory>

namespace Quillmere {
namespace {

struct LifecycleTest : testing::Test, Listener {
    LifecycleTest() {
        lifecycle.pausing.add(*this, [this] { story += "pausing "; });
        lifecycle.paused.add(*this, [this] { story += "paused "; });
        lifecycle.resumed.add(*this, [this] { story += "resumed "; });
        lifecycle.quitting.add(*this, [this] { story += "quitting "; });
    }
    Lifecycle lifecycle;
    QString story;
};

TEST_F(LifecycleTest, pausesAndResumesInTurn) {
    lifecycle.setPaused(false);
    lifecycle.setPaused(true);
    lifecycle.setPaused(true);
    lifecycle.setPaused(false);
    EXPECT_EQ(story, "pausing paused resumed ");
}

TEST_F(LifecycleTest, finishesGrantsBeforeItQuitsOnce) {
    lifecycle.quit();
    lifecycle.quit();
    EXPECT_EQ(story, "pausing quitting ");
}

TEST_F(LifecycleTest, forgetsAWindowThatIsGone) {
    lifecycle.follow(*std::make_unique<QWindow>());
    emit qApp->applicationStateChanged(Qt::ApplicationSuspended);
    EXPECT_EQ(story, "");
}

}
}
