/*
 * Checks the chosen side in a window of 800 by 600, with words laid around the place. The sides
 * are tried in the order below, right, left, above, and the first one that costs nothing is
 * expected.
 */
#include "progression/tutorial/FreeSide.h"

#include "app/testing/TestTownView.h"
#include "app/testing/TestWindow.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(FreeSideTest, aHandComesFromTheFirstSideWithoutWordsAndWithinTheWindow) {
    const QString below = "Text { x: 370; y: 350; width: 60; height: 40; text: 'word' }";
    const QString right = "Text { x: 470; y: 280; width: 60; height: 40; text: 'word' }";
    const QString left = "Text { x: 270; y: 280; width: 60; height: 40; text: 'word' }";
    // At the lower edge a hand from below would cover y 590 to 710, mostly outside of the window.
    // From the right it covers 520 to 600 and just fits.
    const QRectF middle(350, 270, 100, 60), lowerEdge(350, 530, 100, 60);
    const struct {
        QString words;
        QRectF place;
        int turn;
    } cases[] = {
        {"", middle, 0},      {below, middle, 270}, {below + right, middle, 90}, {below + right + left, middle, 180},
        {"", lowerEdge, 270},
    };
    TestTownView game;
    TestWindow window(game, {800, 600});
    window.show();
    game.open();
    ASSERT_TRUE(game.runUntil([&] { return window.contentItem()->height() == 600; }));
    for (const auto& [words, place, turn] : cases) {
        auto& side = game.add<FreeSide>(("width: 800; height: 600; " + words + " FreeSide {}").toUtf8());
        side.choose(place, {80, 120}, true);
        EXPECT_EQ(side.property("turn").toInt(), turn) << qPrintable(words);
        // The cases share one window, and texts of hidden items are not counted, so these words
        // can't affect the next case.
        qobject_cast<QQuickItem*>(side.object())->setVisible(false);
    }
}

}
}
