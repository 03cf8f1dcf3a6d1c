#pragma once

#include "engine/data/StringSerializationAPI.h"
#include "engine/routines/Task.h"

namespace Quillmere {

/// Why a request to the backend failed.
struct RequestError : std::runtime_error {
    enum Type { HTTPError, NetworkError, InternalError };
    /// The response code for a save of a game that another device has taken over.
    static constexpr qint64 TakenOver = 409;

    explicit RequestError(const QString& message, qint64 responsCode = 0, Type errorType = HTTPError,
                          const QString& body = {})
        : std::runtime_error(message.toStdString()),
          message(message),
          body(body),
          responsCode(responsCode),
          errorType(errorType) {}

    QString message;
    QString body;
    qint64 responsCode;
    Type errorType;
};

/// Takes saved games to the backend and back, by key. Tasks fail with a RequestError, and every one is completed.
///
/// A sitting is what a player does from one start of the game to the next. Who loads a game with the name of a sitting
/// takes it over: saves of other sittings are refused from then on. Without a name no save is refused.
class SaveGameAdapter {
public:
    virtual ~SaveGameAdapter() = default;

    /// The game is written down before the call returns.
    virtual Task<void> SaveGame(const QString& key, const AnyValue& game, const QByteArray& sitting = {}) = 0;
    /// Waits until the game has arrived, 2 seconds at most. Whether it has.
    virtual bool SaveGameSync(const QString& key, const AnyValue& game, const QByteArray& sitting = {}) = 0;
    /// JSON's null when nothing was ever stored under the key.
    virtual Task<Json> LoadGame(const QString& key, const QByteArray& sitting = {}) = 0;
};

}
