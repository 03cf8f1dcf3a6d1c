#pragma once

#include "core/conditions/ConditionsData.h"
#include "engine/data/Describe.h"

namespace Quillmere {

/// True when all its members are, and when it has none.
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

/// Never true.
class UnsolvableCondition : public Condition {
    void Activate() override {}
};

}
