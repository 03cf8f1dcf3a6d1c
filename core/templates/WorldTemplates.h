#pragma once

#include "core/templates/FeatureTemplates.h"
#include "core/templates/ProducerTemplates.h"
#include "core/templates/TownTemplates.h"
#include "core/templates/TutorialTemplates.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

/// The world's content, which ships with the game. The values that balance it are in the configuration.
struct WorldTemplates {
    RegionTemplates regions;
    TownTemplates towns;
    ProducerTemplates producers;
    ProductTemplates products;
    BossTownTemplates bossTowns;
    InventoryItemTemplates inventoryItems;
    DailyBonusCardTemplate dailyBonusCard;
    TutorialTemplates tutorials;

    /// Reads and checks "world.json", and checks the towns that the layouts name. Throws a ContentError.
    static WorldTemplates read(const Folder& folder = ShippedFolder());
};

}
