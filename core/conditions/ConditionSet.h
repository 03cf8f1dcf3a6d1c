#pragma once

#include "core/conditions/ConditionsData.h"
#include "engine/data/Describe.h"

namespace Quillmere {

/// A condition that is true when all its members are true, or when it has none.
class ConditionSet : public Condition {
public:
    explicit ConditionSet(ConditionsData& conditions) : _conditions(conditions) {}

    std::vector<QString> Set;
    DESCRIBE(Set)

protected:
    void Activate() override;

    std::vector<Condition*> _members;

private:
    virtual bool isFulfilled() const;
    ConditionsData& _conditions;
};

/// True when at least one of its members is.
class OrConditionSet : public ConditionSet {
public:
    using ConditionSet::ConditionSet;

private:
    bool isFulfilled() const override;
};

/// A condition that is never true.
class UnsolvableCondition : public Condition {
    void Activate() override {}
};

}
