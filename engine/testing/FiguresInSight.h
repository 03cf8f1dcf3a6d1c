#pragma once

#include <QQuickItem>
#include <QUrl>

#include <algorithm>

namespace Quillmere {

/// The texts with figures that the player sees on an item, and the names of the pictures among them, such as
/// "[money] 12.5K [glory] 40". Words without figures are left out, so a test holds in every language.
inline std::string figuresInSight(const QQuickItem& item) {
    if (!item.isVisible() || item.opacity() == 0) return {};
    std::string all;
    const auto add = [&all](const std::string& part) { all += (all.empty() || part.empty() ? "" : " ") + part; };
    const QString text = item.inherits("QQuickText") ? item.property("text").toString() : QString();
    if (std::ranges::any_of(text, [](QChar sign) { return sign.isDigit(); })) add(text.toStdString());
    if (const QString picture = item.property("source").toUrl().fileName();
        item.inherits("QQuickImage") && !picture.isEmpty())
        add("[" + picture.section('.', 0, 0).toStdString() + "]");
    for (const QQuickItem* child : item.childItems())
        add(figuresInSight(*child));
    return all;
}

}
