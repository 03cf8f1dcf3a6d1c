#pragma once

#include "engine/events/Event.h"

#include <QObject>

#include <map>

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

/// The displays register their answers here, and flights run them. One whose display has gone does nothing.
class UIActionsRepository {
public:
    using Action = Delegate<>;

    /// Replaces an earlier one.
    void AddAction(UIActionKey key, Action action) { _actions.insert_or_assign(key, std::move(action)); }
    void RemoveAction(UIActionKey key) { _actions.erase(key); }
    /// Throws when nobody has registered one.
    const Action& GetAction(UIActionKey key) const;

private:
    std::map<UIActionKey, Action> _actions;
};

}
