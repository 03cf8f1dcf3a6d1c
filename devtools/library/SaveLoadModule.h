#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/data/OrderedMap.h"

#include <QString>
#include <variant>

namespace Quillmere {

class AdvancedEncryptionModule;
class ChecksumCheckerModule;
class DataFolder;
class Preferences;

template<class T>
concept StorableValue = std::same_as<T, QChar> || std::same_as<T, bool> || std::same_as<T, int> ||
    std::same_as<T, float> || std::same_as<T, QString>;

/// A handful of simple values by key, in one text file that is read when they are first needed. The file is never
/// encrypted, so there is no password. Saving needs the checksum module among the modules.
class SaveLoadModule : public IModule {
public:
    using Value = std::variant<QChar, bool, int, float, QString>;

    struct SaveLoadException : std::runtime_error {
        explicit SaveLoadException(const QString& message) : std::runtime_error(message.toStdString()) {}
    };

    SaveLoadModule(const DataFolder& folder, Preferences& preferences, const ModuleManager& modules, QString fileName)
        : _folder(folder), _preferences(preferences), _modules(modules), _fileName(std::move(fileName)) {}

    /// Has no effect.
    void UseEncryption(const AdvancedEncryptionModule&) {}
    bool UsesEncryption() const { return false; }
    /// Stores keys as their SHA-256 from now on.
    void UseKeyHashing(const ChecksumCheckerModule& hasher) { _hasher = &hasher; }
    bool UsesKeyHashing() const { return _hasher; }

    /// A text is saved without its line breaks; a key or a character that is one is refused.
    template<StorableValue T>
    void Set(const QString& key, T value) {
        put(key, std::move(value));
        _isDirty = true;
    }
    /// Both throw when the key holds another type.
    template<StorableValue T>
    T Get(const QString& key) {
        return std::get<T>(find(key, T()).value_or(T()));
    }
    /// An absent key gets the fallback, which alone is no reason to save.
    template<StorableValue T>
    T Get(const QString& key, T fallback) {
        if (const auto stored = find(key, fallback)) return std::get<T>(*stored);
        put(key, fallback);
        return fallback;
    }
    void Clear();

    /// Writes the file if anything was ever set or cleared.
    void Save();
    /// Reads the file, unless an earlier call has succeeded.
    void Load();

    /// The values in the form of the file.
    QString SaveString() const;
    void SetSaveString(const QString& text);

protected:
    virtual void read();
    /// The file is not the one that was saved last.
    bool wasTamperedWith() const;

    const DataFolder& _folder;
    Preferences& _preferences;
    const ModuleManager& _modules;
    const QString _fileName;

private:
    std::optional<Value> find(const QString& key, const Value& ofType);
    void put(const QString& key, Value value);
    QString storedKey(const QString& key) const;
    QString checksumKey() const { return "SL." + _fileName; }
    const ChecksumCheckerModule& checksums() const;

    const ChecksumCheckerModule* _hasher = nullptr;
    OrderedMap<QString, Value> _values;
    bool _isLoaded = false;
    bool _isDirty = false;
};

/// Also keeps a copy of the last readable file, which replaces a damaged or missing one.
class SaveLoadAndBackup : public SaveLoadModule {
public:
    SaveLoadAndBackup(const DataFolder& folder, Preferences& preferences, const ModuleManager& modules,
                      QString fileName, QString backupFilename)
        : SaveLoadModule(folder, preferences, modules, std::move(fileName)),
          _fileNameBackup(std::move(backupFilename)) {}

    void LoadBackup();

private:
    void read() override;

    const QString _fileNameBackup;
};

}
