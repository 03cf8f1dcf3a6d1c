/*
 * Declares the player's own records, most of them small structs that name their layout and
 * describe their members. UserData holds them by value, so they are described as parts of it and
 * have no key of their own in the save document. The initial values are those of a new player, and
 * also what a member keeps when UserData::describe() passes over it for an older layout. Several
 * of them ask TimeSyncService for the present, so that service has to work before a UserData is
 * made.
 */
#pragma once

#include "core/observable/Observable.h"
#include "core/time/TimeSyncService.h"
#include "engine/data/Members.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

struct VIP {
    static constexpr RecordLayout Layout{"VIP", 1};

    int Points = 0;

    // The stored key is a text of its own, here in lower case. The field can be renamed freely,
    // but another key would no longer match the records that are already saved.
    void describe(Members& members) { members("points", Points); }
};

/// A bonus that runs until a moment.
class ITimedBonus : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString ExpiresChanged = QStringLiteral("ExpiresChanged");
    };

    Observable<DateTime> Expires{this, ObservableOptions::ExpiresChanged};

    // A derived bonus without further members uses this as it is; one that adds members has to
    // call it from its own describe().
    void describe(Members& members) { members("expires", Expires); }
};

// Adds only a layout name of its own; the single stored member, "expires", comes from ITimedBonus.
struct EventfulDays : ITimedBonus {
    static constexpr RecordLayout Layout{"EventfulDays", 1};
};

struct PremiumTime : ITimedBonus {
    static constexpr RecordLayout Layout{"PremiumTime", 1};
};

struct ProductionBonus : ITimedBonus {
    static constexpr RecordLayout Layout{"ProductionBonus", 1};

    /// The day of the last use, and how many it had.
    DateTime Day;
    int Uses = 0;

    void describe(Members& members) {
        // This describe() takes the place of the inherited one, so without this call the end of
        // the bonus would be missing from the record.
        ITimedBonus::describe(members);
        members("day", Day);
        // The key is "used", although the field is called Uses.
        members("used", Uses);
    }
};

struct GameStarts {
    static constexpr RecordLayout Layout{"GameStarts", 1};

    int Count = 0;
    void Increase() { ++Count; }

    void describe(Members& members) { members("count", Count); }
};

struct SoundSettings {
    static constexpr RecordLayout Layout{"SoundSettings", 1};

    bool Sound = true;
    bool Music = true;

    void describe(Members& members) {
        members("sound", Sound);
        members("music", Music);
    }
};

struct VideoAdData {
    static constexpr RecordLayout Layout{"VideoAdData", 1};

    // Evaluated anew for each object, so a new player's pool counts from the moment the record is
    // made, not from the start of the program.
    DateTime LastPoolReset = TimeSyncService::Instance().Now();
    /// The adverts watched since the last reset.
    float AdsWatchedFromPool = 0;
    DateTime LastAdWatchedDateTime;

    void describe(Members& members) {
        members("LastPoolReset", LastPoolReset);
        members("AdsWatchedFromPool", AdsWatchedFromPool);
        members("LastAdWatchedDateTime", LastAdWatchedDateTime);
    }
};

/// One stage of an achievement.
struct AchievementData {
    static constexpr RecordLayout Layout{"AchievementData", 1};

    double Progress = 0;
    /// Whether the reward has been claimed.
    bool Claimed = false;
    bool Completed = false;
    DateTime LastReported = TimeSyncService::Instance().Now();

    void describe(Members& members) {
        members("Progress", Progress);
        members("Claimed", Claimed);
        members("Completed", Completed);
        members("LastReported", LastReported);
    }
};

// The stages are held by shared pointers, so whoever has taken one from the map sees and changes
// the same progress as the map.
struct AchievementsData {
    static constexpr RecordLayout Layout{"AchievementsData", 1};

    /// By achievement and stage: "buildTowns_2".
    OrderedMap<QString, std::shared_ptr<AchievementData>> Achievements;

    void describe(Members& members) { members("Achievements", Achievements); }
};

struct BluePrintPartData {
    static constexpr RecordLayout Layout{"BluePrintPartData", 1};

    /// The player has seen it on the blueprints screen.
    bool Seen = false;

    void describe(Members& members) { members("seen", Seen); }
};

// A part has an entry in Parts only once it was found, so a missing number means "not found",
// while an entry with Seen false means "found, but not looked at yet".
struct BluePrintData {
    static constexpr RecordLayout Layout{"BluePrintData", 1};

    QString Id;
    /// The parts that were found, by their number.
    OrderedMap<int, BluePrintPartData> Parts;
    bool Claimed = false;
    /// When the assembly ends.
    DateTime AssembleDate = DateTime::fromUnixMilliseconds(0);
    // Needed beside AssembleDate, which starts at the beginning of 1970: judged by the date alone,
    // a blueprint that was never begun would look like one whose assembly ended long ago.
    bool AssembleStarted = false;

    void describe(Members& members) {
        members("id", Id);
        members("parts", Parts);
        members("claimed", Claimed);
        members("assembleDate", AssembleDate);
        members("assembleStarted", AssembleStarted);
    }
};

struct BluePrintsData {
    static constexpr RecordLayout Layout{"BluePrintsData", 1};

    // A plain list, so an entry is found by comparing its Id, and whoever adds one has to look
    // first whether that Id is there.
    std::vector<std::shared_ptr<BluePrintData>> BluePrints;

    void describe(Members& members) { members("bluePrints", BluePrints); }
};

class AccountData : public ObservableObject {
public:
    static constexpr RecordLayout Layout{"AccountData", 1};
    struct ObservableOptions {
        static inline const QString AccountViewOpened = QStringLiteral("AccountViewOpened");
    };

    Observable<bool> AccountViewOpened{this, ObservableOptions::AccountViewOpened};

    void describe(Members& members) { members("AccountViewOpened", AccountViewOpened); }
};

/// The player's own records, which belong to no town or region. They are saved within the kingdom's record.
struct UserData {
    // Each layout from 2 to 6 brought members that UserData::describe() checks for. A new member
    // needs the next number here and a matching check there; the existing checks must keep their
    // numbers, or older records would be read wrongly.
    static constexpr RecordLayout Layout{"UserData", 6};

    bool PushNotificationsAllowed = false;
    bool StarterPackPurchased = false;
    bool IsPremiumForeverPurchased = false;
    // The type is written with its namespace because the member has the same name, which hides the
    // type within this struct.
    Quillmere::VIP VIP;
    Quillmere::ProductionBonus ProductionBonus;
    Quillmere::EventfulDays EventfulDays;
    Quillmere::PremiumTime PremiumTime;
    Quillmere::GameStarts GameStarts;
    Quillmere::SoundSettings SoundSettings;
    Quillmere::VideoAdData VideoAdData;
    AchievementsData Achievements;
    /// The player agreed to watch adverts.
    bool VideoAdsPermited = false;
    // A record of layout 1 or 2 lacks this member and so keeps the time at which the object was
    // made.
    DateTime DateTimeOfSessionStart = TimeSyncService::Instance().Now();
    double ActivePlayTimeInSeconds = 0;
    bool PlayServiceConnectOnStart = false;
    BluePrintsData BluePrints;
    AccountData Account;

    void describe(Members& members);
};

}
