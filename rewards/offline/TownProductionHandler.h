#pragma once

#include "engine/events/Listener.h"

#include <vector>

namespace Quillmere {

class Frames;
class KingdomData;
class KingdomDataRepository;
class OfflineTimeService;
class TownData;
class TownService;

/// Stores the earnings of all built towns that are not open, once a second.
class TownProductionHandler : public Listener {
public:
    TownProductionHandler(KingdomDataRepository& kingdom, const TownService& towns, OfflineTimeService& offlineTime,
                          const Frames& frames);

    void Initialize();
    void Tick();

private:
    void fillTownsList();

    KingdomData& _kingdom;
    const TownService& _towns;
    OfflineTimeService& _offlineTime;
    const Frames& _frames;
    std::vector<TownData*> _townsToManage;
    float _timeDelta = 0;
};

}
