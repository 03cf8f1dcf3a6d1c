/*
 * Plays the simulated game as a person with given habits would, and writes down what happens.
 * live() sleeps until each visit and runs it frame by frame: learn() takes up the tutorial, act()
 * decides what to do once _busy has run out, and pass() taps and lets the frame go by. Purchases,
 * whether the player's own or a manager's, end in countPurchase(), which refreshes the town's
 * rates and drops the ranking in _levels. Results gather in _diary, one page for each day, and in
 * _milestones.
 */
#include "devtools/simulation/SimulatedPlayer.h"

#include "devtools/simulation/SimulatedGame.h"
#include "engine/data/GeneralForm.h"
#include "events/bosstowns/BossTownService.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/model/ProducerService.h"
#include "production/model/TownService.h"
#include "production/workers/DailyUses.h"
#include "production/workers/DistributeWorkersService.h"
#include "production/workers/MaximizeEfficiencyService.h"
#include "progression/actionevents/ActionEvent.h"
#include "progression/actionevents/ActionEventsService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/blueprints/ProducerBluePrintService.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Quillmere {
namespace {

// Seconds in one step of the loop. Decisions fall on these steps, so a wait of 0.7 seconds really
// takes three of them.
constexpr double Frame = 0.25;

// The town of the first entry is also the one whose buildings noteBuildings() reports, so the
// order matters.
constexpr struct {
    const char* town;
    int level;
} NotedLevels[] = {
    {"GrasSettingTown1", 5},     {"GrasSettingTown1", 10},        {"GrasSettingTown1", 20},
    {"GrasSettingTownBoss", 20}, {"TropicalSettingTownBoss", 20}, {"TropicalSettingTownBoss", 40},
};
constexpr int NotedBuildings[] = {2, 4, 7};

/// The smallest number of purchases for which the player asks a manager.
constexpr int WorthAsking = 10;
/// A level that raises the town's production by a smaller share is left to the manager who builds.
constexpr double WorthATap = 0.03;

bool isBuilt(const ProducerData* producer) { return producer->OutputLevel > 0; }

int builtProducers(const TownData& town) { return int(std::ranges::count_if(town.GetProducerDatas(), isBuilt)); }

}

// _lessons is declared before _gatherer in the class and so exists when _gatherer is given it.
SimulatedPlayer::SimulatedPlayer(SimulatedGame& game, Habits habits)
    : _game(game),
      _habits(std::move(habits)),
      _lessons(game),
      _gatherer(game, _lessons),
      _texts(fromJson<OrderedMap<QString, QString>>(ShippedFolder().read("texts.en.json"))) {}

void SimulatedPlayer::live(int days) {
    for (int day = 0; day < days; ++day) {
        _diary.emplace_back();
        for (const double hour : _habits.visits) {
            // Hours count from the first visit of the day: with visits at 8 and 12.5, day 0 gives
            // 0 and 4.5 hours, day 1 gives 24 and 28.5. If the last visit ran past the start of
            // this one, there is no sleep.
            const double start = day * Day + (hour - _habits.visits.front()) * Hour;
            if (start > _game.clock.now) _game.sleep(start - _game.clock.now);
            visit((_played > 0 ? _habits.minutes : _habits.minutesOfFirstVisit) * Minute);
            _milestones.endOfVisit();
        }
        closePage();
    }
}

void SimulatedPlayer::visit(double seconds) {
    DiaryPage& page = _diary.back();
    // A copy, so that the figures of this visit alone can be told from those of the whole day at
    // the end.
    const DiaryPage before = page;
    const double end = _game.clock.now + seconds;
    _game.frame(Frame);
    _toVisit = _game.builtTowns();
    // False sorts before true, so boss towns come first, and within each group the town left
    // longest ago. A town never visited counts as visited at 0.
    std::ranges::stable_sort(_toVisit, {}, [this](const TownData* town) {
        return std::pair(_game.bossTypeOf(*town) == BossTownType::Unset, _visited[town]);
    });
    // Towns finished here are not in _toVisit yet, as the list was made before. They join when
    // act() fills it again.
    lookAtMap();
    openTown(*_toVisit.front());
    _toVisit.erase(_toVisit.begin());
    page.firsts += _gatherer.gather(_game.openTown());
    // The time is checked between rounds, so an action event that starts just before the end is
    // still played out.
    while (_game.clock.now < end) {
        learn();
        if (_game.get<ActionEventsService>().ShouldCreateNotification()) playEvent();
        if (_busy <= 0) act();
        pass(Frame);
    }
    _visited[&_game.openTown()] = _game.clock.now;

    ++page.visits;
    page.played += seconds;
    page.mostPurchases = std::max(page.mostPurchases, page.purchases - before.purchases);
    page.visitsWithFirsts += page.firsts > before.firsts;
}

void SimulatedPlayer::act() {
    if (_game.clock.now - _lookedAtMap > 30) lookAtMap();
    if (_game.bossTypeOf(_game.openTown()) != BossTownType::Unset) playBossTown();
    // A plan that was carried out ends this turn, because it made the player busy.
    if (_game.clock.now - _askedManagers > 10 && askManagers()) return;
    // spend() gives 0 after a purchase and otherwise the seconds until the next one. Up to 15
    // seconds the player waits here and taps; beyond that another town is worth a look.
    if (hire() || spend() <= 15) return;

    if (_toVisit.empty()) {
        _toVisit = _game.builtTowns();
        // Towns seen within the last 90 seconds are left out, which keeps the player from hopping
        // between two poor towns.
        std::erase_if(_toVisit, [this](const TownData* town) { return _game.clock.now - _visited[town] <= 90; });
        std::erase(_toVisit, &_game.openTown());
        std::ranges::stable_sort(_toVisit, {}, [this](const TownData* town) { return _visited[town]; });
    }
    if (_toVisit.empty()) {
        // While nothing makes the player busy, act() runs once per frame, so one frame is added
        // each time. Waiting for the manager to buy levels does not count as idle.
        if (!_leavesLevels) _diary.back().idle += Frame;
        return;
    }
    _visited[&_game.openTown()] = _game.clock.now;
    TownData& next = *_toVisit.front();
    _toVisit.erase(_toVisit.begin());
    openTown(next);
}

/// Reads the offer of the action event, and taps until the event is over.
void SimulatedPlayer::playEvent() {
    auto& events = _game.get<ActionEventsService>();
    for (double reading = 4; reading > 0; reading -= Frame)
        pass(Frame);
    // The offer may be gone after the four seconds of reading.
    if (!events.HasEvent()) return;
    events.StartEvent();
    ProducerData& target = events.Event()->Target;
    // The floor keeps the division below from failing in a town that earns nothing yet.
    const double income = std::max(_game.measure(_game.openTown()).money, 0.1);
    double& earned = _diary.back().events.emplace_back(0);
    _selected = &target;
    // Taps are held back while _busy is above zero, so clearing it lets them start at once.
    _busy = 0;
    while (events.IsEventActive()) {
        pass(Frame);
        // Labour done in the frame divided by the labour of one tick: 8 per second with 4 needed
        // gives 0.25 * 8 / 4 = 0.5 ticks. The diary keeps the earnings in seconds of the town's
        // income, so 1200 money at 10 per second counts as 120.
        const double ticks = Frame * target.TotalLabourPerSecond() / target.LabourNeededPerTick;
        earned += ticks * target.TempMoneyPerTick() / income;
    }
}

void SimulatedPlayer::openTown(TownData& town) {
    // The selection and the ranking point to producers of the town being left, so both must go.
    _selected = nullptr;
    _levels.clear();
    _busy = 3;
    // Zero makes the managers' last asking look long past, so that act() turns to them first in
    // the new town.
    _askedManagers = 0;
    _visited[&town] = _game.clock.now;
    const auto& bossTowns = _game.get<BossTownService>();
    // A finished run is reset before the town opens, so that the view is built on the fresh state.
    if (BossTownData* run = bossTowns.GetBossTownData(town); run && run->Active && run->ReadyForReset) {
        bossTowns.ResetBossTown(town);
        bossTowns.UnlockWonSetting(*run);
    }
    _game.open(town);
    // Stores the current rates in the town, which spend() reads without measuring again.
    _game.measure(town);
    noteLevels(town);
}

void SimulatedPlayer::hireManagers() {
    TownData& town = _game.openTown();
    if (!town.TownHallUnlocked || !_lessons.isOver() || _game.bossTypeOf(town) != BossTownType::Unset) return;
    const auto pay = [this](int price) { return _game.get<HardCurrencyService>().RequestHardCurrency(price); };
    const int builder = _game.get<MaximizeEfficiencyService>().Cost();
    const int dispatcher = _game.get<DistributeWorkersService>().Cost();
    // The builder comes first, and the stock is read again for the dispatcher. With costs of 100
    // and 50, the dispatcher is hired from 150 on, which leaves 100 for the next builder.
    if (!town.MultiBuildUnlocked) town.MultiBuildUnlocked = pay(builder);
    // The next town wants a builder sooner than this one a dispatcher.
    if (!town.DistributeWorkersUnlocked() && _game.kingdom.Data().HardCurrencyStock >= builder + dispatcher)
        town.SetDistributeWorkersUnlocked(pay(dispatcher));
}

UsageType SimulatedPlayer::usageOf(Kind kind) {
    return kind == Kind::Level ? UsageType::Maximize : UsageType::Distribute;
}

bool SimulatedPlayer::hasManager(Kind kind) const {
    const TownData& town = _game.openTown();
    const UsageType usage = usageOf(kind);
    return (kind == Kind::Level ? town.MultiBuildUnlocked : town.DistributeWorkersUnlocked()) &&
           _game.managerUses.GetUseData(usage).Uses() < _game.get<DailyUses>().GetUses(usage);
}

bool SimulatedPlayer::askManagers() {
    hireManagers();
    // Noted even if no manager finds enough to do, so the next try comes ten seconds later and not
    // in the next frame.
    _askedManagers = _game.clock.now;
    const TownData& town = _game.openTown();
    // New buildings want workers, so the builder comes first.
    return (hasManager(Kind::Level) &&
            agree(_game.get<MaximizeEfficiencyService>().MaximizeTownEfficiency(town), Kind::Level)) ||
           (hasManager(Kind::Worker) &&
            agree(_game.get<DistributeWorkersService>().SimulateWorkerDistribution(town), Kind::Worker));
}

bool SimulatedPlayer::agree(const ManagerPlan& plan, Kind kind) {
    int levels = 0;
    for (const ManagerPlan::Purchase& purchase : plan.purchases)
        levels += purchase.levels;
    // Turning a plan down costs no use of the day. Purchases of 4, 3 and 2 levels make 9 and are
    // refused; one more level would do.
    if (levels < WorthAsking) return false;
    // Must be counted before the plan is applied, or noteBuildings() would find no difference.
    const int buildings = builtProducers(_game.openTown());
    if (kind == Kind::Level)
        _game.get<MaximizeEfficiencyService>().ApplySimulationResults(plan);
    else
        _game.get<DistributeWorkersService>().ApplySimulationResult(plan);
    ManagerUseData& uses = _game.managerUses.GetUseData(usageOf(kind));
    uses.SetUses(uses.Uses() + 1);
    _busy += 5;
    _diary.back().managed += levels;
    // The whole plan counts as one purchase, while its levels go to the page's managed figure.
    countPurchase();
    noteBuildings(buildings);
    return true;
}

void SimulatedPlayer::pass(double seconds) {
    // Tapping comes before the frame, and needs a built producer and free hands.
    if (_selected && isBuilt(_selected) && _busy <= 0) tapFor(seconds);
    _game.frame(seconds);
    _played += seconds;
    _busy -= seconds;
    noteLevels(_game.openTown());
}

void SimulatedPlayer::tapFor(double seconds) {
    // Parts of a tap carry over. At 2 taps per second a frame adds 0.5, so every second frame taps
    // once; at 6 it adds 1.5, which gives one tap, then two.
    for (_taps += _habits.tapsPerSecond * seconds; _taps >= 1; --_taps)
        _game.tap(*_selected);
}

// Buying

void SimulatedPlayer::learn() {
    // Without a new lesson the old hint stays, so the player keeps saving for the building it
    // names until the tutorial moves on or is over.
    if (const auto lesson = _lessons.next(_game.openTown())) {
        _busy += lesson->reading;
        _hint = lesson->hint;
    } else if (_lessons.isOver()) {
        _hint = ProducerType::Undefined;
    }
}

bool SimulatedPlayer::hire() {
    TownData& town = _game.openTown();
    Offers offers;
    for (ProducerData* producer : town.GetProducerDatas()) {
        const double price = _game.configService.ProducerWorkerCost(*producer, producer->WorkerLevel);
        if (isBuilt(producer) && price <= town.GetCurrency(SoftCurrency::Worker)) offers.push_back({producer, price});
    }
    if (offers.empty() || !_lessons.isOpen(UnlockConditionType::WorkerUpgradeButton)) return false;
    // A producer without workers goes first, whatever the ranking says, and the first in the
    // town's order wins.
    const auto idle = std::ranges::find_if(offers, [](const Offer& offer) { return offer.producer->WorkerLevel == 0; });
    if (idle != offers.end()) {
        buy(*idle, Kind::Worker);
    } else {
        rank(offers, Kind::Worker);
        buy(offers.front(), Kind::Worker);
    }
    return true;
}

SimulatedPlayer::Offers SimulatedPlayer::plots() const {
    const auto& paths = _game.get<ProductionChainPathService>();
    const bool led = _hint != ProducerType::Undefined;
    Offers offers;
    for (ProducerData* producer : _game.openTown().GetProducerDatas()) {
        // With a hint, the named producer is the one candidate, even if it is built already.
        // Otherwise a plot needs all its precursors built, which also holds for a producer that
        // has none.
        const bool wanted =
            led ? producer->ProducerTypeID == _hint
                : !isBuilt(producer) &&
                      std::ranges::all_of(paths.GetProducerPrecursorsInProductionChain(*producer), isBuilt);
        if (wanted) offers.push_back({producer, producer->CurrentProducerCosts});
    }
    std::ranges::stable_sort(offers, {}, &Offer::price);
    return offers;
}

double SimulatedPlayer::spend() {
    _leavesLevels = false;
    const TownData& town = _game.openTown();
    const bool led = _hint != ProducerType::Undefined;
    const double money = town.GetCurrency(SoftCurrency::Money);
    const double income = std::max(town.MoneyProductionPerSecond, 0.1);
    const auto plots = this->plots();
    // The cheapest plot comes before any level. It is bought as a level because building means
    // raising the output level from 0.
    if (!plots.empty() && plots.front().price <= money) {
        buy(plots.front(), Kind::Level);
        return 0;
    }
    // Saves for a plot that less than a minute of income would pay. With 400 money, a plot at 1000
    // and 12 per second, 600 is missing and 720 comes in, so the player saves and buys just levels
    // cheaper than 100, a tenth of the plot.
    const bool saves = !plots.empty() && (led || plots.front().price - money < Minute * income);
    const double savings = saves ? plots.front().price : 0;
    // One second is below the limit in act(), so the player stays in this town until the hinted
    // building can be paid.
    if (led) return 1;

    // Ranking measures the town three times for each producer, so the result is kept until a
    // purchase or another town clears it.
    if (_levels.empty()) {
        for (ProducerData* producer : town.GetProducerDatas())
            if (isBuilt(producer)) _levels.push_back({producer, producer->CurrentProducerCosts});
        rank(_levels, Kind::Level);
    }
    for (std::size_t i = 0; i < std::min<std::size_t>(3, _levels.size()); ++i) {
        // A copy is needed: buy() empties _levels through countPurchase(), and a reference would
        // dangle.
        const Offer offer = _levels[i];
        if (offer.price > money || (saves && offer.price >= savings / 10)) continue;
        // Holds while the manager has a use left today. Without one, the player buys small levels
        // too.
        if (hasManager(Kind::Level) && offer.growth < WorthATap) {
            _leavesLevels = true;
            continue;
        }
        buy(offer, Kind::Level);
        return 0;
    }
    // Endless waiting sends act() on to another town, with _leavesLevels telling it that this is
    // not idleness.
    if (_leavesLevels) return std::numeric_limits<double>::infinity();
    const double wish = saves             ? savings
                        : _levels.empty() ? std::numeric_limits<double>::infinity()
                                          : _levels.front().price;
    // With 40 money, a wish of 100 and 5 per second this gives 12 seconds, and the player stays;
    // at 2 per second it gives 30, and the player moves on.
    return (wish - money) / income;
}

void SimulatedPlayer::rank(Offers& offers, Kind kind) {
    for (Offer& offer : offers)
        offer.growth = growth(offer, kind);
    // The stable sort below keeps this order among equals, so for a clever player the price
    // settles ties.
    std::ranges::stable_sort(offers, {}, &Offer::price);
    if (_habits.clever)
        std::ranges::stable_sort(offers, std::greater(), [](const Offer& offer) { return offer.growth / offer.price; });
}

/// The share by which the purchase raises the town's production.
double SimulatedPlayer::growth(const Offer& offer, Kind kind) {
    TownData& town = _game.openTown();
    ProducerData& producer = *offer.producer;
    const auto before = _game.measure(town);
    // Tries the purchase on the real producer and measures what comes of it. Nothing is paid, but
    // the producer differs until the step is taken back.
    const auto change = [&](int levels) {
        if (kind == Kind::Level) {
            producer.OutputLevel += levels;
        } else {
            producer.AddWorkersSpent(levels * offer.price);
            producer.WorkerLevel += levels;
        }
        return _game.measure(town);
    };
    const auto after = change(1);
    // Takes the step back with the opposite sign, and the measuring inside restores the town's
    // stored rates as well.
    change(-1);
    // Money from 100 to 110 and glory from 10 to 10.5 give 1.1 + 1.05 - 2 = 0.15. The floors keep
    // a rate of zero out of the division.
    return after.money / std::max(before.money, 0.01) + after.glory / std::max(before.glory, 0.01) - 2;
}

void SimulatedPlayer::buy(const Offer& offer, Kind kind) {
    ProducerData& producer = *offer.producer;
    TownData& town = _game.openTown();
    const auto& upgrades = _game.get<ProducerUpgradeService>();
    const int buildings = builtProducers(town);
    const bool bought = kind == Kind::Level ? upgrades.UpgradeOutputLevelOfProducer(producer)
                                            : upgrades.UpgradeWorkerLevelOfProducer(producer);
    // The callers have compared the price with the town's stock, so a refusal shows that they and
    // the game disagree, and the run stops.
    if (!bought) throw std::logic_error("A purchase was refused that the town could pay.");
    // Buying again at the selected producer is quicker than turning to another one. The selection
    // must be compared before it changes below.
    _busy = _selected == &producer ? 0.7 : 1.6;
    _selected = &producer;
    countPurchase();
    if (kind == Kind::Worker) return reach("First worker");
    // Level 1 means that the producer was just built, so higher levels skip the count of
    // buildings.
    if (producer.OutputLevel > 1) return reach("First upgrade");
    noteBuildings(buildings);
}

void SimulatedPlayer::countPurchase() {
    // The purchase changed the production, and spend() relies on the stored rates.
    _game.measure(_game.openTown());
    _levels.clear();
    _milestones.purchase(_played);
    ++_diary.back().purchases;
}

void SimulatedPlayer::noteBuildings(int before) {
    const TownData& town = _game.openTown();
    const int buildings = builtProducers(town);
    _diary.back().firsts += buildings - before;
    if (town.LocationID == NotedLevels[0].town)
        for (const int noted : NotedBuildings)
            if (noted > before && noted <= buildings) reach(QStringLiteral("%1 buildings").arg(noted));
    // Boss towns are left out, so they need not be complete for this milestone.
    const bool all = std::ranges::all_of(_game.kingdom.Data().GetTownDatas(), [this](const TownData* each) {
        return _game.bossTypeOf(*each) != BossTownType::Unset || std::ranges::all_of(each->GetProducerDatas(), isBuilt);
    });
    if (all) reach("Every building of every town");
}

// The map

void SimulatedPlayer::lookAtMap() {
    const auto& region = _game.get<RegionTownsService>();
    for (TownData* town : _game.kingdom.Data().GetTownDatas()) {
        if (town->TownBuildData->Built || !town->TownBuildData->ReadyToFinishBuild) continue;
        region.FinishBuildingTown(*town);
        _gatherer.celebrate(*town);
        meetFirst();
        _busy += 5;
        reach(nameOf(*town));
    }
    // At most one town is founded at each look at the map.
    if (TownData* site = cheapestSite()) {
        _game.get<RegionTownsService>().CheckTownBuildingPossible(*site);
        _game.get<RegionTownsService>().StartBuildingTown(*site);
        // Whether the founding succeeded shows in the town's state afterwards, and time passes for
        // the player if it did.
        if (site->TownBuildData->BuildingStarted) _busy += 5;
    }
    _lookedAtMap = _game.clock.now;
}

TownData* SimulatedPlayer::cheapestSite() const {
    const auto& region = _game.get<RegionTownsService>();
    TownData* cheapest = nullptr;
    const auto costs = [this](const TownData& town) { return _game.configService.TownTemplateBuildCost(town); };
    for (TownData* town : _game.kingdom.Data().GetTownDatas()) {
        const TownBuildData& building = *town->TownBuildData;
        if (building.Built || building.BuildingStarted || region.TownBuildingLocked(*town)) continue;
        const RegionTemplate& home = _game.templates.regions.Templates.at(town->DataParent->RegionID);
        // The first town of a region needs no built neighbour, or a new region could not be
        // started.
        if (home.FirstTownID != town->LocationID && !region.HasTownBuildingSpaceBuiltNeighbors(*town)) continue;
        // Of equally dear towns the first in the list stays. The result is null if none can be
        // founded.
        if (!cheapest || costs(*town) < costs(*cheapest)) cheapest = town;
    }
    return cheapest;
}

// Boss towns

/// Collects all that the list of rewards offers.
void SimulatedPlayer::playBossTown() {
    const auto& service = _game.get<BossTownService>();
    // Needs a town with a run, so act() calls this for boss towns alone.
    BossTownData& run = *service.GetBossTownData(_game.openTown());
    const int reached = run.CurrentBossTownLevel;
    for (const auto& [level, reward] : _game.configService.BossTownRewards(run.BossTownType))
        if (level <= reached && !run.IsRewardOfLevelClaimed(level)) {
            service.ClaimBossTownReward(run, level);
            meetFirst();
        }
    // Each claim has to raise the condition, or this loop would not end.
    while (run.CurrentInfinitRewardLevelCondition <= reached)
        service.ClaimInfiniteBossTownReward(run, run.CurrentInfinitRewardLevelCondition);

    const int opening = _game.configService.BossTownUnlockRegionLevel(run.BossTownType);
    // A negative level means that no region opens here. The flag keeps the opening from being
    // counted twice.
    if (run.NextSettingUnlocked || opening < 0 || reached < opening) return;
    service.UnlockNextSetting(run);
    reach("Second region open");
    meetFirst();
}

// Milestones

void SimulatedPlayer::closePage() {
    DiaryPage& page = _diary.back();
    double glory = 0, gloryOfBluePrints = 0;
    for (TownData* town : _game.builtTowns()) {
        ++page.towns;
        page.levels += town->Level;
        page.income += _game.measure(*town).money;
        for (const ProducerData* producer : town->GetProducerDatas()) {
            if (!isBuilt(producer)) continue;
            // Glory per tick times ticks per second, from the constant values.
            const double rate =
                producer->ConstantGloryPerTick() * producer->ConstantLabourPerSecond() / producer->LabourNeededPerTick;
            glory += rate;
            // The part of the rate that the boost added: a boost of 1.25 gives 1 - 1 / 1.25 = 0.2,
            // a fifth of the rate. Without a boost, at 1, it is 0.
            gloryOfBluePrints += rate * (1 - 1 / _game.get<ProducerBluePrintService>().ProducerBoost(*producer));
        }
    }
    page.bluePrintGlory = gloryOfBluePrints / glory;
    for (const BluePrint* bluePrint : _game.get<BluePrintService>().All()) {
        page.parts += int(bluePrint->FoundParts().size());
        page.bluePrints += bluePrint->IsClaimed();
    }
    // These three are the state at the end of the day, not sums over its visits.
    page.donated = _gatherer.donated();
    page.material = _game.kingdom.Data().TownBuildCurrencyAmount;
    page.diamonds = _game.kingdom.Data().HardCurrencyStock;
}

void SimulatedPlayer::noteLevels(const TownData& town) {
    // pass() comes here in each frame, so a level once reached is reported again and again, and
    // Milestones has to cope with repeats. Comparing with >= also catches a level that was
    // skipped.
    for (const auto& [id, level] : NotedLevels)
        if (town.LocationID == id && town.Level >= level)
            reach(QStringLiteral("%1 level %2").arg(nameOf(town)).arg(level));
}

// Notes both the seconds of play and the clock, which also runs while the player sleeps.
void SimulatedPlayer::reach(const QString& milestone) { _milestones.reach(milestone, {_played, _game.clock.now}); }

QString SimulatedPlayer::nameOf(const TownData& town) const {
    return _texts.at(_game.templates.towns.Templates.at(town.LocationID).NameLocalisationKey);
}

}
