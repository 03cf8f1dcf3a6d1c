/*
 * Checks the order in which back key presses run the registered actions, and what a block, a
 * removal or a vanished object changes about it. Each window appends its name to one shared string
 * when it is closed, so a single comparison shows both which actions ran and in what order.
 */
#include "ui/back/BackActionService.h"

#include "core/blocking/BlockableService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct BackActionServiceTest : testing::Test {
    struct Window : Listener {
        Window(QString& story, QString name) : story(story), name(std::move(name)) {}
        void close() { story += name; }
        QString& story;
        QString name;
    };

    void pressBack(int times = 1) {
        while (times--)
            service.CheckBackActionOnKeyUp(Qt::Key_Escape);
    }

    // The windows and both services hold references to members declared before them, so this order
    // must be kept.
    QString story;
    Window a{story, "a"}, b{story, "b"}, quit{story, "quit"};
    BlockableService::Settings blocking;
    BlockableService blockables{blocking};
    BackActionService::Settings settings{{Qt::Key_Escape}};
    BackActionService service{settings, blockables};
};

// Key_A is not among the settings' codes and closes nothing. Of the three presses the first runs
// b, the second a, and the third finds neither an action nor a default. The fourth runs quit.
TEST_F(BackActionServiceTest, undoesTheLatestFirstAndThenTheDefault) {
    service.AddBackAction(&a, &Window::close);
    service.AddBackAction(&b, &Window::close);
    service.CheckBackActionOnKeyUp(Qt::Key_A);
    pressBack(3);
    service.SetDefaultBackAction({&quit, &Window::close});
    pressBack();
    EXPECT_EQ(story, "baquit");
}

// The stack is a, b, a. The first removal takes out both entries of a and the second finds none,
// so of the two presses one runs b and the other does nothing.
TEST_F(BackActionServiceTest, removesEveryOccurrenceOfAnAction) {
    for (Window* window : {&a, &b, &a})
        service.AddBackAction(window, &Window::close);
    service.RemoveBackAction(&a, &Window::close);
    service.RemoveBackAction(&a, &Window::close);
    pressBack(2);
    EXPECT_EQ(story, "b");
}

// The action of a survives the blocked press, which runs quit, and is run by the press after the
// block.
TEST_F(BackActionServiceTest, doesOnlyTheDefaultWhileBlocked) {
    service.AddBackAction(&a, &Window::close);
    service.SetDefaultBackAction({&quit, &Window::close});
    blockables.SetBlockable("BackAction", true);
    pressBack();
    blockables.SetBlockable("BackAction", false);
    pressBack();
    EXPECT_EQ(story, "quita");
}

// The newest action belongs to a window that is destroyed at the end of the inner block. The one
// press must still reach a.
TEST_F(BackActionServiceTest, passesOverWhatIsGone) {
    service.AddBackAction(&a, &Window::close);
    {
        Window gone(story, "gone");
        service.AddBackAction(&gone, &Window::close);
    }
    pressBack();
    EXPECT_EQ(story, "a");
}

}
}
