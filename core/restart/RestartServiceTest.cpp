/*
 * Checks the order of a restart: listeners hear the announcement before the game is told to
 * restart.
 */
#include "core/restart/RestartService.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

// Plays both the game and a listener, so that both calls land in one list and their order shows.
struct Story : IRestartable, Listener {
    void restart() override { lines << "restart"; }
    void announced() { lines << "announced"; }
    QStringList lines;
};

TEST(RestartServiceTest, everybodyHearsOfARestartBeforeItBegins) {
    Story story;
    MessagingService messages;
    messages.AddListener(GeneralEvents::AppRestart, &story, &Story::announced);
    RestartService(story, messages).RestartApp();
    EXPECT_EQ(story.lines, QStringList({"announced", "restart"}));
}

}
}
