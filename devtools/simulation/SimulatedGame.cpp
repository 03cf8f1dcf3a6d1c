/*
 * Runs the game's own services without a window, with at most one town open. open() builds a
 * container for the town, adds it to the frames and grants its offline earnings; tap() goes
 * through that container. sleep() jumps the clock in one step instead of running frames.
 */
#include "devtools/simulation/SimulatedGame.h"

#include "production/model/ProducerTapHandler.h"
#include "production/model/TownService.h"
#include "rewards/offline/OfflineTimeService.h"

namespace Quillmere {

SimulatedGame::SimulatedGame() {
    useShippedContent();
    const ConditionTemplates shipped = ConditionTemplates::read();
    constexpr auto events = UnlockConditionType::ActionEventsCondition;
    gates.conditions = shipped.conditions;
    gates.unlockConditions.set(events, shipped.unlockConditions.at(events));
    begin();
}

SimulatedGame::~SimulatedGame() { closeTown(); }

std::vector<TownData*> SimulatedGame::builtTowns() {
    std::vector<TownData*> towns = kingdom.Data().GetTownDatas();
    std::erase_if(towns, [](const TownData* town) { return !town->TownBuildData->Built; });
    return towns;
}

void SimulatedGame::open(TownData& town) {
    closeTown();
    _openTown = &town;
    kingdom.Data().LoadedScenesData->CurrentTown = &town;
    _view.emplace(&services);
    _view->instance(town);
    installOpenTown(*_view);
    frames.add(*_view);
    get<OfflineTimeService>().GrantEarnings(town);
}

void SimulatedGame::closeTown() {
    // The frames must let go of the view before reset() destroys it. Without an open town, as at
    // the first open(), nothing happens.
    if (_view) frames.remove(*_view);
    _view.reset();
}

void SimulatedGame::tap(ProducerData& producer) { _view->get<ProducerTapHandler>().HandleProducerTapped(producer); }

void SimulatedGame::sleep(double seconds) {
    const DateTime fellAsleep = time.Now();
    clock.now += seconds;
    time.Tick();
    // Each built town is credited for the same span, from falling asleep to the time after the
    // tick.
    for (TownData* town : builtTowns())
        get<OfflineTimeService>().AddEarnings(*town, fellAsleep, time.Now(), true);
}

SimulatedGame::Rates SimulatedGame::measure(TownData& town) {
    get<TownService>().CalculateProductionPerSecond(town);
    return {town.MoneyProductionPerSecond, town.GloryProductionPerSecond};
}

}
