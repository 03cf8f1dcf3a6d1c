#pragma once

#include <QFont>
#include <QQuickItem>

namespace Quillmere {

/// One line for each text in sight that is cut, wider than its place, or drawn below 11 pixels on the smallest
/// screen.
inline std::string unreadableTexts(const QQuickItem& item) {
    constexpr double smallestScale = 0.7;
    if (!item.isVisible() || item.opacity() == 0) return {};
    std::string faults;
    if (const QString text = item.property("text").toString(); item.inherits("QQuickText") && !text.isEmpty()) {
        const bool shrinks = item.property("fontSizeMode").toInt() != 0;
        const int size = item.property("font").value<QFont>().pixelSize();
        const int smallest = shrinks ? std::min(size, item.property("minimumPixelSize").toInt()) : size;
        if (smallest * smallestScale < 11) faults += "too small: " + text.toStdString() + "\n";
        if (item.property("truncated").toBool() || item.property("contentWidth").toDouble() > item.width() + 2)
            faults += "cut: " + text.toStdString() + "\n";
    }
    for (const QQuickItem* child : item.childItems())
        faults += unreadableTexts(*child);
    return faults;
}

}
