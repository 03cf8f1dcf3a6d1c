/*
 * Derives a season's grade and progress from the material donated to it, and keeps the list of
 * seasons whose reward is still owed. A season observes its own donated amount, so a change
 * recalculates the grade, by which thresholds and rewards are looked up.
 */
#include "events/wonders/model/Wonder.h"

#include "engine/data/GeneralForm.h"
#include "online/seasons/SeasonBackend.h"
#include "state/features/WonderData.h"

#include <algorithm>

namespace Quillmere {

namespace {

DateTime momentOf(double unixMilliseconds) {
    constexpr double year10000 = 253'402'300'800'000;
    // The negated condition also rejects NaN. The check must precede the cast, for converting a
    // double beyond the range of qint64, such as 1e300, is undefined.
    if (!(unixMilliseconds >= 0 && unixMilliseconds < year10000))
        throw std::invalid_argument("A date of the season is out of range.");
    return DateTime(QDateTime::fromMSecsSinceEpoch(qint64(unixMilliseconds)));
}

}

WonderSeason::WonderSeason(const Season& record)
    : SeasionID(record.seasonID), SeasonConfig(fromJson<WonderSeasonConfig>(record.reward.toUtf8())) {
    AddObservableOption(ObservableOptions::SeasonConfig);
    SeasionStartDate = momentOf(record.seasonStart);
    SeasionEndDate = momentOf(record.seasonEnd);
    CurrentDonatedCurrency = record.seasonScore;
    // The observer is added only after the amount is set, so the first grade needs a direct call.
    CalculateGrade();
    CurrentDonatedCurrency.observe(this, &WonderSeason::CalculateGrade);
}

double WonderSeason::thresholdOf(int grade) const {
    return grade < 0 ? 0 : SeasonConfig.Grades[grade].CurrencyForCompletion;
}

double WonderSeason::CurrencyNeededForNextGrade() const {
    // With three grades and level 2, min(3, 2) stays at the last grade. Without grades the index
    // is -1, which gives 0.
    return thresholdOf(std::min(CurrentLevel + 1, int(SeasonConfig.Grades.size()) - 1));
}

const WonderRewardDistributionConfig* WonderSeason::CurrentRewardDistributionConfig() const {
    return CurrentLevel < 0 ? nullptr : &SeasonConfig.Grades[CurrentLevel].Rewards;
}

double WonderSeason::progress() const {
    const double needed = CurrencyNeededForNextGrade();
    // The result may exceed 1 at the last grade: 60,000 donated of 50,000 gives 1.2.
    return needed > 0 ? CurrentDonatedCurrency / needed : 1;
}

double WonderSeason::progressAt(DateTime now) const {
    const double length = totalSeconds(SeasionEndDate.get() - SeasionStartDate.get());
    // This is not clamped: it is negative before the start and above 1 after the end.
    return length > 0 ? totalSeconds(now - SeasionStartDate.get()) / length : 1;
}

void WonderSeason::follow(const WonderSeason& newer) {
    SeasonConfig = newer.SeasonConfig;
    // The grade must be updated first, for observers of the next members look it up in the new list of grades.
    CalculateGrade();
    CurrentDonatedCurrency = newer.CurrentDonatedCurrency;
    SeasionStartDate = newer.SeasionStartDate;
    SeasionEndDate = newer.SeasionEndDate;
    // The configuration is a plain member, so its observers must be notified by hand.
    notifyObservers(ObservableOptions::SeasonConfig);
}

Wonder::Wonder(WonderSeasonPtr current, WonderSeasonPtr former, WonderData& data, WonderConfig config)
    : CurrentSeason(this, ObservableOptions::CurrentSeason, std::move(current)),
      FormerSeason(this, ObservableOptions::FormerSeason, std::move(former)),
      Data(data),
      Config(std::move(config)) {}

std::optional<int> Wonder::seasonToReward() const {
    const WonderSeason& current = *CurrentSeason.get();
    // With seasons 1 and 2 in the list and 2 still running, this returns 1.
    for (const int id : Data.ParticipatingWonderSeasons.get())
        if (id != current.SeasionID || !current.Running) return id;
    return std::nullopt;
}

void Wonder::noteParticipation(int seasonID) {
    std::vector<int> seasons = Data.ParticipatingWonderSeasons;
    if (std::ranges::count(seasons, seasonID) == 0) seasons.push_back(seasonID);
    Data.ParticipatingWonderSeasons = seasons;
}

bool Wonder::removeParticipation(int seasonID) {
    std::vector<int> seasons = Data.ParticipatingWonderSeasons;
    const bool removed = std::erase(seasons, seasonID) > 0;
    Data.ParticipatingWonderSeasons = seasons;
    return removed;
}

}
