#pragma once

#include "events/wonders/model/Wonder.h"
#include "online/seasons/SeasonBackend.h"

namespace Quillmere {

class DailyUses;
class DataSaveHandler;
class KingdomData;
class KingdomDataRepository;
class ManagerUseData;
class ManagerUseDatasRepository;

/// Reads seasons and ranks from the backend, and takes donations there.
class WonderService {
public:
    /// Seconds before a backend that failed is asked again.
    static constexpr double RetryDelay = 20;

    WonderService(KingdomDataRepository& kingdom, ManagerUseDatasRepository& uses, const DailyUses& dailyUses,
                  SeasonBackend& backend, Routines& routines, DataSaveHandler* saver);

    /// Asks until the backend answers. Throws when the answer holds no usable season.
    Async<WonderSeasonPtr> GetCurrentSeason();
    /// Both ask once, and throw when that fails.
    Async<WonderSeasonPtr> GetSeason(int seasonID);
    Async<Rank> GetUserRankOfSeason(int seasonID);

    ManagerUseData& GetManagerUseData() const;
    bool AreUsesLeft() const;
    /// Takes the material and one of the day's uses at once, and gives both back unless the backend accepts. It is
    /// settled whether or not the caller still waits. Throws when the kingdom has too little.
    Task<bool> Donate(double amount, Wonder& wonder);
    bool IsDonating() const { return _donationsUnderWay > 0; }

    Event<> OnDonatingStarted;
    /// Whether the backend accepted. Raised before the donation is booked or given back.
    Event<bool> OnDonatingFinished;

private:
    Async<bool> settle(double amount, Wonder& wonder, WonderSeasonPtr season);
    Async<bool> send(int seasonID, double amount);

    KingdomData& _kingdom;
    ManagerUseDatasRepository& _uses;
    const DailyUses& _dailyUses;
    SeasonBackend& _backend;
    DataSaveHandler* _saver;
    RoutineOwner _donations;
    int _donationsUnderWay = 0;
};

}
