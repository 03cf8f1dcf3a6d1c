#pragma once

#include "engine/frame/Frames.h"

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

protected:
    bool event(QEvent* event) override;

private:
    void beforeDrawing();
    void runHidden();
    bool drawsTooEarly();

    Frames& _frames;
    QElapsedTimer _sinceLastFrame;
    QTimer _whileHidden;
    QTimer _untilNextFrame;
    bool _paused = false;
    bool _drawn = false;
};

}
