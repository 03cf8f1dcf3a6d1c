#include "state/saving/RemoteSaveLoadService.h"

#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/events/Guard.h"
#include "engine/storage/Folder.h"
#include "state/saving/DocumentCheck.h"

namespace Quillmere {
namespace {

const QString DocumentKey = QStringLiteral("LocalData");

/// What became of a download. It has no document and no failure when nothing was ever stored.
struct Download {
    std::unique_ptr<LocalData> document;
    std::optional<RequestError> failure;
    bool isFromNewerGame = false;
};

Async<Download> finish(Task<Json> answer) {
    Download download;
    try {
        download.document = StringSerializationAPI::Deserialize<LocalData>(co_await answer);
        download.isFromNewerGame = download.document && isFromNewerGame(*download.document);
    } catch (const RequestError& error) {
        download.failure = error;
    } catch (const UnknownLayout&) {
        download.isFromNewerGame = true;
    } catch (const JsonError& error) {
        download.failure = RequestError(error.what(), 0, RequestError::InternalError);
    }
    co_return download;
}

}

void RemoteSaveLoadService::Initialize(LocalData document) {
    _document = std::move(document);
    _isLoaded = true;
}

Async<LoadOutcome> RemoteSaveLoadService::InitialLoad() {
    _isLoaded = false;
    // This device may fail to open the game, so another one that is playing it keeps it for now.
    Download download = co_await finish(_backend.LookAtGame(DocumentKey, _sitting));
    if (const auto& failure = download.failure) {
        Log::error("Loading data from backend failed: " + failure->message);
        OnLoadingFailed(*failure);
        co_return failure->errorType == RequestError::InternalError ? LoadOutcome::Unreadable : LoadOutcome::Failed;
    }
    if (download.isFromNewerGame) {
        Log::error("A newer version of the game has saved last");
        OnUpgradeNeeded();
        co_return LoadOutcome::FromNewerGame;
    }
    const std::unique_ptr<LocalData> document = std::move(download.document);
    if (!document) {
        OnNothingStored();
        co_return LoadOutcome::NothingStored;
    }
    document->Increment = _numberOfSaves;
    _downloaded = *document;
    Initialize(std::move(*document));
    if (IsFromAnotherDevice()) {
        HasUnhandledDeviceMismatchMessages |= OnLoadingSucceededDeviceMismatch.empty();
        OnLoadingSucceededDeviceMismatch();
    }
    OnLoadingSucceeded();
    co_return LoadOutcome::Loaded;
}

bool RemoteSaveLoadService::IsFromAnotherDevice() const {
    return _downloaded && _downloaded->DeviceId != _device.installationId;
}

Async<TakeOverOutcome> RemoteSaveLoadService::TakeOver(bool evenIfOutdated) {
    if (!evenIfOutdated) {
        const TakeOverOutcome look = co_await compare(_backend.LookAtGame(DocumentKey, _sitting));
        if (look != TakeOverOutcome::Done) co_return look;
    }
    co_return co_await compare(_backend.LoadGame(DocumentKey, _sitting));
}

/// Finds out whether what is stored is still what was downloaded.
Async<TakeOverOutcome> RemoteSaveLoadService::compare(Task<Json> answer) const {
    const Download stored = co_await finish(answer);
    const bool isTakenOver = stored.failure && stored.failure->responsCode == RequestError::TakenOver;
    if (stored.failure && !isTakenOver) co_return TakeOverOutcome::NoAnswer;
    if (isTakenOver || stored.isFromNewerGame) co_return TakeOverOutcome::SavedElsewhere;
    const bool isNewest = !_downloaded || !stored.document || stored.document->Data == _downloaded->Data;
    co_return isNewest ? TakeOverOutcome::Done : TakeOverOutcome::SavedElsewhere;
}

Async<std::optional<RequestError>> RemoteSaveLoadService::InitialSave() {
    const bool hadDocument = _isLoaded;
    const auto failure = co_await Upload();
    if (hadDocument) failure ? OnSavingFailed(*failure) : OnSavingSucceeded();
    co_return failure;
}

Async<std::optional<RequestError>> RemoteSaveLoadService::Upload() {
    if (!checkLoaded("save")) co_return RequestError("There is no document.", 0, RequestError::InternalError);
    try {
        beginUpload();
        co_await _backend.SaveGame(DocumentKey, AnyValue(_document), _sitting);
        _downloaded.reset();
    } catch (const RequestError& error) {
        if (error.responsCode == RequestError::TakenOver) OnTakenOver();
        co_return error;
    }
    co_return std::nullopt;
}

bool RemoteSaveLoadService::SaveSync() {
    if (!checkLoaded("save")) return false;
    try {
        beginUpload();
    } catch (const RequestError& error) {
        Log::error(error.message);
        return false;
    }
    return _backend.SaveGameSync(DocumentKey, AnyValue(_document), _sitting);
}

Async<DateTime> RemoteSaveLoadService::Load(QString key) { co_return DateTime::fromBinary(co_await Load<qint64>(key)); }

void RemoteSaveLoadService::logLoaded(const DataType& type, const QString& value) {
    Log::info(QStringLiteral("Loading remote data of type %1: '%2'").arg(type.typeName(), value));
}

RequestError RemoteSaveLoadService::failureOf(const char* doing, const DataType& type, const QString& key,
                                              const std::exception& error) {
    return RequestError(QStringLiteral("%1 data of type %2 with key %3 failed. ErrorMessage: %4")
                            .arg(doing, type.typeName(), key, error.what()));
}

QString RemoteSaveLoadService::textOf(const QString& key) const {
    const QString* text = checkLoaded("get") ? _document.Data.find(key) : nullptr;
    return text ? *text : QString();
}

/// Copies an unreadable record into a file, for the next save replaces it with a new one, and it may hold all of the
/// player's progress.
void RemoteSaveLoadService::keepUnreadable(const QString& key, const QString& text) const {
    const QString file = "unreadable-" + key + ".txt";
    Log::error("The saved record " + key + " is unreadable. It is kept in " + _folder.path(file));
    guarded([&] { _folder.write(file, text.toUtf8()); });
}

bool RemoteSaveLoadService::checkLoaded(const char* attempt) const {
    if (!_isLoaded) Log::error(QStringLiteral("Trying to %1 data before it's loaded completely").arg(attempt));
    return _isLoaded;
}

void RemoteSaveLoadService::beginUpload() {
    if (_document.Increment < _numberOfSaves) throw RequestError(QStringLiteral("Increment smaller than expected."));
    // An adopted document may bring a higher number. The backend ignores saves with a lower one than the last.
    _numberOfSaves = ++_document.Increment;
    _document.DeviceId = _device.installationId;
}

}
