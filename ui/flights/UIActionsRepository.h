#pragma once

#include "engine/events/Event.h"

#include <QObject>

#include <map>
#include <vector>

namespace Quillmere {
inline namespace UIActionKeyNames {
Q_NAMESPACE

/// The reactions of displays to the arrival of a flight.
enum class UIActionKey {
    TownMoneyAmountIconAnimation = 0,
    TownWorkerAmountIconAnimation = 1,
    TownDiamondsAmountIconAnimation = 2,
    TownLevelIconAnimation = 3,
    TownGloryIconAnimation = 4,
    ProducerDetailsOutputDisplayAnimation = 5,
};
Q_ENUM_NS(UIActionKey)
}

/// The reactions of displays, which register themselves; nothing of this is saved. A flight runs the reaction of its
/// target when it arrives. If several displays have registered for a key, the last one is used. The action of a
/// destroyed display does nothing.
class UIActionsRepository {
public:
    using Action = Delegate<>;

    void AddAction(UIActionKey key, Action action) { _actions[key].push_back(std::move(action)); }
    void RemoveAction(UIActionKey key, const Action& action) { std::erase(_actions[key], action); }
    /// Throws when no display has registered for the key.
    const Action& GetAction(UIActionKey key) const;

private:
    std::map<UIActionKey, std::vector<Action>> _actions;
};

}
