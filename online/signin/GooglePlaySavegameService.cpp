/*
 * Turns the platform's callbacks for saved games into awaitable replies. Each request goes through
 * ask(), where the platform's answer, an exception and a timer compete to complete one Task. A
 * game must be opened first, because loading and saving need the SavedGame that the reply to
 * opening carries.
 */
#include "online/signin/GooglePlaySavegameService.h"

#include "core/time/TimeSyncService.h"
#include "engine/device/Log.h"
#include "engine/routines/Task.h"

namespace Quillmere {

namespace {

// Takes its arguments by value, since the coroutine outlives the call that starts it.
template<class Reply>
Routine timeOut(Task<Reply> reply, double patience) {
    co_await realSeconds(patience);
    reply.complete({GameServices::Status::Timeout});
}

}

template<class Value>
auto GooglePlaySavegameService::ask(const char* doing,
                                    std::function<void(Delegate<GameServices::Status, const Value&>)> request)
    -> Async<Reply<Value>> {
    const Task<Reply<Value>> reply;
    try {
        request({*this, [reply](GameServices::Status status, const Value& value) { reply.complete({status, value}); }});
    } catch (const std::exception& error) {
        Log::error(QString("Error while %1 game data: %2 | GooglePlaySavegameService").arg(doing, error.what()));
        reply.complete({GameServices::Status::InternalError});
    }
    // The timer is not stopped when an answer comes first, so complete() may be called again
    // later; the scheme relies on the first call deciding the reply. After an exception the reply
    // is already InternalError here.
    _timeouts.start(timeOut(reply, _platform.patience()));
    co_return co_await reply;
}

auto GooglePlaySavegameService::OpenGameData(const QString& filename) -> Async<Reply<GameServices::SavedGame>> {
    const GameServices::Player player = _platform.player();
    Log::info(QString("OpenSavedGame | GooglePlaySavegameService | filename %1 | IsAuthenticated %2 | "
                      "%3 UserId %4 | localUser %3 ")
                  .arg(filename, _platform.isSignedIn() ? "True" : "False", player.name, player.id));
    return ask<GameServices::SavedGame>("opening",
                                        [this, filename](auto answer) { _platform.openSavedGame(filename, answer); });
}

auto GooglePlaySavegameService::LoadGameData(const GameServices::SavedGame& game) -> Async<Reply<QByteArray>> {
    return ask<QByteArray>("reading", [this, game](auto answer) { _platform.readSavedGame(game, answer); });
}

auto GooglePlaySavegameService::SaveGame(const GameServices::SavedGame& game, const QByteArray& savedData,
                                         double totalPlaytime) -> Async<Reply<GameServices::SavedGame>> {
    const QString description = "Saved game at " + TimeSyncService::Instance().Now().local().toString();
    // The lambda copies the game, the data and the description, so the request does not depend on
    // the caller's references.
    return ask<GameServices::SavedGame>("saving", [=, this](auto answer) {
        _platform.commitSavedGame(game, savedData, totalPlaytime, description, answer);
    });
}

}
