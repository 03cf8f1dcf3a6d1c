/*
 * Defines the parts of a town that are saved apart from it, and a repository for each. A record
 * names its key and layout, and its describe() lists the fields that are stored; fields left out
 * are lost between sittings. Three of the records tell observers about changes, while the offline
 * earnings are plain data. TownData holds them by shared pointers and makes new ones only for a
 * new town.
 */
#pragma once

#include "core/observable/Observable.h"
#include "core/time/TimeSyncService.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

// A declaration is enough for the pointer below, and including TownData.h would make a circle,
// since it includes this header.
class TownData;

/// The construction of a town: begun, then ready to be finished, then built.
class TownBuildData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "TownBuildDatas";
    static constexpr RecordLayout Layout{"TownBuildData", 1};
    struct ObservableOptions {
        static inline const QString BuildingStarted = QStringLiteral("BuildingStarted");
        static inline const QString ReadyToFinishBuilding = QStringLiteral("ReadyToFinishBuild");
        static inline const QString TimeBuildingIsFinished = QStringLiteral("TimeBuildingIsFinished");
        static inline const QString EnoughCurrencyToBuild = QStringLiteral("EnoughCurrencyToBuild");
        static inline const QString Built = QStringLiteral("Built");
    };

    // The three flags are independent values: setting one doesn't change the others, so the code
    // that moves the construction on must keep them consistent.
    Observable<bool> BuildingStarted{this, ObservableOptions::BuildingStarted};
    Observable<bool> ReadyToFinishBuild{this, ObservableOptions::ReadyToFinishBuilding};
    Observable<bool> Built{this, ObservableOptions::Built};
    // Starts at the present time, so the time service must be available before a record is made,
    // even one that is about to be filled from storage.
    Observable<DateTime> TimeTownBuildingIsFinished{this, ObservableOptions::TimeBuildingIsFinished,
                                                    TimeSyncService::Instance().Now()};
    // A plain field: it is saved, but a change to it is not told to observers.
    DateTime TimeBuildingStarted;
    /// Whether the kingdom has the material to begin.
    Observable<bool> EnoughCurrencyToBuild{this, ObservableOptions::EnoughCurrencyToBuild};

    // EnoughCurrencyToBuild is not stored, so it has to be worked out again after loading.
    void describe(Members& members) {
        members("BuildingStarted", BuildingStarted);
        members("ReadyToFinishBuild", ReadyToFinishBuild);
        members("Built", Built);
        members("TimeTownBuildingIsFinished", TimeTownBuildingIsFinished);
        members("TimeBuildingStarted", TimeBuildingStarted);
    }
};

// With 10 as the level of the last bonus, a town at level 13 still has levels 11 to 13 to be
// counted.
class TownLevelUpBonusData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "TownLevelUpBonusDatas";
    static constexpr RecordLayout Layout{"TownLevelUpBonusData", 1};
    struct ObservableOptions {
        static inline const QString LevelOfLastBonus = QStringLiteral("LevelOfLastBonus");
    };

    /// The next bonus is for the levels above this one.
    Observable<int> LevelOfLastBonus{this, ObservableOptions::LevelOfLastBonus};

    void describe(Members& members) { members("LevelOfLastBonus", LevelOfLastBonus); }
};

/// The earnings of a town while it was not open, until they are paid.
struct OfflineTimeData {
    static constexpr auto SerializationKey = "OfflineTimeDatas";
    static constexpr RecordLayout Layout{"OfflineTimeData", 1};

    double Seconds = 0;
    double Money = 0;
    double Glory = 0;

    // Assigning a fresh value resets every field, including ones added later.
    void Clear() { *this = {}; }
    // Seconds don't count: an hour away that earned neither money nor glory is still empty.
    bool IsEmpty() const { return Money == 0 && Glory == 0; }
    // Meant for reading, not for storing: arg() writes doubles with six significant digits, so
    // 1234567 appears as 1.23457e+06.
    QString ToString() const {
        return QStringLiteral("[Money : %1][Glory : %2][Seconds : %3]").arg(Money).arg(Glory).arg(Seconds);
    }

    void describe(Members& members) {
        members("Seconds", Seconds);
        members("Money", Money);
        members("Glory", Glory);
    }
};

/// The manager of a town's workers, and the bonus that it gives for some hours.
class WorkerManagerData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "WorkerManagerDatas";
    static constexpr RecordLayout Layout{"WorkerManagerData", 1};
    struct ObservableOptions {
        static inline const QString Recruited = QStringLiteral("Recruited");
        static inline const QString BonusExiresAt = QStringLiteral("BonusExiresAt");
        static inline const QString BonusFactor = QStringLiteral("BonusFactor");
        static inline const QString BonusActive = QStringLiteral("BonusActive");
    };

    // TownData::DistributeWorkersUnlocked() reads this value. Change it through the town's setter,
    // or observers of the town's own option are not told.
    Observable<bool> Recruited{this, ObservableOptions::Recruited};
    Observable<DateTime> BonusExiresAt{this, ObservableOptions::BonusExiresAt};
    /// Multiplies the labour of all producers.
    Observable<float> BonusFactor{this, ObservableOptions::BonusFactor, 1.f};
    // Kept apart from the expiry time: the flag doesn't fall by itself when that time passes, so
    // other code must clear it.
    Observable<bool> BonusActive{this, ObservableOptions::BonusActive};
    // Not owned and not stored; null until the record is linked to its town.
    TownData* ParentData = nullptr;

    // The texts are the keys in saved games. Changing the spelling of one would leave values
    // stored under the former key unread.
    void describe(Members& members) {
        members("Recruited", Recruited);
        members("BonusExiresAt", BonusExiresAt);
        members("BonusFactor", BonusFactor);
        members("BonusActive", BonusActive);
    }
};

// The base class does all the work; this class, like the ones below, inherits its constructors and
// adds a name of its own.
class TownBuildDatasRepository : public OwnedDatasRepository<TownBuildData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;
};

class TownLevelUpBonusDatasRepository : public OwnedDatasRepository<TownLevelUpBonusData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;
};

class OfflineTimeDatasRepository : public OwnedDatasRepository<OfflineTimeData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;
};

// Holds what towns of layout 1 stored themselves; for those, TownData::describe() makes the
// record.
class WorkerManagerDataRepository : public OwnedDatasRepository<WorkerManagerData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;
};

}
