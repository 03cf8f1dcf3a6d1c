#include "world/ViewKeeper.h"

#include "engine/scene/Looks.h"
#include "engine/scene/Stage.h"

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

/// Waits while a frame is being drawn, for the render thread would go on using the data of a destroyed view.
void finishPicture(QQuickWindow& window) {
    QSemaphore reached;
    window.scheduleRenderJob(new BetweenPictures(reached), QQuickWindow::NoStage);
    reached.acquire();
}

/// Draws a view that has lost its world for two pictures, behind everything else, and then destroys it.
class EmptyView : public QQuickItem {
public:
    EmptyView(QQuickItem& view, QQuickWindow& window, Stage& stage)
        : QQuickItem(&stage.root()), _frames(stage.frames()), _window(&window) {
        setZ(-1);
        view.setParent(this);
        view.setParentItem(this);
        connect(&window, &QQuickWindow::frameSwapped, this, &EmptyView::countPicture);
    }
    ~EmptyView() override {
        if (_window) finishPicture(*_window);
    }

private:
    void countPicture() {
        // The first picture may have been begun before the models were destroyed.
        if (++_pictures == 2) _frames.destroy(this);
    }

    Frames& _frames;
    QPointer<QQuickWindow> _window;
    int _pictures = 0;
};

}

void ViewKeeper::classBegin() {
    Component::classBegin();
    QQmlComponent look(qmlEngine(this), Looks::urlOf("WorldView.qml"));
    QObject* view = look.createWithInitialProperties({{"world", QVariant::fromValue(object())}});
    view->setParent(object());
    _view = qobject_cast<QQuickItem*>(view);
}

void ViewKeeper::enabled() {
    // A Loader that drops a hidden world takes it out of the window first, and so enables it once more.
    if (_window || !_view->window()) return;
    _window = _view->window();
    ++_shownViews;
    connect(_view, &QObject::destroyed, [] { --_shownViews; });
}

void ViewKeeper::tornDown() {
    if (!_view || !_window) return;
    if (_shownViews > 1)
        new EmptyView(*_view, *_window, stage());
    else
        finishPicture(*_window);
}

}
