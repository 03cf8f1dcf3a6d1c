/*
 * Declares boss towns, inventory items and the daily bonus card as plain data that is filled from
 * content. DESCRIBE lists the members that content can set, so a new member has to be added there
 * as well. A boss town is found through BossTownTemplates by its enum value, an inventory item
 * through its collection by the text of its type.
 */
#pragma once

#include "core/kinds/BossTownType.h"
#include "core/kinds/DailyBonusRewardType.h"
#include "core/kinds/InventoryItemType.h"
#include "core/kinds/RegionName.h"
#include "core/templates/IdentifiableArchetypeCollection.h"
#include "engine/data/Describe.h"
#include "engine/data/EnumNames.h"

namespace Quillmere {

struct BossTownTemplate {
    BossTownType Type = BossTownType::Unset;
    QString NameLocalisationKey;
    QString ResetTimePushNotificationLocalisationKey;
    QString ResetedPushNotificationLocalisationKey;
    QString AddBossTownTimePopupDescriptionLocalisationKey;
    /// The icon of the boss who lives there.
    QString AdditionalBossTownTimeAdvisor;
    RegionName RegionTypeToUnlock = RegionName::Undefinied;

    DESCRIBE(Type, NameLocalisationKey, ResetTimePushNotificationLocalisationKey,
             ResetedPushNotificationLocalisationKey, AddBossTownTimePopupDescriptionLocalisationKey,
             AdditionalBossTownTimeAdvisor, RegionTypeToUnlock)
};

struct BossTownTemplates {
    std::vector<BossTownTemplate> Templates;

    /// The first of this type. Throws when there is none.
    const BossTownTemplate& GetTemplateOf(BossTownType type) const;
};

struct InventoryItemTemplate {
    InventoryItemType Type = InventoryItemType::Unset;
    QString DescriptionTextLocaID;
    /// The look behind the item.
    QString Background;

    // An item of type TownTimeWarp answers to "TownTimeWarp", in exactly this case. Two items of
    // one type make GetArchetypeOf throw for that type.
    QString GetIdentifier() const { return enumName(Type); }

    DESCRIBE(Type, DescriptionTextLocaID, Background)
};

using InventoryItemTemplates = IdentifiableArchetypeCollection<InventoryItemTemplate>;

struct DailyBonusCardTemplate {
    /// The slots of the card, one a day.
    std::vector<DailyBonusRewardType> DailyBonusRewardTypes;

    DESCRIBE(DailyBonusRewardTypes)
};

}
