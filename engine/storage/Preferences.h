#pragma once

#include "engine/storage/Vault.h"

#include <QSettings>
#include <optional>

namespace Quillmere {

/// Short texts that outlive the run, by key.
class Preferences {
public:
    explicit Preferences(const DataFolder& folder);
    virtual ~Preferences() = default;

    bool has(const QString& key) const { return find(key).has_value(); }
    QString read(const QString& key, const QString& fallback = {}) const { return find(key).value_or(fallback); }
    void write(const QString& key, const QString& value) { _settings.setValue(key, encoded(key, value)); }
    void remove(const QString& key) { _settings.remove(key); }
    /// Puts all changes on the disk at once; otherwise they follow soon.
    void save();

private:
    std::optional<QString> find(const QString& key) const;

    virtual QString encoded(const QString& /*key*/, const QString& value) { return value; }
    virtual QString decoded(const QString& /*key*/, const QString& stored) const { return stored; }

    QSettings _settings;
};

/// Preferences for credentials, which are encrypted on the disk. Values that earlier versions stored unencrypted are
/// read as well, and encrypted by the next write.
class ProtectedPreferences : public Preferences {
public:
    ProtectedPreferences(const DataFolder& folder, Vault& vault) : Preferences(folder), _vault(vault) {}

private:
    QString encoded(const QString& key, const QString& value) override;
    QString decoded(const QString& key, const QString& stored) const override;

    Vault& _vault;
};

}
