#pragma once

#include "engine/frame/Frames.h"
#include "engine/window/FramePace.h"

#include <QElapsedTimer>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>

namespace Quillmere {

/// Shows the stage, and drives its frames.
class GameWindow : public QQuickWindow {
public:
    GameWindow(Frames& frames, QQuickItem& root);

    /// Nothing moves in a paused game, and the time that it sleeps is in no frame.
    void setPaused(bool paused);
    FramePace& pace() { return _pace; }

protected:
    bool event(QEvent* event) override;

private:
    void beforeDrawing();
    void runHidden();
    bool drawsTooEarly();

    Frames& _frames;
    SystemClock _clock; ///< the game's may stand still
    FramePace _pace{_clock};
    QElapsedTimer _sinceLastFrame;
    QTimer _whileHidden;
    QTimer _untilNextFrame;
    bool _paused = false;
    bool _drawn = false;
};

}
