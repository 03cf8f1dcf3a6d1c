#include "ui/news/HiddenNews.h"

namespace Quillmere {

namespace {

constexpr QChar hiddenNewsSeparator = u';';

QString storedIdOf(const QJsonObject& entry) {
    const QJsonValue id = entry["url_text"];
    if (!id.isString()) throw std::runtime_error("The news entry has no url_text!");
    return id.toString().replace(hiddenNewsSeparator, "%3B");
}

}

bool HiddenNews::contains(const QJsonObject& entry) const {
    return _preferences.read(Key).split(hiddenNewsSeparator).contains(storedIdOf(entry));
}

void HiddenNews::add(const QJsonObject& entry) {
    if (contains(entry)) return;
    _preferences.write(Key, _preferences.read(Key) + hiddenNewsSeparator + storedIdOf(entry));
    _preferences.save();
}

}
