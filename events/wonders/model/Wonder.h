#pragma once

#include "core/configuration/ProgressConfig.h"
#include "core/observable/Observable.h"
#include "core/seasons/WonderSeasonConfig.h"
#include "engine/time/DateTime.h"

#include <QLocale>

namespace Quillmere {

class WonderData;
struct Season;

/// One season of the wonder with the player's progress. Its grade depends on the donated material.
class WonderSeason : public ObservableObject, public Listener {
public:
    struct ObservableOptions {
        static inline const QString CurrentLevel = QStringLiteral("CurrentLevel");
        static inline const QString CurrentDonatedCurrency = QStringLiteral("CurrentDonatedCurrency");
        static inline const QString SeasionStartDate = QStringLiteral("SeasionStartDate");
        static inline const QString SeasionEndDate = QStringLiteral("SeasionEndDate");
        static inline const QString Running = QStringLiteral("Running");
        static inline const QString SeasonConfig = QStringLiteral("SeasonConfig");
    };

    /// Throws when the record's dates or its reward text make no sense.
    explicit WonderSeason(const Season& record);

    const int SeasionID;
    WonderSeasonConfig SeasonConfig;
    /// The grade reached; -1 when not even the first is.
    Observable<int> CurrentLevel{this, ObservableOptions::CurrentLevel};
    Observable<double> CurrentDonatedCurrency{this, ObservableOptions::CurrentDonatedCurrency};
    Observable<DateTime> SeasionStartDate{this, ObservableOptions::SeasionStartDate};
    Observable<DateTime> SeasionEndDate{this, ObservableOptions::SeasionEndDate};
    Observable<bool> Running{this, ObservableOptions::Running, true};

    /// The material that the current grade needed; 0 without a grade.
    double CurrencyNeededForCurrentGrade() const { return thresholdOf(CurrentLevel); }
    /// The material that the next grade needs. At the last grade it is that grade's own threshold.
    double CurrencyNeededForNextGrade() const;
    /// The rewards of the current grade, or null without one.
    const WonderRewardDistributionConfig* CurrentRewardDistributionConfig() const;

    /// The progress to the next grade: the donated share of its whole threshold.
    double progress() const;
    /// The share of its time that has passed.
    double progressAt(DateTime now) const;

    /// The end of the season in the player's time zone, such as "05.03.2027".
    QString endDateText() const { return SeasionEndDate.get().local().toString("dd.MM.yyyy"); }

    void CalculateGrade() { CurrentLevel = SeasonConfig.gradeOf(CurrentDonatedCurrency); }
    /// Updates this season from the backend's current record, for an operator may have changed its dates and rewards.
    void follow(const WonderSeason& newer);

private:
    double thresholdOf(int grade) const;
};

/// An amount of material in plain digits.
inline QString materialText(double amount) { return QString::number(amount, 'f', QLocale::FloatingPointShortest); }

using WonderSeasonPtr = std::shared_ptr<WonderSeason>;

class Wonder : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString CurrentSeason = QStringLiteral("CurrentSeason");
        static inline const QString FormerSeason = QStringLiteral("FormerSeason");
    };

    Wonder(WonderSeasonPtr current, WonderSeasonPtr former, WonderData& data, WonderConfig config);

    /// The running season, or the last one while the backend has not started the next.
    Observable<WonderSeasonPtr> CurrentSeason;
    /// The season before the current one, or null.
    Observable<WonderSeasonPtr> FormerSeason;
    WonderData& Data;
    const WonderConfig Config;

    /// The first season that is over and to which the player has donated, but whose reward is not paid yet.
    std::optional<int> seasonToReward() const;
    void noteParticipation(int seasonID);
    /// Returns false when the season's reward was already paid.
    bool removeParticipation(int seasonID);
};

}
