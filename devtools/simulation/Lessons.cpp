/*
 * Plays the tutorial from the shipped world.json for a simulated player. next() either begins the
 * first unsolved lesson and hands out its presents, or checks whether the lesson under way is
 * solved. The set of solved lessons feeds back into the conditions, which decide when lessons
 * begin and end and also which gates isOpen() reports as open.
 */
#include "devtools/simulation/Lessons.h"

#include "devtools/simulation/SimulatedGame.h"
#include "engine/data/GeneralForm.h"
#include "engine/data/JsonReader.h"

namespace Quillmere {

namespace {

/// Later lessons teach diamonds and items, which simulated players do without.
const QString LastLesson = "ReachTownLevel20Popup";

}

Lessons::Lessons(SimulatedGame& game) : _game(game), _script(fromJson<Script>(ShippedFolder().read("world.json"))) {}

// Only one lesson runs at a time. The call that finds it solved still returns nothing, so the next
// lesson begins on a later call.
std::optional<Lessons::Lesson> Lessons::next(TownData& town) {
    if (!_current) {
        // Lessons go strictly in the order of the script: one whose condition does not hold yet
        // holds back all that follow.
        const auto due =
            std::ranges::find_if(_script.tutorials, [this](const auto& step) { return !_solved.contains(step.first); });
        // LastLesson has to be in the script. Then the search can reach the end only when
        // LastLesson is solved, and the first test returns before `due` is read.
        if (_solved.contains(LastLesson) || !holds(due->second.InvokeCondition)) return std::nullopt;
        // Points at a key inside _script, which therefore must not change while a lesson runs.
        _current = &due->first;
        const Step& step = due->second;
        for (const auto& [name, component] : step.Components) {
            if (!std::holds_alternative<Json::List>(component.value)) continue;
            std::vector<Present> script;
            dataType<std::vector<Present>>().read(&script, JsonReader(component));
            for (const Present& present : script)
                give(present, town);
        }
        // Such a lesson is solved as soon as it is read. The exchange clears _current, so isOver()
        // is true at once, and no hint is given.
        if (!step.SolveCondition || step.KeyTutorial) {
            _solved.insert(*std::exchange(_current, nullptr));
            return Lesson{4};
        }
        const Condition& goal = _script.conditions.at(*step.SolveCondition);
        return Lesson{1, goal._producerType};
    }
    if (holds(_script.tutorials.at(*_current).SolveCondition)) _solved.insert(*std::exchange(_current, nullptr));
    return std::nullopt;
}

void Lessons::give(const Present& present, TownData& town) const {
    const auto& currencies = _game.get<SoftCurrencyService>();
    if (present.Do == "GiveCurrency") currencies.AddCurrency(town, present._currency, present._amount);
    // Tops the money up to the price: with 30 of 100 the town gets 70, and with 120 it gets
    // nothing.
    if (present.Do == "GiveMoneyToBuild") {
        const double price = town.GetProducerDataOfLocation(present._producerToBuildID)->CurrentProducerCosts;
        const double missing = price - town.GetCurrency(SoftCurrency::Money);
        currencies.AddCurrency(town, SoftCurrency::Money, std::max(0., missing));
    }
}

bool Lessons::isOpen(UnlockConditionType gate) const { return holds(_script.unlockConditions.at(gate)); }

// A missing condition counts as fulfilled, so a gate without one is open from the start.
bool Lessons::holds(const std::optional<QString>& condition) const {
    return !condition || holds(_script.conditions.at(*condition));
}

bool Lessons::holds(const Condition& condition) const {
    // The members are names of other conditions and are looked up in turn, so a set must not
    // contain itself, even indirectly. An empty set holds.
    if (condition.Kind == "ConditionSet")
        return std::ranges::all_of(condition.Set, [this](const QString& member) { return holds(member); });
    if (condition.Kind == "TutorialFinishedCondition") return _solved.contains(condition._tutorialToFinishTemplate);
    if (condition.Kind == "TownLevelReachedCondition")
        return _game.town(qPrintable(condition._townLocationID)).Level >= condition._levelToReach;

    // True as soon as one producer fulfils the test. An empty town ID stands for every town, and
    // an Undefined type for every producer.
    const auto anyProducer = [&](auto fulfils) {
        for (TownData* town : _game.kingdom.Data().GetTownDatas()) {
            if (!condition._townID.isEmpty() && condition._townID != town->LocationID) continue;
            for (ProducerData* producer : town->GetProducerDatas()) {
                const bool meant = condition._producerType == ProducerType::Undefined ||
                                   condition._producerType == producer->ProducerTypeID;
                if (meant && fulfils(*producer)) return true;
            }
        }
        return false;
    };
    if (condition.Kind == "ProducerOutputLevelReachedCondition")
        return anyProducer(
            [&](const ProducerData& producer) { return producer.OutputLevel >= condition._levelToReach; });
    if (condition.Kind == "ProducerWorkerLevelReachedCondition")
        return anyProducer(
            [&](const ProducerData& producer) { return producer.WorkerLevel >= condition._levelToReach; });
    if (condition.Kind == "ProducerOutputUpgradePossibleCondition")
        return anyProducer([](const ProducerData& producer) { return bool(producer.OutputLevelUpgradePossible); });
    // The player soon visits a town that a lesson waits for.
    if (condition.Kind == "TownLoadedCondition" || condition.Kind == "GameStartedCondition") return true;
    // Throwing makes an unknown kind visible, where a plain false would silently hold back the
    // lessons.
    throw std::invalid_argument("The simulation does not know the condition " + condition.Kind.toStdString() + ".");
}

}
