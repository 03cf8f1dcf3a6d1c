#pragma once

#include "engine/events/Listener.h"
#include "engine/storage/RandomBytes.h"
#include "engine/time/DateTime.h"
#include "state/saving/LocalData.h"
#include "state/saving/SaveGameAdapter.h"

namespace Quillmere {

class DataFolder;
struct Device;

enum class LoadOutcome {
    Loaded,
    /// The account exists, but none of its saves has ever arrived. The game then starts like a new one.
    NothingStored,
    /// A newer version of the game has saved last. Its document is not loaded, for this version would damage it.
    FromNewerGame,
    Unreadable,
    Failed
};

enum class TakeOverOutcome {
    Done,
    /// Another device has saved since the download, so the document is outdated.
    SavedElsewhere,
    NoAnswer
};

/// Holds the save document, from which the repositories read their records, and exchanges it with the backend.
class RemoteSaveLoadService {
public:
    RemoteSaveLoadService(SaveGameAdapter& backend, const Device& device, const DataFolder& folder, Routines& routines)
        : _backend(backend), _device(device), _folder(folder), _uploads(routines) {}

    Event<> OnLoadingSucceeded;
    /// Raised before OnLoadingSucceeded when another device has saved last.
    Event<> OnLoadingSucceededDeviceMismatch;
    Event<const RequestError&> OnLoadingFailed;
    Event<> OnUpgradeNeeded; ///< `LoadOutcome::FromNewerGame`
    Event<> OnNothingStored;
    Event<> OnSavingSucceeded;
    Event<const RequestError&> OnSavingFailed;
    /// Raised when an upload was refused because another device has gone on with the game since. All further uploads
    /// will be refused.
    Event<> OnTakenOver;

    /// Whether OnLoadingSucceededDeviceMismatch was raised while it had no listener.
    bool HasUnhandledDeviceMismatchMessages = false;

    bool IsLoaded() const { return _isLoaded; }
    const LocalData& Document() const { return _document; }

    /// Null when there is no such record, or when its text is no JSON. Throws a JsonError when the text is JSON but no
    /// T, or of an unknown layout.
    template<class T>
    std::unique_ptr<T> Get(const QString& key) const {
        const QString text = textOf(key);
        if (text.isEmpty()) return nullptr;
        auto record = StringSerializationAPI::Deserialize<T>(text);
        if (!record) keepUnreadable(key, text);
        return record;
    }
    /// Puts the record into the document, which is uploaded by the next save.
    template<class T>
    void Set(const T& record, const QString& key) {
        if (checkLoaded("set")) _document.Data.set(key, StringSerializationAPI::Serialize(record));
    }

    /// Goes on with this document as if it had been downloaded.
    void Initialize(LocalData document);
    /// Downloads the document. One of the events also reports the result. The game stays with the device that is
    /// playing it until this one calls TakeOver().
    Async<LoadOutcome> InitialLoad();
    void Load() { startTask(_uploads, InitialLoad()); }
    /// Whether another device has saved last. It is false after the first upload of this one.
    bool IsFromAnotherDevice() const;
    /// Takes the game over: from then on the backend refuses the saves of other devices that have it open. If another
    /// device has saved since the download, it keeps the game when `evenIfOutdated` is false.
    Async<TakeOverOutcome> TakeOver(bool evenIfOutdated);
    /// Uploads the document, and returns the error, if there was one. One of the events also reports the result.
    Async<std::optional<RequestError>> InitialSave();
    void Save() { startTask(_uploads, InitialSave()); }
    /// Uploads the document like InitialSave(), but without raising OnSavingSucceeded or OnSavingFailed.
    Async<std::optional<RequestError>> Upload();
    /// Uploads the document, and waits for the answer for up to 2 seconds. Returns whether it has arrived, and raises
    /// no event.
    bool SaveSync();

    /// Single values are kept beside the document, each under its own key. These functions throw a RequestError.
    template<class T>
    Async<T> Load(QString key) {
        try {
            const auto value = StringSerializationAPI::Deserialize<T>(co_await _backend.LoadGame(key, _sitting));
            if (!value) throw RequestError("There is none.");
            logLoaded(dataType<T>(), StringSerializationAPI::Serialize(*value));
            co_return *value;
        } catch (const std::exception& error) {
            throw failureOf("Loading", dataType<T>(), key, error);
        }
    }
    template<class T>
    Routine Save(QString key, T value) {
        try {
            co_await _backend.SaveGame(key, AnyValue(value));
        } catch (const std::exception& error) {
            throw failureOf("Saving", dataType<T>(), key, error);
        }
    }
    bool SaveSync(const QString& key, const auto& value) { return _backend.SaveGameSync(key, AnyValue(value)); }
    /// Moments are stored as numbers.
    Async<DateTime> Load(QString key);
    bool SaveSync(const QString& key, DateTime moment) { return SaveSync(key, moment.toBinary()); }

private:
    static void logLoaded(const DataType& type, const QString& value);
    static RequestError failureOf(const char* doing, const DataType& type, const QString& key,
                                  const std::exception& error);
    QString textOf(const QString& key) const;
    void keepUnreadable(const QString& key, const QString& text) const;
    bool checkLoaded(const char* attempt) const;
    Async<TakeOverOutcome> compare(Task<Json> answer) const;
    /// Prepares an upload: numbers the document and writes the device's id into it. Throws when the document is older
    /// than the last one.
    void beginUpload();

    SaveGameAdapter& _backend;
    const QByteArray _sitting = randomBytes(16).toHex();
    const Device& _device;
    const DataFolder& _folder;
    RoutineOwner _uploads;
    LocalData _document;
    /// The document as it was downloaded, until the first upload.
    std::optional<LocalData> _downloaded;
    bool _isLoaded = false;
    qint64 _numberOfSaves = 0;
};

}
