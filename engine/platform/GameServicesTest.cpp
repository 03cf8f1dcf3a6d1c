/*
 * Checks that a refusal comes once, not within the call, and not to a listener that has ended.
 */
#include "engine/platform/GameServices.h"

#include <QCoreApplication>

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct Player : Listener {};

TEST(GameServicesTest, answerOnceAndLaterAndOnlyWhoIsStillThere) {
    GameServices services;
    int answers = 0;
    const auto refused = [&](bool signedIn, const QString&) { answers += signedIn ? 100 : 1; };
    const Player player;
    services.signIn({player, refused});
    // This Player ends with the statement, before its answer is due.
    services.signIn({Player(), refused});
    EXPECT_EQ(answers, 0);
    // Further rounds would let a repeated answer show up in the count.
    for (int i = 0; i < 3; ++i)
        QCoreApplication::processEvents();
    EXPECT_EQ(answers, 1);
}

}
}
