#pragma once

#include <QString>

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class KingdomDataService;
class ProducerDataCreationService;
class ProductionChainCreationService;
class RegionData;
class RegionDataCreationService;
class RegionTemplateRepository;
class TownData;
class TownDataCreationService;
class TownHallService;
class TownTemplateRepository;
class TradeRoadCreationService;
struct RegionTemplate;

/// Builds the running world from the saved game. Records for new templates are created.
class KingdomCreationService {
public:
    KingdomCreationService(KingdomDataRepository& kingdom, const RegionTemplateRepository& regionTemplates,
                           const TownTemplateRepository& townTemplates, RegionDataCreationService& regions,
                           TownDataCreationService& towns, ProducerDataCreationService& producers,
                           ProductionChainCreationService& chains, TradeRoadCreationService& roads,
                           const TownHallService& townHalls, const KingdomDataService& kingdomService);

    void CreateKingdom();

private:
    void leaveOutUnlisted();
    void createRegion(const RegionTemplate& region);
    TownData& createTown(RegionData& region, const QString& locationID);
    void createProducers(TownData& town);

    KingdomData& _kingdom;
    const RegionTemplateRepository& _regionTemplates;
    const TownTemplateRepository& _townTemplates;
    RegionDataCreationService& _regions;
    TownDataCreationService& _towns;
    ProducerDataCreationService& _producers;
    ProductionChainCreationService& _chains;
    TradeRoadCreationService& _roads;
    const TownHallService& _townHalls;
    const KingdomDataService& _kingdomService;
};

}
