#pragma once

#include "state/saving/SaveGameAdapter.h"

#include <map>

namespace Quillmere {

/// A backend that answers at once, and keeps the saved games as texts.
class SavesInMemory : public SaveGameAdapter {
public:
    std::map<QString, QString> games;
    /// The error that all requests get, while it is set.
    std::optional<RequestError> failure;
    int requests = 0;
    /// The sitting that has loaded a game last.
    QByteArray owner;

    Task<void> SaveGame(const QString& key, const AnyValue& game, const QByteArray&) override {
        return answer<void>([&] { games[key] = GraphSerializerImplementation::SerializeObject(Request{game}); });
    }
    bool SaveGameSync(const QString& key, const AnyValue& game, const QByteArray& sitting) override {
        if (!failure) SaveGame(key, game, sitting);
        return !failure;
    }
    Task<Json> LoadGame(const QString& key, const QByteArray& sitting) override {
        if (!failure) owner = sitting;
        if (_later) return *std::exchange(_later, std::nullopt);
        return LookAtGame(key, {});
    }
    Task<Json> LookAtGame(const QString& key, const QByteArray&) override {
        return answer<Json>([&] { return games.contains(key) ? *stored<Json>(key) : Json(); });
    }

    /// Holds back the answer to the next download. The test completes the returned task.
    Task<Json> answerLater() { return _later.emplace(); }

    template<class T>
    std::unique_ptr<T> stored(const QString& key) const {
        return StringSerializationAPI::Deserialize<T>(
            GraphSerializerImplementation::Deserialize<Answer>(games.at(key))->saveGame);
    }

private:
    struct Request {
        static constexpr auto TypeName = "Request";
        AnyValue saveGame;
        void describe(Members& members) { members("saveGame", saveGame); }
    };
    struct Answer {
        Json saveGame;
        void describe(Members& members) { members("saveGame", saveGame); }
    };

    template<class T, class Function>
    Task<T> answer(Function act) {
        ++requests;
        Task<T> task;
        if (failure) {
            task.fail(std::make_exception_ptr(*failure));
        } else if constexpr (std::is_void_v<T>) {
            act();
            task.complete();
        } else {
            task.complete(act());
        }
        return task;
    }

    std::optional<Task<Json>> _later;
};

}
