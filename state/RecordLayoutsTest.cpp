/*
 * Guards the saved games of players against changes to the record types. A table pairs texts in
 * the layouts of earlier and present versions with the text that must result when today's code
 * reads and saves them. One test walks through the table, and each row brings the function that
 * does the round trip for its own record type. The macros hold the pieces of JSON that several
 * user records have in common, and they are joined by the compiler as adjacent string literals.
 * The result is compared as text, so the order of members, the spelling of numbers and the version
 * marks all count.
 */
#include "core/time/TimeSyncService.h"
#include "engine/testing/ManualClock.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/features/OpenDonationsData.h"
#include "state/features/RatingData.h"
#include "state/features/UnlockedData.h"
#include "state/features/WonderData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/kingdom/PlayerAlias.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

// Only the type differs between the instances, not the signature, so a row can store any of them
// as a plain function pointer. A new record type needs no code here, just a row that names the
// type, provided that the serializer can read and write it.
template<class T>
QString savedAgain(const QString& text) {
    // The text passes through a real object in between. A member that the type no longer has is
    // thereby lost, and one that the text lacks appears with the value that reading gave it. The
    // result of Deserialize is dereferenced unchecked, so a row must hold a text that yields an
    // object.
    return StringSerializationAPI::Serialize(*StringSerializationAPI::Deserialize<T>(text));
}

/// A record that some version of the game has saved, and its text after this version has read and saved it.
struct Saved {
    // Holds the instance for the row's record type. Some rows use a repository's Stored type
    // instead of a single record, because there the saved text is a whole collection, such as
    // towns listed by region and then by name.
    QString (*savedAgain)(const QString& text);
    // Must be spelled exactly as the serializer writes it if the row has no second text, because
    // it then serves as the expected result too. Even "2" in place of "2.0" would make such a row
    // fail.
    const char* former;
    /// The text after saving again; empty when it stays the same.
    const char* now = "";
};

// All user records share these members.
#define USER                                                                                                           \
    R"({"PushNotificationsAllowed":true,"StarterPackPurchased":true,"IsPremiumForeverPurchased":false,)"               \
    R"("VIP":{"points":7,"$version":"VIP_v1"},)"                                                                       \
    R"("ProductionBonus":{"expires":"2019-01-02T03:04:05.0000000Z","day":"2019-01-02T00:00:00.0000000Z","used":2,)"    \
    R"("$version":"ProductionBonus_v1"},)"                                                                             \
    R"("EventfulDays":{"expires":"0001-01-01T00:00:00.0000000","$version":"EventfulDays_v1"},)"                        \
    R"("PremiumTime":{"expires":"0001-01-01T00:00:00.0000000","$version":"PremiumTime_v1"},)"                          \
    R"("GameStarts":{"count":3,"$version":"GameStarts_v1"},)"                                                          \
    R"("SoundSettings":{"sound":false,"music":true,"$version":"SoundSettings_v1"},)"                                   \
    R"("VideoAdData":{"LastPoolReset":"2019-01-01T00:00:00.0000000Z","AdsWatchedFromPool":1.5,)"                       \
    R"("LastAdWatchedDateTime":"2019-01-01T00:00:00.0000000Z","$version":"VideoAdData_v1"},)"                          \
    R"("Achievements":{"Achievements":{"buildTowns_1":{"Progress":2.0,"Claimed":false,"Completed":true,)"              \
    R"("LastReported":"2019-01-01T00:00:00.0000000Z","$version":"AchievementData_v1"}},)"                              \
    R"("$version":"AchievementsData_v1"})"
// Both arguments are string literals that the compiler joins with their neighbours. The macro puts
// the JSON quotes around the start but none around the seconds, which are a number in the
// document. They are passed as "0.0" rather than 0 because the text has to match the serializer's
// spelling. The piece begins with a comma, as it follows the members of USER, which opens an
// object and leaves it open.
#define SESSION(start, seconds) R"(,"DateTimeOfSessionStart":")" start R"(","ActivePlayTimeInSeconds":)" seconds
// The piece that a user record gets when its text has no blueprints, as in versions 1 to 4. The
// empty list still comes with its own version mark, since the nested object is written even when
// nothing is in it.
#define NO_BLUEPRINTS R"(,"BluePrints":{"bluePrints":[],"$version":"BluePrintsData_v1"})"
// A filled counterpart, used from version 5 on, to show that existing blueprints survive the
// upgrade to version 6 unchanged. The parts have numbers as keys and are therefore written as a
// list of Key and Value pairs, not as an object with the numbers as member names.
#define BLUEPRINTS                                                                                                     \
    R"(,"BluePrints":{"bluePrints":[{"id":"mill","parts":[{"Key":2,"Value":{"seen":true,)"                             \
    R"("$version":"BluePrintPartData_v1"}}],"claimed":false,"assembleDate":"1970-01-01T00:00:00.0000000Z",)"           \
    R"("assembleStarted":false,"$version":"BluePrintData_v1"}],"$version":"BluePrintsData_v1"})"
// Takes "true" or "false" as a string literal and places it without quotes, so that it is a
// boolean in the document. Records before version 6 lack this piece and come out with "false"; the
// version 6 row uses "true" to tell a kept value from that default.
#define ACCOUNT(opened) R"(,"Account":{"AccountViewOpened":)" opened R"(,"$version":"AccountData_v1"})"
// Stands for a time that was really saved. It differs from NOW, so a row shows whether a stored
// time was kept or replaced while reading.
#define YEAR_2019 "2019-01-01T00:00:00.0000000Z"
// The time that the test's clock has to show. User records of versions 1 and 2 have no session
// start, and after reading they carry this one with 0.0 seconds of play. The two quotes around it
// come from SESSION, not from here.
#define NOW "2020-01-01T00:00:00.0000000Z"

// Rows of one type run from the oldest layout to the newest, and the newest has no second text
// because it must come back unchanged. When a layout changes, its present text still belongs here
// as a former one, now with an expected result, since players may hold saves of it. Some upgrades
// only raise the version, as for regions and the inventory. Others drop a member, such as
// DistributeWorkersUnlocked of a town, or add one, such as LastTutorialSolved, which starts as
// null.
const Saved everySavedRecord[] = {
    {savedAgain<LocalData>, R"({"Increment":0,"DeviceId":null,"Data":{},"$version":"LocalData_v1"})"},

    {savedAgain<UserData>, USER R"(,"$version":"UserData_v1"})",
     USER
     R"(,"VideoAdsPermited":false)" SESSION(NOW, "0.0") R"(,"PlayServiceConnectOnStart":true)" NO_BLUEPRINTS ACCOUNT(
         "false") R"(,"$version":"UserData_v6"})"},
    {savedAgain<UserData>, USER R"(,"VideoAdsPermited":true,"$version":"UserData_v2"})",
     USER
     R"(,"VideoAdsPermited":true)" SESSION(NOW, "0.0") R"(,"PlayServiceConnectOnStart":true)" NO_BLUEPRINTS ACCOUNT(
         "false") R"(,"$version":"UserData_v6"})"},
    {savedAgain<UserData>,
     USER R"(,"VideoAdsPermited":true)" SESSION(YEAR_2019, "60.5") R"(,"$version":"UserData_v3"})",
     USER R"(,"VideoAdsPermited":true)" SESSION(
         YEAR_2019,
         "60.5") R"(,"PlayServiceConnectOnStart":true)" NO_BLUEPRINTS ACCOUNT("false") R"(,"$version":"UserData_v6"})"},
    {savedAgain<UserData>,
     USER R"(,"VideoAdsPermited":true)" SESSION(
         YEAR_2019, "60.5") R"(,"PlayServiceConnectOnStart":false,"$version":"UserData_v4"})",
     USER R"(,"VideoAdsPermited":true)" SESSION(YEAR_2019, "60.5") R"(,"PlayServiceConnectOnStart":false)" NO_BLUEPRINTS
         ACCOUNT("false") R"(,"$version":"UserData_v6"})"},
    {savedAgain<UserData>,
     USER R"(,"VideoAdsPermited":true)" SESSION(YEAR_2019, "60.5") R"(,"PlayServiceConnectOnStart":false)" BLUEPRINTS
                                                                   R"(,"$version":"UserData_v5"})",
     USER R"(,"VideoAdsPermited":true)" SESSION(
         YEAR_2019,
         "60.5") R"(,"PlayServiceConnectOnStart":false)" BLUEPRINTS ACCOUNT("false") R"(,"$version":"UserData_v6"})"},
    {savedAgain<UserData>,
     USER R"(,"VideoAdsPermited":true)" SESSION(
         YEAR_2019,
         "60.5") R"(,"PlayServiceConnectOnStart":false)" BLUEPRINTS ACCOUNT("true") R"(,"$version":"UserData_v6"})"},

    {savedAgain<KingdomData>,
     R"({"DateSinceLastSave":"2019-01-01T00:00:00.0000000Z","HardCurrencyStock":5.0,"TapButtonTapped":6.0,)"
     R"("TownBuildCurrencyAmount":7.5,"_userData":)" USER
     R"(,"VideoAdsPermited":false)" SESSION(YEAR_2019, "0.0") R"(,"PlayServiceConnectOnStart":true)" NO_BLUEPRINTS
         ACCOUNT("false") R"(,"$version":"UserData_v6"},)"
                          R"("_actionEventsPlayed":8,"$version":"KingdomData_v1"})",
     R"({"DateSinceLastSave":"2019-01-01T00:00:00.0000000Z","HardCurrencyStock":5.0,"TapButtonTapped":6.0,)"
     R"("TownBuildCurrencyAmount":7.5,"_userData":)" USER
     R"(,"VideoAdsPermited":false)" SESSION(YEAR_2019, "0.0") R"(,"PlayServiceConnectOnStart":true)" NO_BLUEPRINTS
         ACCOUNT("false") R"(,"$version":"UserData_v6"},)"
                          R"("_actionEventsPlayed":8,"$version":"KingdomData_v2"})"},

    {savedAgain<TutorialsData>,
     R"({"TutorialDatas":[{"TemplateID":"a","InvokedBefore":true,"_solved":true,"$version":"TutorialData_v1"},)"
     R"({"TemplateID":"b","InvokedBefore":true,"_solved":false,"$version":"TutorialData_v1","$id":"4"}],)"
     R"("CurrentKeyTutorial":{"$ref":"4"},"$version":"TutorialsData_v1"})",
     R"({"TutorialDatas":[{"TemplateID":"a","InvokedBefore":true,"_solved":true,"$version":"TutorialData_v1"},)"
     R"({"TemplateID":"b","InvokedBefore":true,"_solved":false,"$version":"TutorialData_v1","$id":"1"}],)"
     R"("CurrentKeyTutorial":{"$ref":"1"},"LastTutorialSolved":null,"$version":"TutorialsData_v2"})"},
    {savedAgain<TutorialsData>,
     R"({"TutorialDatas":[{"TemplateID":"a","InvokedBefore":true,"_solved":true,"$version":"TutorialData_v1","$id":"1"}],)"
     R"("CurrentKeyTutorial":{"$ref":"1"},"LastTutorialSolved":{"$ref":"1"},"$version":"TutorialsData_v2"})"},

    {savedAgain<LoadedScenesData>,
     R"({"CurrentTownLocationID":null,"LastTownLocationID":"Town1","CurrentRegionLocationID":2,)"
     R"("LastRegionLocationID":1,"$version":"LoadedScenesData_v1"})"},

    {savedAgain<RegionDatasRepository::Stored>, R"([{"Key":2,"Value":{"RegionID":2,"$version":"RegionData_v1"}}])",
     R"([{"Key":2,"Value":{"RegionID":2,"$version":"RegionData_v2"}}])"},

    {savedAgain<TownDatasRepository::Stored>,
     R"({"GrasRegion":{"Town1":{"LocationID":"Town1","Currencies":{"Glory":1.0,"Money":2.5,"Worker":3.0},)"
     R"("TotalEarnedCurrencies":{"Glory":1.0},"TotalSpentCurrencies":{},"TownHallUnlocked":true,)"
     R"("MultiBuildUnlocked":false,"Level":4,"DistributeWorkersUnlocked":true,"$version":"TownData_v1"}}})",
     R"({"GrasRegion":{"Town1":{"LocationID":"Town1","Currencies":{"Glory":1.0,"Money":2.5,"Worker":3.0},)"
     R"("TotalEarnedCurrencies":{"Glory":1.0},"TotalSpentCurrencies":{},"TownHallUnlocked":true,)"
     R"("MultiBuildUnlocked":false,"Level":4,"$version":"TownData_v2"}}})"},

    {savedAgain<ProducerDatasRepository::Stored>,
     R"({"Town1":[{"Key":1,"Value":{"ProducerTypeID":1,"MoneySpent":10.0,"WorkersSpent":2.0,"CurrentLabour":0.25,)"
     R"("$version":"ProducerData_v1"}}]})"},
    {savedAgain<ObjectSelectionDatasRepository::Stored>,
     R"({"KingdomData":{"SelectedObjectSelectableID":"","$version":"ObjectSelectionData_v1"}})"},
    {savedAgain<CameraSaveDatasRepository::Stored>,
     R"({"Town1":{"Position":{"x":1.0,"y":0.0,"z":-2.5},"Zoom":-1.0,"$version":"CameraSaveData_v1"}})"},
    {savedAgain<OfflineTimeDatasRepository::Stored>,
     R"({"Town1":{"Seconds":1.0,"Money":2.0,"Glory":3.0,"$version":"OfflineTimeData_v1"}})"},
    {savedAgain<TownBuildDatasRepository::Stored>,
     R"({"Town1":{"BuildingStarted":true,"ReadyToFinishBuild":false,"Built":false,)"
     R"("TimeTownBuildingIsFinished":"2019-01-01T00:00:00.0000000Z","TimeBuildingStarted":"2018-12-31T23:00:00.0000000Z",)"
     R"("$version":"TownBuildData_v1"}})"},
    {savedAgain<TownLevelUpBonusDatasRepository::Stored>,
     R"({"Town1":{"LevelOfLastBonus":3,"$version":"TownLevelUpBonusData_v1"}})"},
    {savedAgain<WorkerManagerDataRepository::Stored>,
     R"({"Town1":{"Recruited":true,"BonusExiresAt":"2019-01-01T00:00:00.0000000Z","BonusFactor":2.0,)"
     R"("BonusActive":true,"$version":"WorkerManagerData_v1"}})"},
    {savedAgain<ManagerUseDatasRepository::Stored>,
     R"({"Maximize":{"_lastUsed":"2019-12-31T00:00:00.0000000","_uses":2,"$version":"ManagerUseData_v1"}})"},

    {savedAgain<BossTownDatas>,
     R"({"_data":[)"
     R"({"_bossTownType":"GrasSettingBoss","_timeOfReset":"2019-01-01T00:00:00.0000000Z","_nextSettingUnlocked":true,)"
     R"("HighestLevelReached":6,"RewardClaimedOfLevel":[{"Key":3,"Value":true},{"Key":5,"Value":false}],"Active":true,)"
     R"("ReadyForReset":false,"CurrentBossTownLevel":5,"RewardsToClaim":2,"$version":"BossTownData_v1"},)"
     R"({"RewardClaimedOfLevel":[4],"$version":"BossTownData_v2"},)"
     R"({"_timeForNextSessionInSeconds":9,"RewardClaimedOfLevel":[],"$version":"BossTownData_v3"},)"
     R"({"CurrentInfinitRewardLevelCondition":8,"_nextSettingUnlocked":true,"$version":"BossTownData_v4"}],)"
     R"("$version":"BossTownDatas_v1"})",
     R"({"_data":[)"
     R"({"_bossTownType":"GrasSettingBoss","_timeOfReset":"2019-01-01T00:00:00.0000000Z","_nextSettingUnlocked":true,)"
     R"("HighestLevelReached":6,"RewardClaimedOfLevel":[3,5],"Active":true,"ReadyForReset":false,)"
     R"("_timeForNextSessionInSeconds":-1.0,"CurrentInfinitRewardLevelCondition":-1,)"
     R"("RegionUnlockAnimationPlayed":false,"$version":"BossTownData_v5"},)"
     R"({"_bossTownType":"Unset","_timeOfReset":"0001-01-01T00:00:00.0000000","_nextSettingUnlocked":false,)"
     R"("HighestLevelReached":0,"RewardClaimedOfLevel":[4],"Active":false,"ReadyForReset":false,)"
     R"("_timeForNextSessionInSeconds":-1.0,"CurrentInfinitRewardLevelCondition":-1,)"
     R"("RegionUnlockAnimationPlayed":false,"$version":"BossTownData_v5"},)"
     R"({"_bossTownType":"Unset","_timeOfReset":"0001-01-01T00:00:00.0000000","_nextSettingUnlocked":false,)"
     R"("HighestLevelReached":0,"RewardClaimedOfLevel":[],"Active":false,"ReadyForReset":false,)"
     R"("_timeForNextSessionInSeconds":9.0,"CurrentInfinitRewardLevelCondition":-1,)"
     R"("RegionUnlockAnimationPlayed":false,"$version":"BossTownData_v5"},)"
     R"({"_bossTownType":"Unset","_timeOfReset":"0001-01-01T00:00:00.0000000","_nextSettingUnlocked":true,)"
     R"("HighestLevelReached":0,"RewardClaimedOfLevel":[],"Active":false,"ReadyForReset":false,)"
     R"("_timeForNextSessionInSeconds":-1.0,"CurrentInfinitRewardLevelCondition":8,)"
     R"("RegionUnlockAnimationPlayed":false,"$version":"BossTownData_v5"}],"$version":"BossTownDatas_v1"})"},

    {savedAgain<InventoryData>,
     R"({"InventoryObjects":[{"Key":1,"Value":{"ItemID":1,"Amount":2,"$version":"InventoryItemData_v1"}},)"
     R"({"Key":3,"Value":{"ItemID":3,"Amount":0,"$version":"InventoryItemData_v1"}}],"$version":"InventoryData_v1"})",
     R"({"InventoryObjects":[{"Key":1,"Value":{"ItemID":1,"Amount":2,"$version":"InventoryItemData_v1"}},)"
     R"({"Key":3,"Value":{"ItemID":3,"Amount":0,"$version":"InventoryItemData_v1"}}],"$version":"InventoryData_v2"})"},
    {savedAgain<DailyBonusData>,
     R"({"MonthlyDailyBonusCard":{"ExpiresOn":"2019-01-01T00:00:00.0000000Z","Expired":false,"RewardsClaimedAmount":1,)"
     R"("Rewards":[{"rewards":{"Diamonds":5.0},"packageRewards":["Unset"],"profileImageRewards":[""],"$id":"1"},)"
     R"({"$ref":"1"}],"NextRewardOn":"2019-01-01T00:00:00.0000000Z","CardBirthDate":"2019-01-01T00:00:00.0000000Z",)"
     R"("MonthlyCard":true,"IndecesOfHiddenRewards":[1],"$version":"DailyBonusCardData_v1"},)"
     R"("BoughtDailyBonusCards":[],"MonthlyCardTriggerDate":"2019-01-01T00:00:00.0000000Z",)"
     R"("$version":"DailyBonusData_v1"})"},
    {savedAgain<RatingData>,
     R"({"Rating":null,"AlreadyRated":false,"HandledShowConditions":["-1204"],"$version":"RatingData_v1"})"},
    {savedAgain<RatingData>,
     R"({"Rating":4,"AlreadyRated":true,"HandledShowConditions":[],"$version":"RatingData_v1"})"},
    {savedAgain<UnlockedData>, R"({"UnlockedContent":["a","b"],"$version":"UnlockedData_v1"})"},
    {savedAgain<WonderData>,
     R"({"ParticipatingWonderSeasons":[7],"_wonderViewOpened":true,"$version":"WonderData_v1"})"},
    {savedAgain<OpenDonationsData>,
     R"({"Donations":[{"SeasonID":7,"Amount":7.5,"Key":"a1"}],"$version":"OpenDonationsData_v1"})"},
    {savedAgain<PlayerAlias>,
     R"({"_chosenWheelImageName":null,"_chosenWheelPrefixId":"account.wheel.names.3","_chosenWheelPostfixId":null,)"
     R"("_aliasType":"Wheel","_socialDefault":{"_name":"Ada","_imageUrl":null,"_socialKey":"Facebook"},)"
     R"("$version":"PlayerAlias_v1"})"},
};

// Two upgrades are easy to break. In the first boss town, version 1 stores the claimed rewards as
// pairs, 3 with true and 5 with false; the result is the plain list [3,5], so the keys count and
// the values do not. In the tutorials, the current one refers to an entry by "$id" 4. Ids are
// given out afresh on saving, so both become 1, and the reference must still lead to tutorial "b".
// An entry that nothing refers to gets no id.
TEST(RecordLayouts, EveryRecordThatWasEverSavedIsReadAndSavedInTheLayoutOfToday) {
    // Declared ahead of the service that is built on it, so it is also destroyed after it. It is
    // never moved forward, which keeps the time equal to NOW for all rows.
    ManualClock clock;
    // The loop never names this object, but it has to exist before the first record is read,
    // because user records without a session start are expected to take over the current time.
    const TimeSyncService time(clock);
    // An unequal text does not end the loop, as EXPECT_EQ lets the test go on, so one run reports
    // every row that differs. The expected text is chosen by the first character of the second
    // one: an empty string starts with the terminating zero and selects the former text. For this
    // reason the second text may be empty but not a null pointer.
    for (const Saved& saved : everySavedRecord)
        EXPECT_EQ(saved.savedAgain(saved.former), QString(*saved.now ? saved.now : saved.former));
}

}
}
