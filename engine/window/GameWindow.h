#pragma once

#include "engine/frame/Frames.h"

#include <QElapsedTimer>
#include <QPointer>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>

namespace Quillmere {

/// Shows the stage, and drives its frames.
class GameWindow : public QQuickWindow {
    Q_OBJECT
    /// Without a graphics card the processor draws, in the game's own memory. Known from the first picture on.
    Q_PROPERTY(bool hasGraphicsCard MEMBER _hasGraphicsCard NOTIFY graphicsKnown)
public:
    GameWindow(Frames& frames, QQuickItem& root);

    /// Stops or resumes all frames. The paused time is added to no frame.
    void setPaused(bool paused);
    Frames& frames() { return _frames; }

    /// Toggles full screen, as F11 and Alt+Enter do. A maximised window is maximised again afterwards.
    Q_INVOKABLE void toggleFullScreen() { setWindowStates(windowStates() ^ Qt::WindowFullScreen); }

signals:
    void graphicsKnown();

protected:
    bool event(QEvent* event) override;

private:
    void spareMemory();
    void askForGraphicsCard();
    void beforeDrawing();
    void runHidden();
    void holdAnimations();
    void releaseAnimations();
    bool drawsTooEarly();
    void followPlayer(const QEvent& event);
    void forgetFinger();

    Frames& _frames;
    QElapsedTimer _sinceLastFrame;
    QTimer _whileHidden;
    QTimer _untilNextFrame;
    QList<QPointer<QObject>> _heldAnimations;
    bool _paused = false;
    bool _drawn = false;
    bool _hasGraphicsCard = false;
};

}
