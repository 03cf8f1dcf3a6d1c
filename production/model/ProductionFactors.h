#pragma once

namespace Quillmere {

class ProducerData;

/// What an action event adds to the producers that the player taps.
struct ActionEventBonus {
    int LevelBonus = 0;
    int WorkerBonus = 0;
    /// In a second of full tapping. They follow the income of the town, whichever producer is tapped.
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
