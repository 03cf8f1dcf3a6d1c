#include "engine/window/GameWindow.h"

#include "engine/scene/SceneTree.h"

#include <QAbstractAnimation>
#include <QKeyEvent>
#include <QOpenGLContext>
#include <QOpenGLFunctions>
#include <QQuickGraphicsConfiguration>
#include <QRegularExpression>
#include <QScreen>

#include <cmath>

namespace Quillmere {

namespace {

bool runsForEver(const QObject& object) {
    if (const auto* animation = qobject_cast<const QAbstractAnimation*>(&object))
        return animation->totalDuration() < 0 && animation->state() == QAbstractAnimation::Running;
    const bool isEndless = object.property("loops").toInt() < 0 || object.inherits("QQuickFrameAnimation");
    return isEndless && object.property("running").toBool() && !object.property("paused").toBool();
}

bool isForFullScreen(const QKeyEvent& event) {
    const bool isEnter = event.key() == Qt::Key_Return || event.key() == Qt::Key_Enter;
    return !event.isAutoRepeat() && (event.key() == Qt::Key_F11 || (isEnter && event.modifiers() & Qt::AltModifier));
}

}

GameWindow::GameWindow(Frames& frames, QQuickItem& root) : _frames(frames) {
    spareMemory();
    connect(this, &QQuickWindow::sceneGraphInitialized, this, &GameWindow::askForGraphicsCard, Qt::DirectConnection);
    root.setParentItem(contentItem());
    const auto fill = [this, &root] { root.setSize(contentItem()->size()); };
    connect(contentItem(), &QQuickItem::widthChanged, &root, fill);
    connect(contentItem(), &QQuickItem::heightChanged, &root, fill);
    fill();
    _sinceLastFrame.start();
    // A hidden window gets no requests to draw, so a timer runs its frames.
    connect(&_whileHidden, &QTimer::timeout, this, &GameWindow::runHidden);
    _whileHidden.start(16);
    _untilNextFrame.setSingleShot(true);
    _untilNextFrame.setTimerType(Qt::PreciseTimer);
    connect(&_untilNextFrame, &QTimer::timeout, this, &QWindow::requestUpdate);
}

void GameWindow::spareMemory() {
    // Small pictures share a texture, which would be as large as the window.
    qputenv("QSG_ATLAS_WIDTH", "1024");
    qputenv("QSG_ATLAS_HEIGHT", "512");
    // The interface is drawn from back to front and clips only upright boxes, so it needs no depth or stencil buffer.
    // The 3D views have their own.
    QSurfaceFormat flat = requestedFormat();
    flat.setDepthBufferSize(0);
    flat.setStencilBufferSize(0);
    setFormat(flat);
    QQuickGraphicsConfiguration graphics;
    graphics.setDepthBufferFor2D(false);
    setGraphicsConfiguration(graphics);
}

/// Runs on the render thread, which alone has the OpenGL context.
void GameWindow::askForGraphicsCard() {
    QOpenGLContext* openGL = QOpenGLContext::currentContext();
    const QString name = openGL ? reinterpret_cast<const char*>(openGL->functions()->glGetString(GL_RENDERER)) : "";
    const bool found = !name.contains(QRegularExpression("llvmpipe|softpipe|SwiftShader"));
    QMetaObject::invokeMethod(this, [this, found] {
        _hasGraphicsCard = found;
        _frames.pace().setDrawnByProcessor(!found);
        emit graphicsKnown();
    });
}

void GameWindow::setPaused(bool paused) {
    _paused = paused;
    _sinceLastFrame.restart();
    paused ? _whileHidden.stop() : _whileHidden.start();
    paused ? holdAnimations() : releaseAnimations();
    if (!paused) update();
}

/// Pauses endless animations, for Qt runs them in a hidden window too, which would keep the processor busy.
void GameWindow::holdAnimations() {
    forEachBelow(*contentItem(), [this](QObject& object) {
        if (!runsForEver(object)) return;
        QMetaObject::invokeMethod(&object, "pause");
        _heldAnimations << &object;
    });
}

void GameWindow::releaseAnimations() {
    for (const QPointer<QObject>& animation : std::exchange(_heldAnimations, {}))
        if (animation) QMetaObject::invokeMethod(animation, "resume");
}

void GameWindow::beforeDrawing() {
    _frames.pace().frameBegins();
    _frames.beforeDrawing(double(_sinceLastFrame.nsecsElapsed()) * 1e-9);
    _sinceLastFrame.restart();
}

void GameWindow::runHidden() {
    if (_paused || isExposed()) return;
    beforeDrawing();
    _frames.afterDrawing();
}

bool GameWindow::drawsTooEarly() {
    const double wait = _frames.pace().secondsToWait(screen() ? screen()->refreshRate() : 60);
    if (wait > 0) _untilNextFrame.start(int(std::ceil(wait * 1000)));
    return wait > 0;
}

/// Restores the full frame rate at once when the window gets the focus or any input.
void GameWindow::followPlayer(const QEvent& event) {
    const bool comes = event.type() == QEvent::FocusIn, leaves = event.type() == QEvent::FocusOut;
    if (comes || leaves) _frames.pace().setFocused(comes);
    if (comes || event.isInputEvent()) {
        _frames.pace().touched();
        if (_untilNextFrame.isActive()) _untilNextFrame.start(0);
    }
}

/// Qt takes the place of a finger for that of the mouse, and would leave what lies there highlighted.
void GameWindow::forgetFinger() {
    QEvent leave(QEvent::Leave);
    QQuickWindow::event(&leave);
}

bool GameWindow::event(QEvent* event) {
    followPlayer(*event);
    if (event->type() == QEvent::KeyPress && isForFullScreen(static_cast<const QKeyEvent&>(*event))) {
        toggleFullScreen();
        return true;
    }
    if (event->type() == QEvent::UpdateRequest && drawsTooEarly()) return true;
    // The first exposure draws at once, without a request.
    const bool draws = event->type() == QEvent::UpdateRequest ||
                       (event->type() == QEvent::Expose && isExposed() && !std::exchange(_drawn, true));
    if (!draws || _paused) {
        const bool handled = QQuickWindow::event(event);
        if (event->type() == QEvent::TouchEnd || event->type() == QEvent::TouchCancel) forgetFinger();
        return handled;
    }
    beforeDrawing();
    const bool handled = QQuickWindow::event(event);
    _frames.afterDrawing();
    update();
    return handled;
}

}
