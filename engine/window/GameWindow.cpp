#include "engine/window/GameWindow.h"

#include <QEvent>

namespace Quillmere {

GameWindow::GameWindow(Frames& frames, QQuickItem& root) : _frames(frames) {
    root.setParentItem(contentItem());
    const auto fill = [this, &root] { root.setSize(contentItem()->size()); };
    connect(contentItem(), &QQuickItem::widthChanged, &root, fill);
    connect(contentItem(), &QQuickItem::heightChanged, &root, fill);
    fill();
    _sinceLastFrame.start();
    _sinceLastTouch.start();
    // A window that nobody sees gets no requests to draw.
    connect(&_whileHidden, &QTimer::timeout, this, &GameWindow::runHidden);
    _whileHidden.start(16);
}

void GameWindow::setPaused(bool paused) {
    _paused = paused;
    _sinceLastFrame.restart();
    if (!paused) update();
}

void GameWindow::beforeDrawing() {
    _frames.beforeDrawing(double(_sinceLastFrame.nsecsElapsed()) * 1e-9);
    _sinceLastFrame.restart();
}

void GameWindow::runHidden() {
    if (_paused || isExposed()) return;
    beforeDrawing();
    _frames.afterDrawing();
}

bool GameWindow::isResting() const {
    constexpr qint64 minute = 60'000;
    return _sinceLastTouch.hasExpired(minute);
}

bool GameWindow::event(QEvent* event) {
    if (event->isInputEvent()) _sinceLastTouch.restart();
    if (event->type() == QEvent::UpdateRequest && isResting() && (_skipped = !_skipped)) {
        requestUpdate();
        return true;
    }
    // The first exposure draws at once, without a request.
    const bool draws = event->type() == QEvent::UpdateRequest ||
                       (event->type() == QEvent::Expose && isExposed() && !std::exchange(_drawn, true));
    if (!draws || _paused) return QQuickWindow::event(event);
    beforeDrawing();
    const bool handled = QQuickWindow::event(event);
    _frames.afterDrawing();
    update();
    return handled;
}

}
