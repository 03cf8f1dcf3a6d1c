#pragma once

#include "core/configuration/ProgressConfig.h"
#include "core/observable/Observable.h"
#include "core/seasons/WonderSeasonConfig.h"
#include "engine/time/DateTime.h"

#include <QLocale>

namespace Quillmere {

class WonderData;
struct Season;

/// One season of the wonder, and how far the player has built in it. Its grade follows what was donated.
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

    /// 0 without a grade.
    double CurrencyNeededForCurrentGrade() const { return thresholdOf(CurrentLevel); }
    /// At the last grade that grade's own threshold.
    double CurrencyNeededForNextGrade() const;
    /// None without a grade.
    const WonderRewardDistributionConfig* CurrentRewardDistributionConfig() const;

    /// The way to the next grade, measured from no material at all.
    double progress() const;
    /// The share of its time that has passed.
    double progressAt(DateTime now) const;

    /// In the player's zone: "05.03.2027".
    QString endDateText() const { return SeasionEndDate.get().local().toString("dd.MM.yyyy"); }

    void CalculateGrade() { CurrentLevel = SeasonConfig.gradeOf(CurrentDonatedCurrency); }
    /// Takes over what the backend says of this season now. An operator may have changed its dates and rewards.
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
    /// There may be none.
    Observable<WonderSeasonPtr> FormerSeason;
    WonderData& Data;
    const WonderConfig Config;

    /// The first season that the player gave to, that is over and has not paid yet.
    std::optional<int> seasonToReward() const;
    void noteParticipation(int seasonID);
    /// False when the season has paid already.
    bool removeParticipation(int seasonID);
};

}
