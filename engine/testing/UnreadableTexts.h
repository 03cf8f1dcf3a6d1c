#pragma once

#include <QFont>
#include <QQuickItem>

namespace Quillmere {

/// One line for each text in sight that is cut, wider than its place or its button, or drawn below 11 pixels on the
/// smallest screen. `button` is the one that the item stands in. Links are underlined, and have no edge to keep clear
/// of.
inline std::string unreadableTexts(const QQuickItem& item, const QQuickItem* button = nullptr) {
    constexpr double smallestScale = 0.7, edgeOfButton = 8;
    if (!item.isVisible() || item.opacity() == 0) return {};
    if (item.metaObject()->indexOfSignal("clicked()") >= 0) button = &item;
    const auto inButton = [&](double width) {
        return button ? item.mapRectToItem(button, {0, 0, width, 1}) : QRectF(0, 0, 0, 1);
    };
    const double edge = item.property("font").value<QFont>().underline() ? 0 : edgeOfButton;
    const auto fits = [&](double width) { return !button || inButton(width).width() <= button->width() - 2 * edge; };
    std::string faults;
    if (item.inherits("QQuickRow") && !fits(item.width()))
        faults += "wider than its button: a row of " + std::to_string(item.childItems().size()) + "\n";
    if (const QString text = item.property("text").toString(); item.inherits("QQuickText") && !text.isEmpty()) {
        const bool shrinks = item.property("fontSizeMode").toInt() != 0;
        const int size = item.property("font").value<QFont>().pixelSize();
        const int smallest = shrinks ? std::min(size, item.property("minimumPixelSize").toInt()) : size;
        const double width = item.property("contentWidth").toDouble();
        if (smallest * smallestScale * inButton(1).height() < 11) faults += "too small: " + text.toStdString() + "\n";
        if (item.property("truncated").toBool() || width > item.width() + 2)
            faults += "cut: " + text.toStdString() + "\n";
        if (!fits(width)) faults += "wider than its button: " + text.toStdString() + "\n";
    }
    for (const QQuickItem* child : item.childItems())
        faults += unreadableTexts(*child, button);
    return faults;
}

}
