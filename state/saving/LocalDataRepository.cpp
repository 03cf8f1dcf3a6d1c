/*
 * Reads and writes the encrypted save document and its backup. Get() and Set() load both files at
 * first use; parse() gives null for a file that is missing, empty or can't be decrypted, and
 * read() turns exceptions into null as well. Set() changes only the document in memory, which
 * reaches the disk with Save().
 */
#include "state/saving/LocalDataRepository.h"

#include "engine/storage/FileCipher.h"

namespace Quillmere {

void LocalDataRepository::Load() {
    // After the first call both are set, even if no file was readable. Reading again would throw
    // away what Set() has changed.
    if (_data && _backupData) return;

    _data = read(_settings.FileName);
    if (!_data) Log::warning("Loading local data failed...");
    _backupData = read(BackupFileName);
    if (!_backupData) Log::error("Loading _backupdata failed...");
    if (!_data && !_backupData) Log::error("Both LocalData and its Backup failed to load...");

    // The backup comes first, because the next line may copy it. It is copied rather than shared,
    // so that Set() leaves the backup's texts alone.
    if (!_backupData) _backupData = std::make_unique<Quillmere::LocalData>();
    if (!_data) _data = std::make_unique<Quillmere::LocalData>(*_backupData);
}

std::unique_ptr<LocalData> LocalDataRepository::read(const QString& name) const {
    try {
        return parse(name);
    } catch (const std::exception& error) {
        Log::error("Exception when trying to load " + _folder.path(name) + ": " + error.what());
        return nullptr;
    }
}

std::unique_ptr<LocalData> LocalDataRepository::parse(const QString& name) const {
    if (!_folder.has(name)) {
        Log::warning("The file " + _folder.path(name) + " doesn't exist");
        return nullptr;
    }
    const QByteArray text = _folder.read(name);
    if (text.isEmpty()) {
        Log::warning("The serialized data is empty");
        return nullptr;
    }
    // The main file's name is the pass phrase for the backup too, since Save() makes the backup by
    // copying the encrypted file.
    const QByteArray plain = decrypt(text, _settings.FileName);
    if (plain.isEmpty()) {
        Log::warning("Decryption of local data failed");
        return nullptr;
    }
    return StringSerializationAPI::Deserialize<Quillmere::LocalData>(QString::fromUtf8(plain));
}

LocalDataRepository::ReturnValue LocalDataRepository::Get(const QString& key) {
    Load();
    const auto textIn = [&](const Quillmere::LocalData& data) {
        return data.Data.contains(key) ? data.Data.at(key) : QString("");
    };
    return {textIn(*_data), textIn(*_backupData)};
}

void LocalDataRepository::Set(const QString& key, const QString& text) {
    Load();
    _data->Data[key] = text;
}

void LocalDataRepository::Save(bool createBackupOfCurrentState) {
    // Without a loaded document or any records, both files stay as they are.
    if (!_data || _data->Data.empty()) return;
    // Has to happen before the write, which replaces the former state. At the very first save
    // there is no file to copy, so no backup appears.
    if (!createBackupOfCurrentState && _folder.has(_settings.FileName))
        _folder.copy(_settings.FileName, BackupFileName);
    _folder.write(_settings.FileName, encrypt(StringSerializationAPI::Serialize(*_data).toUtf8(), _settings.FileName));
    if (createBackupOfCurrentState) _folder.copy(_settings.FileName, BackupFileName);
}

}
