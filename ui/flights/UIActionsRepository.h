#pragma once

#include "engine/events/Event.h"

#include <QObject>

#include <map>
#include <vector>

namespace Quillmere {
inline namespace UIActionKeyNames {
Q_NAMESPACE

/// How displays answer when something that they count has flown to them.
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

/// The displays register their answers here, and flights run them. Of several the one that came last answers.
/// One whose display has gone does nothing.
class UIActionsRepository {
public:
    using Action = Delegate<>;

    void AddAction(UIActionKey key, Action action) { _actions[key].push_back(std::move(action)); }
    void RemoveAction(UIActionKey key, const Action& action) { std::erase(_actions[key], action); }
    /// Throws when nobody has registered one.
    const Action& GetAction(UIActionKey key) const;

private:
    std::map<UIActionKey, std::vector<Action>> _actions;
};

}
