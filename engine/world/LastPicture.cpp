#include "engine/world/LastPicture.h"

#include <QQuickItem>
#include <QQuickWindow>
#include <QRunnable>
#include <QSemaphore>

namespace Quillmere {

namespace {

/// Runs on the thread that draws, between two pictures. A window that draws nothing drops it at once.
struct BetweenPictures : QRunnable {
    explicit BetweenPictures(QSemaphore& reached) : reached(reached) {}
    ~BetweenPictures() override { reached.release(); }
    void run() override {}

    QSemaphore& reached;
};

}

void LastPicture::enabled() { _window = qobject_cast<QQuickItem*>(object())->window(); }

void LastPicture::tornDown() {
    if (!_window) return;
    QSemaphore reached;
    _window->scheduleRenderJob(new BetweenPictures(reached), QQuickWindow::NoStage);
    reached.acquire();
}

}
