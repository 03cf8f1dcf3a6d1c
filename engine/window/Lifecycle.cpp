#include "engine/window/Lifecycle.h"

#include "engine/events/Guard.h"

#include <QPointer>

namespace Quillmere {

void Lifecycle::follow(QWindow& window) {
    connect(qApp, &QGuiApplication::applicationStateChanged, this,
            [this, window = QPointer(&window)](Qt::ApplicationState state) {
                if (!window) return;
                const bool away = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
                setPaused(away || window->visibility() == QWindow::Minimized);
                setFocused(state == Qt::ApplicationActive);
            });
    connect(&window, &QWindow::visibilityChanged, this,
            [this](QWindow::Visibility visibility) { setPaused(visibility == QWindow::Minimized); });
}

void Lifecycle::setPaused(bool isPaused) {
    if (isPaused == std::exchange(_paused, isPaused)) return;
    if (isPaused) {
        guarded(pausing);
        guarded(paused);
    } else {
        guarded(resumed);
    }
}

void Lifecycle::setFocused(bool isFocused) {
    if (isFocused != std::exchange(_focused, isFocused)) guarded([&] { focusChanged(isFocused); });
}

void Lifecycle::quit() {
    if (std::exchange(_quitting, true)) return;
    guarded(pausing);
    guarded(quitting);
    QCoreApplication::quit();
}

}
