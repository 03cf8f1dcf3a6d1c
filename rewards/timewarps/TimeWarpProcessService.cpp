/*
 * Takes a time warp from the choice of a town or region to the payment of its gains. warpOf
 * collects the towns and lets count fill in their gains, offer shows the popup or some advice, and
 * useItem answers the confirmation. Then start plays the animation and requests the last popup,
 * which runs the collect action when it closes. A warp from a shop notification skips offer and is
 * paid before the animation. Callbacks hold copies of the warp, but its town pointers own nothing,
 * so the towns must outlive the popups.
 */
#include "rewards/timewarps/TimeWarpProcessService.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/scene/Stage.h"
#include "production/currencies/SoftCurrencyService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/timewarps/TimeWarpService.h"
#include "state/kingdom/RegionData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "world/effects/OneTimeUIAnimation.h"

#include <algorithm>

namespace Quillmere {

TimeWarpProcessService::TimeWarpProcessService(Container& container, const TimeWarpService& timeWarps,
                                               PopupHandler& popupHandler, PopupCreationService& popups,
                                               const InventoryService& inventory, const SoftCurrencyService& currencies,
                                               const TownTemplateRepository& towns,
                                               const RegionTemplateRepository& regions)
    : _container(container),
      _timeWarps(timeWarps),
      _popupHandler(popupHandler),
      _popups(popups),
      _inventory(inventory),
      _currencies(currencies),
      _towns(towns),
      _regions(regions) {}

void TimeWarpProcessService::UseInTown(TownData* town) {
    if (town)
        offer(warpOf(*town, _timeWarps.GetTownTimeWarpDuration()));
    else
        _popupHandler.RequestDisplayPopup(_popups.CreateUseInTownHallPopup());
}

void TimeWarpProcessService::UseInRegion(RegionData& region) { offer(warpOf(region)); }

void TimeWarpProcessService::DoShopNotificationTimeWarp(TownData& town, float seconds) {
    // This warp has no item in the inventory, so the town is paid at once: otherwise the gains would be lost if the
    // game ended before the popup.
    const TimeWarp warp = warpOf(town, seconds);
    pay(warp);
    // The gains are paid already, so nothing is left to collect. It has to be a lambda that does
    // nothing, because the popup calls the action without a check and an empty std::function would
    // throw.
    start(warp, [] {});
}

TimeWarp TimeWarpProcessService::warpOf(TownData& town, float seconds) const {
    TimeWarp warp{.Item = InventoryItemType::TownTimeWarp, .Gains = {{&town}}, .BuiltTowns = 1, .Seconds = seconds};
    // Without a template the place stays empty, and the warp goes on without a name.
    if (const TownTemplate* look = _towns.GetTemplateOfLocation(town.LocationID))
        warp.Place = look->NameLocalisationKey;
    count(warp);
    return warp;
}

TimeWarp TimeWarpProcessService::warpOf(const RegionData& region) const {
    TimeWarp warp{.Item = InventoryItemType::RegionTimeWarp,
                  .BuiltTowns = region.CurrentNumberOfTowns,
                  .Seconds = _timeWarps.GetRegionTimeWarpDuration()};
    for (TownData* town : region.GetTownDatas())
        warp.Gains.push_back({town});
    if (const RegionTemplate* look = _regions.GetTemplateOfType(region.RegionID)) warp.Place = look->DisplayNameLocaKey;
    count(warp);
    return warp;
}

// Adds to the totals of the warp, so it must run once, after all towns are in the list.
void TimeWarpProcessService::count(TimeWarp& warp) const {
    for (auto& [town, money, glory] : warp.Gains) {
        money = _timeWarps.CalculateCurrency(SoftCurrency::Money, *town, warp.Seconds);
        glory = _timeWarps.CalculateCurrency(SoftCurrency::Glory, *town, warp.Seconds);
        warp.Money += money;
        warp.Glory += glory;
    }
}

void TimeWarpProcessService::offer(const TimeWarp& warp) {
    // Glory alone is enough for an offer. The negated comparison also turns down sums that are
    // NaN.
    if (!(warp.Money > 0 || warp.Glory > 0))
        return _popupHandler.RequestDisplayPopup(_popups.CreateDistributeWorkersBeforeTimeWarpPopup());

    // The callback keeps this price, so whether an item is bought depends on what the popup asked,
    // not on the stock at the time of the tap.
    const double costs = _inventory.PriceOf(warp.Item);
    PopupViewModel& popup = _popups.CreateTimeWarpPopup(
        {{{_inventory.GetUseDataOf(warp.Item), [this, warp, costs] { useItem(warp, costs > 0); }},
          costs,
          warp.Item == InventoryItemType::RegionTimeWarp},
         warp});
    // Otherwise the mark that is set below is cleared only by the collect action, which a
    // cancelled warp doesn't reach.
    popup.OnCancel.add(*this, [this] { _inventory.SetNoItemCurrentlyUsed(); });
    _popupHandler.RequestDisplayPopup(popup);
    _inventory.SetItemCurrentlyUsed(warp.Item);
}

/// With diamonds the player buys an item, which is removed only when the towns have been paid. So nothing is lost if
/// the game ends before, or if a town is reset and earns nothing.
void TimeWarpProcessService::useItem(const TimeWarp& warp, bool bought) {
    if (bought) _inventory.Add(warp.Item, 1);
    start(warp, [this, warp] {
        // Starting without an item, the purchase makes the stock 1 and this use brings it back to
        // 0. When no town earned anything, the item stays.
        if (pay(warp)) _inventory.CountUse(warp.Item);
        _inventory.SetNoItemCurrentlyUsed();
    });
}

void TimeWarpProcessService::start(const TimeWarp& warp, std::function<void()> collect) {
    auto& flight = create<OneTimeUIAnimation>(_container, "TimeWarpEffect.qml");
    // The warp is captured by value, because the animation ends long after the caller's reference
    // is gone.
    flight.OnFinished.add(*this, [this, warp, collect = std::move(collect)] {
        _popupHandler.RequestDisplayPopup(_popups.CreateAfterTimeWarpPopup({warp, collect}));
    });
}

/// Pays each town its present income for the skipped time, but at least the amount that the popup has shown, even if
/// the production bonus has ended since.
bool TimeWarpProcessService::pay(const TimeWarp& warp) const {
    bool hasPaid = false;
    const auto give = [&](TownData& town, SoftCurrency currency, double promised) {
        const double earned = _timeWarps.CalculateCurrency(currency, town, warp.Seconds);
        if (!(earned > 0)) return;
        // If 14400 seconds were shown at 5 per second, the promise is 72000. An income of 6 now
        // pays 86400, and one of 1.25 still pays 72000 instead of 18000. With no income the line
        // above has already returned.
        _currencies.AddCurrency(town, currency, std::max(earned, promised));
        hasPaid = true;
    };
    for (const auto& [town, money, glory] : warp.Gains) {
        give(*town, SoftCurrency::Money, money);
        give(*town, SoftCurrency::Glory, glory);
    }
    return hasPaid;
}

}
