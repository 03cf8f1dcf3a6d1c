#pragma once

namespace Quillmere {

class DateTime;
class KingdomDataRepository;
class OfflineTimeService;

/// Adds to every town's stored earnings its production while the game was closed or the device asleep.
class OfflineTimeHandler {
public:
    OfflineTimeHandler(OfflineTimeService& offlineTime, KingdomDataRepository& kingdom)
        : _offlineTime(offlineTime), _kingdom(kingdom) {}

    /// Adds the earnings since the last save. The clock must be synchronised.
    void PayAbsence(DateTime until) const;

private:
    OfflineTimeService& _offlineTime;
    KingdomDataRepository& _kingdom;
};

}
