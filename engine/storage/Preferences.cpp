/*
 * Keeps texts in an INI file through QSettings and passes each value through the virtual encoded()
 * and decoded(), which ProtectedPreferences overrides to seal and open it with its vault.
 */
#include "engine/storage/Preferences.h"

#include "engine/device/Log.h"

namespace Quillmere {

Preferences::Preferences(const DataFolder& folder) : _settings(folder.path("preferences.ini"), QSettings::IniFormat) {
    if (_settings.status() != QSettings::NoError)
        Log::warning("The preferences are damaged; what can be read of them is kept");
}

void Preferences::save() {
    _settings.sync();
    if (_settings.status() == QSettings::AccessError) Log::error("The preferences cannot be written");
}

// A value that decoded() throws on counts as missing: has() is false and read() gives the
// fallback, while the stored text stays in place.
std::optional<QString> Preferences::find(const QString& key) const {
    if (!_settings.contains(key)) return {};
    try {
        return decoded(key, _settings.value(key).toString());
    } catch (const std::exception& error) {
        Log::warning(error.what());
        return {};
    }
}

QString ProtectedPreferences::encoded(const QString& key, const QString& value) {
    return _vault.seal(value.toUtf8(), key);
}

QString ProtectedPreferences::decoded(const QString& key, const QString& stored) const {
    return _vault.open(stored.toUtf8(), key);
}

}
