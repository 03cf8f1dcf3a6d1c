/*
 * Describes the stored form of the player's record. Members that came with later layouts stand
 * behind a check of the layout number, so an older record is described without them and they keep
 * their defaults.
 */
#include "state/kingdom/UserData.h"

namespace Quillmere {

void UserData::describe(Members& members) {
    members("PushNotificationsAllowed", PushNotificationsAllowed);
    members("StarterPackPurchased", StarterPackPurchased);
    members("IsPremiumForeverPurchased", IsPremiumForeverPurchased);
    members("VIP", VIP);
    members("ProductionBonus", ProductionBonus);
    members("EventfulDays", EventfulDays);
    members("PremiumTime", PremiumTime);
    members("GameStarts", GameStarts);
    members("SoundSettings", SoundSettings);
    members("VideoAdData", VideoAdData);
    members("Achievements", Achievements);
    if (members.layout >= 2) members("VideoAdsPermited", VideoAdsPermited);
    if (members.layout >= 3) {
        members("DateTimeOfSessionStart", DateTimeOfSessionStart);
        members("ActivePlayTimeInSeconds", ActivePlayTimeInSeconds);
    }
    // With layout 3 the comparison is true and switches this on; from layout 4 on it is false,
    // changes nothing, and the record's own member counts.
    PlayServiceConnectOnStart |= members.layout < 4; // older games always connected
    if (members.layout >= 4) members("PlayServiceConnectOnStart", PlayServiceConnectOnStart);
    if (members.layout >= 5) members("BluePrints", BluePrints);
    if (members.layout >= 6) members("Account", Account);
}

}
