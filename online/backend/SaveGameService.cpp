#include "online/backend/SaveGameService.h"

#include "engine/data/GeneralForm.h"

namespace Quillmere {

namespace {

struct SaveGameRequest {
    static constexpr auto TypeName = "BackendService.SaveGameRequest";

    QString key;
    AnyValue saveGame;

    DESCRIBE(key, saveGame)
};

struct SaveGameResponse : BaseResponse {
    int modifiedCount = 0;
    QString key;

    DESCRIBE(modifiedCount, key, success)
};

struct GetSaveGameResponse : BaseResponse {
    QString id, key, owner;
    Json saveGame;

    DESCRIBE(id, saveGame, key, owner, success)
};

void checkKey(const QString& key) {
    if (!key.isEmpty() && key != "null") return;
    Log::error("SaveGameService SAVEGAME Error : Key is null");
    throw RequestError("Key is null", 5001);
}

void requireSuccess(const BaseResponse& answer) {
    if (!answer.success) throw RequestError("The backend refused.");
}

QString serialized(const QString& key, const AnyValue& game) {
    checkKey(key);
    return GraphSerializerImplementation::SerializeObject(SaveGameRequest{key, game});
}

RequestHandler::Headers sittingHeader(const QByteArray& sitting) {
    return sitting.isEmpty() ? RequestHandler::Headers() : RequestHandler::Headers{{"Sitting", sitting}};
}

}

Task<void> SaveGameService::SaveGame(const QString& key, const AnyValue& game, const QByteArray& sitting) {
    return startTask(_calls, save(key, game, sitting));
}

// A routine runs at once up to its first wait, so the game is serialised before the caller continues.
Routine SaveGameService::save(QString key, AnyValue game, QByteArray sitting) {
    const QString request = serialized(key, game);
    requireSuccess(co_await _requests.ExecutePostCall<SaveGameResponse>(
        "/savegame", {}, request, RequestHandler::Player, sittingHeader(sitting)));
}

bool SaveGameService::SaveGameSync(const QString& key, const AnyValue& game, const QByteArray& sitting) {
    try {
        return _requests.ExecuteSendAndForgetPostCall("/savegame", {}, serialized(key, game), RequestHandler::Player,
                                                      sittingHeader(sitting));
    } catch (const RequestError&) {
        return false;
    }
}

Task<Json> SaveGameService::LoadGame(const QString& key, const QByteArray& sitting) {
    return startTask(_calls, load(key, sitting, {}));
}

Task<Json> SaveGameService::LookAtGame(const QString& key, const QByteArray& sitting) {
    return startTask(_calls, load(key, sitting, "&look=1"));
}

Async<Json> SaveGameService::load(QString key, QByteArray sitting, QString option) {
    checkKey(key);
    const bool isLook = !option.isEmpty();
    RequestHandler::Headers headers = sittingHeader(sitting);
    if (!isLook && !_owners[key].isEmpty()) headers.emplace_back("Owner", _owners[key]);
    try {
        const auto stored = co_await _requests.ExecuteGetCall<GetSaveGameResponse>("/savegame", "?key=" + key + option,
                                                                                   RequestHandler::Player, headers);
        requireSuccess(stored);
        if (isLook) _owners[key] = stored.owner.toLatin1();
        co_return stored.saveGame;
    } catch (const RequestError& error) {
        // This answer means that nothing was ever stored under this key. Any other failure must be reported as one.
        if (error.responsCode != 404 || !error.body.contains("\"success\":false")) throw;
    }
    co_return Json();
}

Async<DeleteSaveGameResponse> SaveGameService::DeleteGame(QString key) {
    checkKey(key);
    co_return co_await _requests.ExecuteDeleteCall<DeleteSaveGameResponse>("/savegame", "?key=" + key, {},
                                                                           RequestHandler::Player);
}

Async<LoadValuesResponse> SaveGameService::LoadValues(QString key, QStringList values) {
    checkKey(key);
    const QString query = "?key=" + key + "&values=" + values.join(',');
    co_return co_await _requests.ExecuteGetCall<LoadValuesResponse>("/savegame/values", query, RequestHandler::Player);
}

Async<UpdateSaveGameResponse> SaveGameService::UpdateValues(QString key, std::vector<PatchObject> patchJson) {
    checkKey(key);
    const QString request = QString::fromUtf8(toJson(UpdateSaveGameRequest{std::move(patchJson), key}));
    co_return co_await _requests.ExecutePostCall<UpdateSaveGameResponse>("/savegame/values", {}, request,
                                                                         RequestHandler::Player);
}

}
