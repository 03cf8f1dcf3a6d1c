#include "devtools/simulation/SimulatedPlayer.h"

#include "devtools/simulation/SimulatedGame.h"
#include "engine/data/GeneralForm.h"
#include "events/bosstowns/BossTownService.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/model/ProducerService.h"
#include "production/model/TownService.h"
#include "production/workers/DailyUses.h"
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

constexpr double Frame = 0.25;

constexpr struct {
    const char* town;
    int level;
} NotedLevels[] = {
    {"GrasSettingTown1", 5},     {"GrasSettingTown1", 10},        {"GrasSettingTown1", 20},
    {"GrasSettingTownBoss", 20}, {"TropicalSettingTownBoss", 20}, {"TropicalSettingTownBoss", 40},
};
constexpr int NotedBuildings[] = {2, 4, 7};

bool isBuilt(const ProducerData* producer) { return producer->OutputLevel > 0; }

int builtProducers(const TownData& town) { return int(std::ranges::count_if(town.GetProducerDatas(), isBuilt)); }

}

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
    const DiaryPage before = page;
    const double end = _game.clock.now + seconds;
    _game.frame(Frame);
    _toVisit = _game.builtTowns();
    std::ranges::stable_sort(_toVisit, {}, [this](const TownData* town) {
        return std::pair(_game.bossTypeOf(*town) == BossTownType::Unset, _visited[town]);
    });
    lookAtMap();
    openTown(*_toVisit.front());
    _toVisit.erase(_toVisit.begin());
    page.firsts += _gatherer.gather(_game.openTown());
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
    if (hire() || spend() <= 15) return;

    if (_toVisit.empty()) {
        _toVisit = _game.builtTowns();
        std::erase_if(_toVisit, [this](const TownData* town) { return _game.clock.now - _visited[town] <= 90; });
        std::erase(_toVisit, &_game.openTown());
        std::ranges::stable_sort(_toVisit, {}, [this](const TownData* town) { return _visited[town]; });
    }
    if (_toVisit.empty()) {
        _diary.back().idle += Frame;
        return;
    }
    _visited[&_game.openTown()] = _game.clock.now;
    TownData& next = *_toVisit.front();
    _toVisit.erase(_toVisit.begin());
    openTown(next);
}

/// Reads what it is about, and taps until it is over.
void SimulatedPlayer::playEvent() {
    auto& events = _game.get<ActionEventsService>();
    for (double reading = 4; reading > 0; reading -= Frame)
        pass(Frame);
    if (!events.HasEvent()) return;
    events.StartEvent();
    ProducerData& target = events.Event()->Target;
    const double income = std::max(_game.measure(_game.openTown()).money, 0.1);
    double& earned = _diary.back().events.emplace_back(0);
    _selected = &target;
    _busy = 0;
    while (events.IsEventActive()) {
        pass(Frame);
        const double ticks = Frame * target.TotalLabourPerSecond() / target.LabourNeededPerTick;
        earned += ticks * target.TempMoneyPerTick() / income;
    }
}

void SimulatedPlayer::openTown(TownData& town) {
    _selected = nullptr;
    _levels.clear();
    _busy = 3;
    _visited[&town] = _game.clock.now;
    const auto& bossTowns = _game.get<BossTownService>();
    if (const BossTownData* run = bossTowns.GetBossTownData(town); run && run->Active && run->ReadyForReset)
        bossTowns.ResetBossTown(town);
    _game.open(town);
    _game.measure(town);
    askManager();
    noteLevels(town);
}

void SimulatedPlayer::askManager() {
    TownData& town = _game.openTown();
    const auto& manager = _game.get<MaximizeEfficiencyService>();
    const bool mayBeHired =
        town.TownHallUnlocked && _lessons.isOver() && !_game.get<BossTownService>().GetBossTownData(town);
    if (!town.MultiBuildUnlocked)
        town.MultiBuildUnlocked = mayBeHired && _game.get<HardCurrencyService>().RequestHardCurrency(manager.Cost());
    ManagerUseData& uses = manager.GetManagerUseData();
    if (!town.MultiBuildUnlocked || uses.Uses() >= _game.get<DailyUses>().GetUses(UsageType::Maximize)) return;
    const ManagerPlan plan = manager.MaximizeTownEfficiency(town);
    if (plan.purchases.size() < 2 || !manager.ApplySimulationResults(plan)) return;
    uses.SetUses(uses.Uses() + 1);
    ++_diary.back().purchases;
    _busy += 5;
}

void SimulatedPlayer::pass(double seconds) {
    if (_selected && isBuilt(_selected) && _busy <= 0) tapFor(seconds);
    _game.frame(seconds);
    _played += seconds;
    _busy -= seconds;
    noteLevels(_game.openTown());
}

void SimulatedPlayer::tapFor(double seconds) {
    for (_taps += _habits.tapsPerSecond * seconds; _taps >= 1; --_taps)
        _game.tap(*_selected);
}

// Buying

void SimulatedPlayer::learn() {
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
    const TownData& town = _game.openTown();
    const bool led = _hint != ProducerType::Undefined;
    const double money = town.GetCurrency(SoftCurrency::Money);
    const double income = std::max(town.MoneyProductionPerSecond, 0.1);
    const auto plots = this->plots();
    if (!plots.empty() && plots.front().price <= money) {
        buy(plots.front(), Kind::Level);
        return 0;
    }
    const bool saves = !plots.empty() && (led || plots.front().price - money < Minute * income);
    const double savings = saves ? plots.front().price : 0;
    if (led) return 1;

    if (_levels.empty()) {
        for (ProducerData* producer : town.GetProducerDatas())
            if (isBuilt(producer)) _levels.push_back({producer, producer->CurrentProducerCosts});
        rank(_levels, Kind::Level);
    }
    for (std::size_t i = 0; i < std::min<std::size_t>(3, _levels.size()); ++i) {
        const Offer offer = _levels[i];
        if (offer.price > money || (saves && offer.price >= savings / 10)) continue;
        buy(offer, Kind::Level);
        return 0;
    }
    const double wish = saves             ? savings
                        : _levels.empty() ? std::numeric_limits<double>::infinity()
                                          : _levels.front().price;
    return (wish - money) / income;
}

void SimulatedPlayer::rank(Offers& offers, Kind kind) {
    std::ranges::stable_sort(offers, {}, &Offer::price);
    if (!_habits.clever) return;
    std::vector<std::pair<double, Offer>> byGrowth;
    for (const Offer& offer : offers)
        byGrowth.emplace_back(-growth(offer, kind) / offer.price, offer);
    std::ranges::stable_sort(byGrowth, {}, &std::pair<double, Offer>::first);
    std::ranges::transform(byGrowth, offers.begin(), &std::pair<double, Offer>::second);
}

/// By how much of itself the purchase raises the production of the town.
double SimulatedPlayer::growth(const Offer& offer, Kind kind) {
    TownData& town = _game.openTown();
    ProducerData& producer = *offer.producer;
    const auto before = _game.measure(town);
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
    change(-1);
    return after.money / std::max(before.money, 0.01) + after.glory / std::max(before.glory, 0.01) - 2;
}

void SimulatedPlayer::buy(const Offer& offer, Kind kind) {
    ProducerData& producer = *offer.producer;
    TownData& town = _game.openTown();
    const auto& upgrades = _game.get<ProducerUpgradeService>();
    const bool isNew = !isBuilt(&producer);
    const bool bought = kind == Kind::Level ? upgrades.UpgradeOutputLevelOfProducer(producer)
                                            : upgrades.UpgradeWorkerLevelOfProducer(producer);
    if (!bought) throw std::logic_error("A purchase was refused that the town could pay.");
    _game.measure(town);
    _busy = _selected == &producer ? 0.7 : 1.6;
    _selected = &producer;
    _levels.clear();

    _milestones.purchase(_played);
    ++_diary.back().purchases;
    if (kind == Kind::Worker) return reach("First worker");
    if (!isNew) return reach("First upgrade");
    meetFirst();
    const int buildings = builtProducers(town);
    if (town.LocationID == NotedLevels[0].town && std::ranges::count(NotedBuildings, buildings))
        reach(QStringLiteral("%1 buildings").arg(buildings));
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
    if (TownData* site = cheapestSite()) {
        _game.get<RegionTownsService>().CheckTownBuildingPossible(*site);
        _game.get<RegionTownsService>().StartBuildingTown(*site);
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
        if (home.FirstTownID != town->LocationID && !region.HasTownBuildingSpaceBuiltNeighbors(*town)) continue;
        if (!cheapest || costs(*town) < costs(*cheapest)) cheapest = town;
    }
    return cheapest;
}

// Boss towns

/// Collects all that the list of rewards offers.
void SimulatedPlayer::playBossTown() {
    const auto& service = _game.get<BossTownService>();
    BossTownData& run = *service.GetBossTownData(_game.openTown());
    const int reached = run.CurrentBossTownLevel;
    for (const auto& [level, reward] : _game.configService.BossTownRewards(run.BossTownType))
        if (level <= reached && !run.IsRewardOfLevelClaimed(level)) {
            service.ClaimBossTownReward(run, level);
            meetFirst();
        }
    while (run.CurrentInfinitRewardLevelCondition <= reached)
        service.ClaimInfiniteBossTownReward(run, run.CurrentInfinitRewardLevelCondition);

    const int opening = _game.configService.BossTownUnlockRegionLevel(run.BossTownType);
    if (run.NextSettingUnlocked || opening < 0 || reached < opening) return;
    service.UnlockNextSetting(run);
    reach("Second region open");
    meetFirst();
}

// What there was to reach

void SimulatedPlayer::closePage() {
    DiaryPage& page = _diary.back();
    double glory = 0, gloryOfBluePrints = 0;
    for (TownData* town : _game.builtTowns()) {
        ++page.towns;
        page.levels += town->Level;
        page.income += _game.measure(*town).money;
        for (const ProducerData* producer : town->GetProducerDatas()) {
            if (!isBuilt(producer)) continue;
            const double rate =
                producer->ConstantGloryPerTick() * producer->ConstantLabourPerSecond() / producer->LabourNeededPerTick;
            glory += rate;
            gloryOfBluePrints += rate * (1 - 1 / _game.get<ProducerBluePrintService>().ProducerBoost(*producer));
        }
    }
    page.bluePrintGlory = gloryOfBluePrints / glory;
    for (const BluePrint* bluePrint : _game.get<BluePrintService>().All()) {
        page.parts += int(bluePrint->FoundParts().size());
        page.bluePrints += bluePrint->IsClaimed();
    }
    page.donated = _gatherer.donated();
    page.material = _game.kingdom.Data().TownBuildCurrencyAmount;
    page.diamonds = _game.kingdom.Data().HardCurrencyStock;
}

void SimulatedPlayer::noteLevels(const TownData& town) {
    for (const auto& [id, level] : NotedLevels)
        if (town.LocationID == id && town.Level >= level)
            reach(QStringLiteral("%1 level %2").arg(nameOf(town)).arg(level));
}

void SimulatedPlayer::reach(const QString& milestone) { _milestones.reach(milestone, {_played, _game.clock.now}); }

QString SimulatedPlayer::nameOf(const TownData& town) const {
    return _texts.at(_game.templates.towns.Templates.at(town.LocationID).NameLocalisationKey);
}

}
