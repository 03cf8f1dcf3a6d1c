/*
 * Shows a look or a given window, lets its animations go on by hand and grabs the result. Both
 * constructors capture the log around take(), then keep the warnings and errors for faults().
 * take() draws the window, advances it in fixed steps and draws it again before the grab.
 */
#include "engine/testing/Picture.h"

#include "engine/scene/Looks.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/HandAnimations.h"
#include "engine/window/GameWindow.h"

#include <QDeadlineTimer>
#include <QDir>
#include <QFileInfo>
#include <QGuiApplication>
#include <QQmlEngine>
#include <QQuickView>
#include <QThread>
#include <QThreadPool>

namespace Quillmere {

namespace {

bool hasOneColour(const QImage& image) {
    auto first = image.pixelColor(0, 0);
    for (int y = 0; y < image.height(); ++y)
        for (int x = 0; x < image.width(); ++x)
            if (image.pixelColor(x, y) != first) return false;
    return true;
}

// Asks for updates until three frames were shown, as one swap may still belong to an older state.
// After a minute it gives up without an error.
void draw(QQuickWindow& window) {
    // Signals of the last frames may arrive after this function has returned, so the counter is shared.
    const auto frames = std::make_shared<int>(0);
    const auto counting = QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [frames] { ++*frames; });
    const QDeadlineTimer limit(60'000);
    while (!limit.hasExpired() && *frames < 3) {
        window.update();
        QGuiApplication::processEvents();
        QThread::msleep(1);
    }
    QObject::disconnect(counting);
}

}

Picture::Picture(const QString& look, QSize size, const QVariantMap& properties, double seconds) {
    // The log must be captured before the source is set, because loading already warns about
    // missing files and wrong properties.
    CapturedLog log;
    QQuickView view;
    view.engine()->addImportPath("qrc:/");
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    // Initial properties take effect only when they are set before the source.
    view.setInitialProperties(properties);
    view.resize(size);
    view.setSource(Looks::urlOf(look));
    take(view, seconds);
    keepWarnings(log);
}

Picture::Picture(QQuickWindow& window, double seconds) {
    CapturedLog log;
    take(window, seconds);
    keepWarnings(log);
}

void Picture::take(QQuickWindow& window, double seconds) {
    constexpr double step = 0.1;
    // Takes over the animations before the window is shown, so they don't run on in real time
    // while it is drawn.
    HandAnimations animations;
    window.show();
    draw(window);
    // The default of 0.5 seconds makes five steps. In each, a GameWindow runs its own frame before
    // the QML animations advance.
    for (double passed = 0; passed < seconds; passed += step) {
        if (auto* game = qobject_cast<GameWindow*>(&window)) game->frames().run(step);
        animations.pass(step);
    }
    // Shadows are painted in the background.
    QThreadPool::globalInstance()->waitForDone();
    // What the background threads have painted reaches the window only with another drawing.
    draw(window);
    _image = window.grabWindow();
}

void Picture::keepWarnings(const CapturedLog& log) {
    // A machine without sound logs a warning once, which has nothing to do with the picture.
    for (const auto& line : log.lines)
        if (!line.starts_with("info: ") && !line.starts_with("warning: PulseAudio")) _warnings += line + "\n";
}

void Picture::save(const QString& path) const {
    QDir().mkpath(QFileInfo(path).path());
    _image.save(path);
}

std::string Picture::faults() const {
    // The check for a null image comes first, since hasOneColour() reads the pixel at 0, 0.
    if (_image.isNull()) return _warnings + "nothing was drawn";
    if (hasOneColour(_image)) return _warnings + "the picture has one colour only";
    return _warnings;
}

}
