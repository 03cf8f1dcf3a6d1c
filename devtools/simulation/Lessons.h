#pragma once

#include "core/kinds/ProducerType.h"
#include "core/kinds/SoftCurrency.h"
#include "core/kinds/UnlockConditionType.h"
#include "engine/data/Describe.h"
#include "engine/data/Json.h"
#include "engine/data/OrderedMap.h"

#include <optional>
#include <set>

namespace Quillmere {

class SimulatedGame;
class TownData;

/// The hints and presents of the tutorial, for a player who follows it.
class Lessons {
public:
    explicit Lessons(SimulatedGame& game);

    struct Lesson {
        /// The seconds that the player needs to read the lesson.
        double reading = 0;
        /// The producer that the lesson tells the player to build or to upgrade.
        ProducerType hint = ProducerType::Undefined;
    };
    /// Takes the presents of a lesson that has just begun; none when there is nothing new.
    std::optional<Lesson> next(TownData& town);
    /// Whether the lesson is over for which the hint was given.
    bool isOver() const { return !_current; }

    bool isOpen(UnlockConditionType gate) const;

private:
    /// An entry of a lesson's script. Those that give nothing to the town are passed over.
    struct Present {
        QString Do;
        SoftCurrency _currency = SoftCurrency::Money;
        double _amount = 0;
        ProducerType _producerToBuildID = ProducerType::Undefined;

        DESCRIBE(Do, _currency, _amount, _producerToBuildID)
    };
    struct Step {
        std::optional<QString> InvokeCondition, SolveCondition;
        bool KeyTutorial = false;
        OrderedMap<QString, Json> Components;

        DESCRIBE(InvokeCondition, SolveCondition, KeyTutorial, Components)
    };
    struct Condition {
        QString Kind;
        QStringList Set;
        QString _townID, _townLocationID;
        QString _tutorialToFinishTemplate;
        ProducerType _producerType = ProducerType::Undefined;
        int _levelToReach = 0;

        DESCRIBE(Kind, Set, _townID, _townLocationID, _tutorialToFinishTemplate, _producerType, _levelToReach)
    };
    struct Script {
        OrderedMap<QString, Step> tutorials;
        OrderedMap<QString, Condition> conditions;
        OrderedMap<UnlockConditionType, std::optional<QString>> unlockConditions;

        DESCRIBE(tutorials, conditions, unlockConditions)
    };

    bool holds(const std::optional<QString>& condition) const;
    bool holds(const Condition& condition) const;
    void give(const Present& present, TownData& town) const;

    SimulatedGame& _game;
    Script _script;
    std::set<QString> _solved;
    const QString* _current = nullptr;
};

}
