#include "engine/testing/Picture.h"

#include "engine/testing/CapturedLog.h"

#include <QDeadlineTimer>
#include <QDir>
#include <QFileInfo>
#include <QGuiApplication>
#include <QQmlEngine>
#include <QQuickView>
#include <QThread>

namespace Quillmere {

namespace {

bool hasOneColour(const QImage& image) {
    auto first = image.pixelColor(0, 0);
    for (int y = 0; y < image.height(); ++y)
        for (int x = 0; x < image.width(); ++x)
            if (image.pixelColor(x, y) != first) return false;
    return true;
}

}

Picture::Picture(const QString& look, QSize size, const QVariantMap& properties, double seconds) {
    CapturedLog log;
    QQuickView view;
    view.engine()->addImportPath("qrc:/");
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    view.setInitialProperties(properties);
    view.resize(size);
    view.setSource(QUrl("qrc:/Fernhallow/" + look));
    take(view, seconds);
    keepWarnings(log);
}

Picture::Picture(QQuickWindow& window, double seconds) {
    CapturedLog log;
    take(window, seconds);
    keepWarnings(log);
}

void Picture::take(QQuickWindow& window, double seconds) {
    window.show();
    window.grabWindow(); // The first frame takes long, and animations would start late.
    for (QDeadlineTimer end(qint64(seconds * 1000)); !end.hasExpired(); QThread::msleep(1))
        QGuiApplication::processEvents();
    _image = window.grabWindow();
}

void Picture::keepWarnings(const CapturedLog& log) {
    for (const auto& line : log.lines)
        if (!line.starts_with("info: ")) _warnings += line + "\n";
}

void Picture::save(const QString& path) const {
    QDir().mkpath(QFileInfo(path).path());
    _image.save(path);
}

std::string Picture::faults() const {
    if (_image.isNull()) return _warnings + "nothing was drawn";
    if (hasOneColour(_image)) return _warnings + "the picture has one colour only";
    return _warnings;
}

}
