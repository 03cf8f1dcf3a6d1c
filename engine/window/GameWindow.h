#pragma once

#include "engine/frame/Frames.h"

#include <QElapsedTimer>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>

namespace Quillmere {

/// Shows the stage, and drives its frames with the screen's own rhythm; with half of it when nobody touched the game
/// for a while.
class GameWindow : public QQuickWindow {
public:
    GameWindow(Frames& frames, QQuickItem& root);

    /// Nothing moves in a paused game, and the time that it sleeps is in no frame.
    void setPaused(bool paused);

protected:
    bool event(QEvent* event) override;

private:
    void beforeDrawing();
    void runHidden();
    bool isResting() const;

    Frames& _frames;
    QElapsedTimer _sinceLastFrame;
    QElapsedTimer _sinceLastTouch;
    QTimer _whileHidden;
    bool _paused = false;
    bool _drawn = false;
    bool _skipped = false;
};

}
