#include "engine/world/LastPicture.h"

#include <QQuickItem>
#include <QQuickWindow>
#include <QRunnable>
#include <QSemaphore>

namespace Quillmere {

namespace {

/// A job for the render thread that signals when no frame is being drawn. A window that draws nothing deletes it at
/// once.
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
