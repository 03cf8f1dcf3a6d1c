#pragma once

#include "engine/container/TypeName.h"
#include "engine/events/Delegate.h"

#include <QList>
#include <QObject>

#include <optional>
#include <vector>

namespace Quillmere {

class BlockableService;

/// Closes what the player opened last, each time the back key is used. Code that opens something adds the action that
/// closes it, and removes that action when it is closed by other means.
class BackActionService {
public:
    using Action = Delegate<>;

    struct Settings {
        QList<int> BackActionKeyCodes;
    };

    BackActionService(const Settings& settings, BlockableService& blockables)
        : _settings(settings), _blockables(blockables) {}

    void AddBackAction(Action action) { _actions.push_back(std::move(action)); }
    template<class T>
    void AddBackAction(T* object, void (T::*close)()) {
        AddBackAction(Action(object, close));
    }
    /// Removes every occurrence.
    template<class T>
    void RemoveBackAction(T* object, void (T::*close)()) {
        remove(Action(object, close), typeName<T>());
    }
    void RemoveLastestBackAction();
    bool HasBackActionRegisted(const Action& action) const;

    /// Sets the action that runs when nothing is open.
    void SetDefaultBackAction(Action action) { _default = std::move(action); }

    void PerformBackAction();
    void CheckBackActionOnKeyUp(int keyCode);

private:
    void remove(const Action& action, const QString& owner);
    void forgetVanished();

    const Settings& _settings;
    BlockableService& _blockables;
    std::vector<Action> _actions;
    std::optional<Action> _default;
};

}
