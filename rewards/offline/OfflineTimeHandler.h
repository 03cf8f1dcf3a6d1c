#pragma once

namespace Quillmere {

class DateTime;
class KingdomDataRepository;
class OfflineTimeService;

/// Gives every town what it earned while the game was closed or asleep.
class OfflineTimeHandler {
public:
    OfflineTimeHandler(OfflineTimeService& offlineTime, KingdomDataRepository& kingdom)
        : _offlineTime(offlineTime), _kingdom(kingdom) {}

    /// From the last save on. The clock must be set.
    void PayAbsence(DateTime until) const;

private:
    OfflineTimeService& _offlineTime;
    KingdomDataRepository& _kingdom;
};

}
