#pragma once

#include "engine/data/StringSerializationAPI.h"
#include "engine/routines/Task.h"

namespace Quillmere {

/// Why a request to the backend failed.
struct RequestError : std::runtime_error {
    enum Type { HTTPError, NetworkError, InternalError };
    /// The response code when another device has taken the game over.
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

/// Stores saved games at the backend by key, and loads them. Every task is completed; a failed one holds a
/// RequestError.
///
/// A sitting is one run of the game on one device. Loading a game under the name of a sitting makes that sitting its
/// owner: from then on saves of other sittings are refused. A game that was loaded without a name accepts all saves.
class SaveGameAdapter {
public:
    virtual ~SaveGameAdapter() = default;

    /// The game is serialised before the call returns.
    virtual Task<void> SaveGame(const QString& key, const AnyValue& game, const QByteArray& sitting = {}) = 0;
    /// Waits until the game has arrived, for up to 2 seconds. Returns whether it has.
    virtual bool SaveGameSync(const QString& key, const AnyValue& game, const QByteArray& sitting = {}) = 0;
    /// JSON's null when nothing was ever stored under the key. Fails with `TakenOver` when the game's owner has changed
    /// since LookAtGame().
    virtual Task<Json> LoadGame(const QString& key, const QByteArray& sitting = {}) = 0;
    /// Gives the same as LoadGame(), but leaves the game to its owner.
    virtual Task<Json> LookAtGame(const QString& key, const QByteArray& sitting) = 0;
};

}
