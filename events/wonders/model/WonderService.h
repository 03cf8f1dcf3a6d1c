#pragma once

#include "events/wonders/model/Wonder.h"
#include "online/seasons/SeasonBackend.h"

namespace Quillmere {

class DailyUses;
class DonationProtocol;
class KingdomData;
class KingdomDataRepository;
class ManagerUseData;
class ManagerUseDatasRepository;
struct OpenDonation;

/// Reads seasons and ranks from the backend, and takes donations there.
class WonderService {
public:
    WonderService(KingdomDataRepository& kingdom, DonationProtocol& donations, ManagerUseDatasRepository& uses,
                  const DailyUses& dailyUses, SeasonBackend& backend, Routines& routines);

    /// Asks until the backend answers. Throws when the answer holds no usable season.
    Async<WonderSeasonPtr> GetCurrentSeason();
    /// These functions send one request, and throw when it fails.
    Async<WonderSeasonPtr> GetSeason(int seasonID);
    Async<Rank> GetUserRankOfSeason(int seasonID);

    ManagerUseData& GetManagerUseData() const;
    bool AreUsesLeft() const;
    /// Takes the material and one use of the day at once, and returns both if the backend refuses. The donation is
    /// settled even if the caller has stopped waiting, if necessary at the next start of the game. Throws when the
    /// kingdom has too little material.
    Task<bool> Donate(double amount, Wonder& wonder);
    /// Settles the donations that were under way when the game ended.
    void ResumeDonations(Wonder& wonder);
    bool IsDonating() const;

    Event<> OnDonatingStarted;
    /// Whether the backend accepted. Raised before the donation is booked or given back.
    Event<bool> OnDonatingFinished;

private:
    Async<bool> give(OpenDonation donation, Wonder& wonder, WonderSeasonPtr season);
    Routine resume(OpenDonation donation, Wonder& wonder);
    void settle(const OpenDonation& donation, Wonder& wonder, bool accepted);

    KingdomData& _kingdom;
    DonationProtocol& _donations;
    ManagerUseDatasRepository& _uses;
    const DailyUses& _dailyUses;
    SeasonBackend& _backend;
    RoutineOwner _routines;
};

}
