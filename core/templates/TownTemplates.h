#pragma once

#include "core/kinds/BossTownType.h"
#include "core/kinds/ProducerType.h"
#include "core/kinds/RegionName.h"
#include "core/kinds/TownContentSceneName.h"
#include "engine/data/Describe.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

struct RegionTemplate {
    RegionName RegionContent = RegionName::Undefinied;
    QString DisplayNameLocaKey = "Defaultregion";
    /// The first town of the region, which can be built without a built neighbour.
    QString FirstTownID;
    QStringList TownLocationIDs;
    /// The boss town that opens this region.
    BossTownType BossTownOfPreviousRegion = BossTownType::Unset;

    DESCRIBE(RegionContent, DisplayNameLocaKey, FirstTownID, TownLocationIDs, BossTownOfPreviousRegion)
};

/// The scene and the producers of towns that look alike.
struct TownLayoutTemplate {
    /// The scene of the town bears this name.
    TownContentSceneName Type = TownContentSceneName::Undefinied;
    std::vector<ProducerType> ProducerTypes;

    DESCRIBE(Type, ProducerTypes)
};

/// The trade roads that start from a town.
struct TownTradeData {
    QString LocationID;
    QStringList PartnerIDs;

    DESCRIBE(LocationID, PartnerIDs)
};

struct TownTemplate {
    QString NameLocalisationKey = "_town";
    TownLayoutTemplate LayoutTemplate;
    TownTradeData TradePartners;
    Quillmere::BossTownType BossTownType = Quillmere::BossTownType::Unset;

    void describe(Members& members) {
        members("NameLocalisationKey", NameLocalisationKey);
        members("LayoutTemplate", LayoutTemplate.Type);
        members("TradePartners", TradePartners);
        members("BossTownType", BossTownType);
    }
};

struct RegionTemplates {
    OrderedMap<RegionName, RegionTemplate> Templates;
};

struct TownTemplates {
    /// By location id.
    OrderedMap<QString, TownTemplate> Templates;
};

}
