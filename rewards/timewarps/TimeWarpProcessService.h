#pragma once

#include "engine/events/Listener.h"
#include "rewards/timewarps/TimeWarp.h"

namespace Quillmere {

class Container;
class InventoryService;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class RegionData;
class RegionTemplateRepository;
class SoftCurrencyService;
class TimeWarpService;
class TownTemplateRepository;

/// Leads the player through a time warp: asks, lets the time fly, and pays what was earned meanwhile.
class TimeWarpProcessService : public Listener {
public:
    TimeWarpProcessService(Container& container, const TimeWarpService& timeWarps, PopupHandler& popupHandler,
                           PopupCreationService& popups, const InventoryService& inventory,
                           const SoftCurrencyService& currencies, const TownTemplateRepository& towns,
                           const RegionTemplateRepository& regions);

    /// There is no town outside of towns, where this doesn't work.
    void UseInTown(TownData* town);
    void UseInRegion(RegionData& region);
    /// Somebody else has asked and was paid.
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
