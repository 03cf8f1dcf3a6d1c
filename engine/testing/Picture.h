#pragma once

#include <QImage>
#include <QVariantMap>

#include <string>

class QQuickWindow;

namespace Quillmere {

class CapturedLog;

/// A picture of a look in a window of its own, saved as PNG for people to look at.
///
///     Picture sheet("WidgetSheet.qml", {1280, 720});
///     sheet.save(PICTURES "/widgets.png");
///     EXPECT_EQ(sheet.faults(), "");
class Picture {
public:
    /// `look` is a bare name. Animations go on for `seconds` before the picture is taken.
    Picture(const QString& look, QSize size, const QVariantMap& properties = {}, double seconds = 0.5);
    /// Takes a picture of a window that the test has filled.
    explicit Picture(QQuickWindow& window, double seconds = 0.5);

    const QImage& image() const { return _image; }
    void save(const QString& path) const;

    /// The warnings that were logged while the look was shown, and one when it shows a single colour. Empty when all is
    /// well.
    std::string faults() const;

private:
    void take(QQuickWindow& window, double seconds);
    void keepWarnings(const CapturedLog& log);

    QImage _image;
    std::string _warnings;
};

}
