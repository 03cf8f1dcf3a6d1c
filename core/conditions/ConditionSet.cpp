#include "core/conditions/ConditionSet.h"

#include <algorithm>

namespace Quillmere {

void ConditionSet::Activate() {
    const auto check = [this] { SetConditionFulfilled(isFulfilled()); };
    _members.clear();
    for (const QString& name : Set)
        _members.push_back(&_conditions.at(name));
    for (Condition* member : _members)
        watch(member->subscribe(check));
    check();
}

bool ConditionSet::isFulfilled() const { return std::ranges::all_of(_members, &Condition::ConditionFulfilled); }

bool OrConditionSet::isFulfilled() const { return std::ranges::any_of(_members, &Condition::ConditionFulfilled); }

}
