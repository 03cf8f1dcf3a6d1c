#pragma once

#include "engine/storage/Preferences.h"

#include <QJsonObject>

namespace Quillmere {

/// The news entries that the player does not want to see again on this device. The list only grows.
class HiddenNews {
public:
    static constexpr auto Key = "news_dontshowagain";

    explicit HiddenNews(Preferences& preferences) : _preferences(preferences) {}

    /// Both throw when the entry has no identity.
    bool contains(const QJsonObject& entry) const;
    void add(const QJsonObject& entry);

private:
    Preferences& _preferences;
};

}
