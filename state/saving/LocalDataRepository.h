#pragma once

#include "engine/data/StringSerializationAPI.h"
#include "engine/device/Log.h"
#include "engine/storage/Folder.h"
#include "state/saving/LocalData.h"

#include <memory>

namespace Quillmere {

/// The save document that an earlier installation left on this device, with the backup beside it.
/// A new account begins with it.
class LocalDataRepository {
public:
    struct Settings {
        /// The name of the file, which is also the pass phrase of the file and its backup.
        QString FileName = "RvasaqPreoheiZ.ifx";
    };
    /// The texts of a record in the file and in its backup. A text is empty where there is no such record.
    struct ReturnValue {
        QString LocalData;
        QString BackupData;
    };

    explicit LocalDataRepository(const DataFolder& folder, const Settings* settings = nullptr)
        : _folder(folder), _settings(settings ? *settings : Settings()) {}

    /// Reads both files once. Never throws: an unreadable file counts as empty, and a readable backup replaces it.
    void Load();
    const Quillmere::LocalData& Data() { return Load(), *_data; }

    ReturnValue Get(const QString& key);
    void Set(const QString& key, const QString& text);
    /// Writes the file. With `createBackupOfCurrentState` the backup is a copy of the new file, otherwise of the former
    /// one.
    void Save(bool createBackupOfCurrentState);

    QString FilePath() const { return _folder.path(_settings.FileName); }
    QString BackupFilePath() const { return _folder.path(BackupFileName); }

private:
    static inline const QString BackupFileName = QStringLiteral("N.ipz");

    /// None when there is no readable document.
    std::unique_ptr<Quillmere::LocalData> read(const QString& name) const;
    std::unique_ptr<Quillmere::LocalData> parse(const QString& name) const;

    const DataFolder& _folder;
    const Settings _settings;
    std::unique_ptr<Quillmere::LocalData> _data;
    std::unique_ptr<Quillmere::LocalData> _backupData;
};

/// Reads and writes the records of the LocalDataRepository's document.
class SaveLoadService {
public:
    explicit SaveLoadService(Quillmere::LocalDataRepository& repository) : LocalDataRepository(repository) {}

    Quillmere::LocalDataRepository& LocalDataRepository;

    template<class T>
    void Set(const T& record, const QString& key) {
        LocalDataRepository.Set(key, StringSerializationAPI::Serialize(record));
    }

    /// None when neither the file nor its backup has the record.
    template<class T>
    std::unique_ptr<T> Get(const QString& key) {
        const auto texts = LocalDataRepository.Get(key);
        if (auto record = read<T>(texts.LocalData)) return record;
        Log::error("Couldn't get " + key + " from local data, trying bckup...");
        if (auto record = read<T>(texts.BackupData)) return record;
        Log::error("Couldn't get " + key + " from local data backup.");
        return nullptr;
    }

private:
    template<class T>
    static std::unique_ptr<T> read(const QString& text) {
        return text.isEmpty() ? nullptr : StringSerializationAPI::Deserialize<T>(text);
    }
};

}
