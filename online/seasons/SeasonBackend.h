#pragma once

#include "engine/data/Describe.h"
#include "online/backend/RequestHandler.h"

#include <QLocale>

namespace Quillmere {

/// The number as text without an exponent, and with a decimal point only if there is a fraction.
inline QString plainDigits(double number) { return QString::number(number, 'f', QLocale::FloatingPointShortest); }

struct Season {
    int seasonID = 0;
    /// Milliseconds since 1970, UTC.
    double seasonStart = 0, seasonEnd = 0;
    /// The material that the caller has donated in this season.
    int seasonScore = 0;
    /// A WonderSeasonConfig as JSON text.
    QString reward;

    QString ToString() const;

    DESCRIBE(seasonID, seasonStart, seasonEnd, seasonScore, reward)
};

struct Rank {
    QString userName;
    /// The id of a portrait, or the address of a picture.
    QString imageURL;
    int score = 0, level = 0;
    /// The rank; 0 is the first place.
    int rank = 0;

    QString ToString() const;

    DESCRIBE(userName, imageURL, score, level, rank)
};

struct SeasonResponse : BaseResponse {
    std::optional<std::vector<Season>> seasons;

    QString ToString() const;

    DESCRIBE(seasons, success)
};

struct GetRankResponse : BaseResponse {
    std::optional<Rank> rank;

    QString ToString() const;

    DESCRIBE(rank, success)
};

struct GetRanksResponse : BaseResponse {
    std::optional<std::vector<Rank>> ranks;

    QString ToString() const;

    DESCRIBE(ranks, success)
};

struct GetScoreResponse : BaseResponse {
    int score = 0;

    QString ToString() const { return QStringLiteral("GetScoreResponse - score %1").arg(score); }

    DESCRIBE(score, success)
};

struct AddScoreResponse : BaseResponse {
    QString ToString() const { return "AddScoreResponse"; }
};

/// The backend's seasons, and the players' donations in them. Times are milliseconds since 1970, UTC.
class SeasonBackend {
public:
    /// Seconds until a failed request is repeated.
    static constexpr double RetryDelay = 20;

    explicit SeasonBackend(RequestHandler& requests) : _requests(requests) {}

    Async<SeasonResponse> GetCurrentSeason();
    Async<SeasonResponse> GetSeason(int seasonID);
    /// The seasons that start then or later.
    Async<SeasonResponse> GetAllSeasons(double seasonStartTicks);
    /// For operators. Refused when the id is taken.
    Async<SeasonResponse> AddSeason(int seasonID, double seasonStart, double seasonEnd, const QString& reward);
    /// For operators. Adds the season, or replaces it.
    Async<SeasonResponse> UpdateSeason(int seasonID, double seasonStart, double seasonEnd, const QString& reward);

    /// Adds a donation. It is counted only once, however often it is sent with the same key.
    Async<AddScoreResponse> AddScore(int seasonID, int score, const QString& key = newKey());
    static QString newKey();
    Async<GetRankResponse> GetRank(int seasonID);
    Async<GetRanksResponse> GetRanks(int seasonID, int from, int count);

private:
    RequestHandler& _requests;
};

}
