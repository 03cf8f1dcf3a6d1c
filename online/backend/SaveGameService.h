#pragma once

#include "engine/data/Describe.h"
#include "engine/data/OrderedMap.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

struct DeleteSaveGameResponse : BaseResponse {
    QString id, key;
    int deletedEntries = 0;

    DESCRIBE(id, deletedEntries, key, success)
};

struct LoadValuesResponse : BaseResponse {
    OrderedMap<QString, Json> entries;

    DESCRIBE(entries, success)
};

struct UpdateSaveGameResponse : BaseResponse {
    int updatedValues = 0;

    DESCRIBE(updatedValues, success)
};

/// One step of a JSON Patch. Paths begin with "/saveGame/".
struct PatchObject {
    QString op, path;
    Json value;
    QString from;

    DESCRIBE(op, path, value, from)
};

struct UpdateSaveGameRequest {
    std::vector<PatchObject> patchJson;
    QString key;

    DESCRIBE(patchJson, key)
};

/// Keeps the player's games at the backend, one JSON value a key.
class SaveGameService : public SaveGameAdapter {
public:
    SaveGameService(RequestHandler& requests, Routines& routines) : _requests(requests), _calls(routines) {}

    Task<void> SaveGame(const QString& key, const AnyValue& game, const QByteArray& sitting = {}) override;
    bool SaveGameSync(const QString& key, const AnyValue& game, const QByteArray& sitting = {}) override;
    Task<Json> LoadGame(const QString& key, const QByteArray& sitting = {}) override;
    Task<Json> LookAtGame(const QString& key, const QByteArray& sitting) override;

    Async<DeleteSaveGameResponse> DeleteGame(QString key);
    /// Loads only the named members of the stored value.
    Async<LoadValuesResponse> LoadValues(QString key, QStringList values);
    Async<UpdateSaveGameResponse> UpdateValues(QString key, std::vector<PatchObject> patchJson);

private:
    Routine save(QString key, AnyValue game, QByteArray sitting);
    Async<Json> load(QString key, QByteArray sitting, QString option);

    RequestHandler& _requests;
    /// The sitting that has owned each game when this one has looked at it.
    std::map<QString, QByteArray> _owners;
    RoutineOwner _calls;
};

}
