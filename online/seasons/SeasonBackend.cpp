/*
 * Turns calls about seasons into HTTP requests and leaves the sending and parsing to the
 * RequestHandler. Reads put their arguments into the query of a GET; writes put theirs into a JSON
 * body built from small request records. Nothing is kept between calls, so the methods need no
 * order among themselves. The ToString functions turn answers into text.
 */
#include "online/seasons/SeasonBackend.h"

#include <QUuid>

namespace Quillmere {

namespace {

// The body for both adding and updating a season. The field names and TypeName, which is sent as
// "#type", appear in the JSON, so renaming one changes what the backend receives.
struct AddSeasonRequest {
    static constexpr auto TypeName = "AddSeasonRequest";

    int seasonID = 0;
    double seasonStart = 0, seasonEnd = 0;
    QString reward;

    DESCRIBE(seasonID, seasonStart, seasonEnd, reward)
};

struct AddScoreRequest {
    static constexpr auto TypeName = "AddScoreRequest";

    int seasonID = 0, score = 0;

    DESCRIBE(seasonID, score)
};

QString querySeason(int seasonID) { return QStringLiteral("?seasonID=%1").arg(seasonID); }

// Gives one line per record, each ended by a newline. Missing records give "null" but an empty
// list gives empty text, so the two can be told apart.
template<class Record>
QString linesOf(const std::optional<std::vector<Record>>& records) {
    if (!records) return "null";
    QString lines;
    for (const Record& record : *records)
        lines += record.ToString() + '\n';
    return lines;
}

}

// A single arg call puts in the texts, so a reward that itself contains something like %1 is not
// taken for a placeholder, as it could be with chained calls.
QString Season::ToString() const {
    return QStringLiteral("Season - %1 - %2 - %3 - %4 - %5")
        .arg(QString::number(seasonID), plainDigits(seasonStart), plainDigits(seasonEnd), QString::number(seasonScore),
             reward);
}

QString Rank::ToString() const {
    return QStringLiteral("Rank - name %1 - imageURL %2 - score %3 - level %4 - rank %5")
        .arg(userName, imageURL, QString::number(score), QString::number(level), QString::number(rank));
}

QString SeasonResponse::ToString() const { return linesOf(seasons); }

QString GetRankResponse::ToString() const { return rank ? "GetRankResponse - rank " + rank->ToString() : "null"; }

QString GetRanksResponse::ToString() const { return linesOf(ranks); }

Async<SeasonResponse> SeasonBackend::GetCurrentSeason() {
    return _requests.ExecuteGetCall<SeasonResponse>("/ranking/getCurrentSeason", {}, RequestHandler::Player);
}

Async<SeasonResponse> SeasonBackend::GetSeason(int seasonID) {
    return _requests.ExecuteGetCall<SeasonResponse>("/ranking/getSeason", querySeason(seasonID),
                                                    RequestHandler::Player);
}

// The time goes through plainDigits because the default text of a double has six digits:
// 1539129600000 would be sent as 1.53913e+12.
Async<SeasonResponse> SeasonBackend::GetAllSeasons(double seasonStartTicks) {
    return _requests.ExecuteGetCall<SeasonResponse>(
        "/ranking/getAllSeasons", "?seasonStart=" + plainDigits(seasonStartTicks), RequestHandler::Player);
}

Async<SeasonResponse> SeasonBackend::AddSeason(int seasonID, double seasonStart, double seasonEnd,
                                               const QString& reward) {
    const QString body =
        GraphSerializerImplementation::SerializeObject(AddSeasonRequest{seasonID, seasonStart, seasonEnd, reward});
    return _requests.ExecutePutCall<SeasonResponse>("/ranking/addSeason", {}, body, RequestHandler::Player);
}

Async<SeasonResponse> SeasonBackend::UpdateSeason(int seasonID, double seasonStart, double seasonEnd,
                                                  const QString& reward) {
    const QString body =
        GraphSerializerImplementation::SerializeObject(AddSeasonRequest{seasonID, seasonStart, seasonEnd, reward});
    return _requests.ExecutePutCall<SeasonResponse>("/ranking/updateSeason", {}, body, RequestHandler::Player);
}

QString SeasonBackend::newKey() { return QUuid::createUuid().toString(QUuid::Id128); }

// The default key is made anew for each call. To repeat a failed request without counting the
// donation twice, the caller must create the key once with newKey() and pass it to both attempts.
Async<AddScoreResponse> SeasonBackend::AddScore(int seasonID, int score, const QString& key) {
    return _requests.ExecutePostCall<AddScoreResponse>(
        "/user/addSeasonScore", {}, GraphSerializerImplementation::SerializeObject(AddScoreRequest{seasonID, score}),
        RequestHandler::Player, {{"Idempotency-Key", key.toLatin1()}});
}

Async<GetRankResponse> SeasonBackend::GetRank(int seasonID) {
    return _requests.ExecuteGetCall<GetRankResponse>("/user/getSeasonRank", querySeason(seasonID),
                                                     RequestHandler::Player);
}

Async<GetRanksResponse> SeasonBackend::GetRanks(int seasonID, int from, int count) {
    return _requests.ExecuteGetCall<GetRanksResponse>(
        "/ranking/getSeasonRanks", querySeason(seasonID) + QStringLiteral("&from=%1&count=%2").arg(from).arg(count),
        RequestHandler::Player);
}

}
