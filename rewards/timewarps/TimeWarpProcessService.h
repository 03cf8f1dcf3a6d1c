#pragma once

#include "engine/events/Listener.h"
#include "rewards/timewarps/TimeWarp.h"

namespace Quillmere {

class Container;
class InventoryService;
class PopupCreationService;
class PopupHandler;
class RegionData;
class RegionTemplateRepository;
class SoftCurrencyService;
class TimeWarpService;
class TownTemplateRepository;

/// Runs a time warp: the popup before it, the animation, and the popup that pays the gains.
class TimeWarpProcessService : public Listener {
public:
    TimeWarpProcessService(Container& container, const TimeWarpService& timeWarps, PopupHandler& popupHandler,
                           PopupCreationService& popups, const InventoryService& inventory,
                           const SoftCurrencyService& currencies, const TownTemplateRepository& towns,
                           const RegionTemplateRepository& regions);

    /// `town` is null on the map, where this item doesn't work.
    void UseInTown(TownData* town);
    void UseInRegion(RegionData& region);
    /// Runs a time warp that the player has already confirmed and paid for.
    void DoShopNotificationTimeWarp(TownData& town, float seconds);

private:
    TimeWarp warpOf(TownData& town, float seconds) const;
    TimeWarp warpOf(const RegionData& region) const;
    void count(TimeWarp& warp) const;

    void offer(const TimeWarp& warp);
    void useItem(const TimeWarp& warp, bool bought);
    void start(const TimeWarp& warp, std::function<void()> collect);
    bool pay(const TimeWarp& warp) const;

    Container& _container;
    const TimeWarpService& _timeWarps;
    PopupHandler& _popupHandler;
    PopupCreationService& _popups;
    const InventoryService& _inventory;
    const SoftCurrencyService& _currencies;
    const TownTemplateRepository& _towns;
    const RegionTemplateRepository& _regions;
};

}
