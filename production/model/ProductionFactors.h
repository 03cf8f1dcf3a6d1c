#pragma once

namespace Quillmere {

class ProducerData;

/// The bonus of an action event for tapped producers.
struct ActionEventBonus {
    int LevelBonus = 0;
    int WorkerBonus = 0;
    /// The additional money and glory in a second of full tapping. They depend on the income of the town, not on the
    /// tapped producer.
    double BestProducerMoneyBonus = 0;
    double BestProducerGloryBonus = 0;
};

/// Tells the bonus of a running action event. Without an implementation there is never one.
class ActionEventBonuses {
public:
    virtual ~ActionEventBonuses() = default;
    virtual bool IsEventActive() const = 0;
    /// All 0 while no event is active.
    virtual ActionEventBonus current() const = 0;
};

/// Tells the boost of finished blueprints. Without an implementation there is none.
class ProducerBoosts {
public:
    virtual ~ProducerBoosts() = default;
    /// The factor on the producer's glory; 1 without an active blueprint.
    virtual float ProducerBoost(const ProducerData& producer) const = 0;
};

}
