#pragma once

#include "app/testing/TestWorld.h"
#include "engine/testing/Picture.h"
#include "engine/testing/UnreadableTexts.h"
#include "engine/window/GameWindow.h"

#include <gtest/gtest.h>

namespace Quillmere {

/// A size of window in which the interface must fit, and the language to test there.
struct WindowCase {
    const char* name;
    QSize size;
    QLocale::Language language;

    static std::string nameOf(const testing::TestParamInfo<WindowCase>& info) { return info.param.name; }
    friend void PrintTo(const WindowCase& window, std::ostream* out) { *out << window.name; }
};

inline const WindowCase everyWindow[] = {
    {"wide", {1280, 720}, QLocale::English},  {"tall", {608, 1080}, QLocale::German},
    {"tablet", {1024, 768}, QLocale::German}, {"small", {360, 640}, QLocale::German},
    {"low", {640, 360}, QLocale::German},
};

/// Shows a game that runs without a program.
class TestWindow : public GameWindow {
public:
    TestWindow(TestWorld& game, QSize size) : GameWindow(game.frames, game.stage.root()), _root(game.stage.root()) {
        setColor("#b5d98c");
        resize(size);
        game.screen.set(size, 96);
    }

    /// Saves a picture for people to look at, and expects no warnings and only readable texts.
    void expectGood(const QString& picture) {
        const Picture taken(*this, 0.8);
        taken.save(PICTURES "/" + picture + ".png");
        EXPECT_EQ(taken.faults(), "") << picture.toStdString();
        EXPECT_EQ(unreadableTexts(_root), "") << picture.toStdString();
    }

private:
    const QQuickItem& _root;
};

}
