/*
 * Offers the backend's calls for matches, ranks and game data. Reading calls go through get with a
 * query, changing calls through put with a serialised body, and both are sent as
 * RequestHandler::Player. The ToString methods describe the answers as text.
 */
#include "devtools/calls/MatchBackend.h"

#include <QUrl>

namespace Quillmere {

namespace {

// The names here become part of the request's body, so renaming a member changes what the server
// receives.
struct FinishMatchRequest {
    static constexpr auto TypeName = "FinishMatchRequest";

    QString matchID, winnerID;

    DESCRIBE(matchID, winnerID)
};

struct UpdateGameDataRequest {
    static constexpr auto TypeName = "UpdateGameDataRequest";

    QString gameData;

    DESCRIBE(gameData)
};

// The users of a Match are optional, and a missing one, such as the winner, becomes an empty text.
QString textOf(const std::optional<MatchUser>& user) { return user ? user->ToString() : QString(); }
// Without the encoding, an & in the ID would begin another parameter: "a&b" gives "?userID=a%26b".
QString userQuery(const QString& userID) { return "?userID=" + QUrl::toPercentEncoding(userID); }

}

QString MatchUser::ToString() const {
    // All values go into a single call of arg, which fills the places in one pass. With chained
    // calls, a user name containing "%3" would itself be taken for a place and receive the image's
    // address.
    return QStringLiteral("MatchUser - UserID %1 - UserName %2 - ImageURL %3 - Level %4 - League %5 - Rank %6 - "
                          "Score %7 - GameData %8")
        .arg(userID, userName, imageURL, plainDigits(level), plainDigits(league), plainDigits(rank), plainDigits(score),
             gameData);
}

QString Match::ToString() const {
    return QStringLiteral("Match - MatchID %1 - Challenger %2 - Opponent %3 - Winner %4 - TimeStart %5 - TimeEnd %6 - "
                          "ScoreWinner %7 - ScoreLoser %8")
        .arg(matchID, textOf(challenger), textOf(opponent), textOf(winner), plainDigits(timeStart),
             plainDigits(timeEnd), plainDigits(scoreWinner), plainDigits(scoreLoser));
}

QString FindMatchResponse::ToString() const {
    return "FindMatchResponse - MatchID " + matchID + " - Challenger " + challenger.ToString() + " - Opponent " +
           opponent.ToString();
}

// Gives one line for each match, and an empty text if there are none.
QString MatchResultResponse::ToString() const {
    QStringList lines;
    for (const Match& match : matches)
        lines << match.ToString();
    return lines.join('\n');
}

// The answer's type cannot be deduced from the arguments, so each caller names it.
template<class Answer>
Async<Answer> MatchBackend::get(const char* path, const QString& query) {
    return _requests.ExecuteGetCall<Answer>(path, query, RequestHandler::Player);
}

// The request is turned into text before the call starts, so a temporary object will do. The
// answer is a plain BaseResponse.
Async<BaseResponse> MatchBackend::put(const char* path, const auto& request) {
    const QString body = GraphSerializerImplementation::SerializeObject(request);
    return _requests.ExecutePutCall<BaseResponse>(path, {}, body, RequestHandler::Player);
}

Async<FindMatchResponse> MatchBackend::FindMatch() { return get<FindMatchResponse>("/match/find", {}); }

Async<FinishMatchResponse> MatchBackend::FinishMatch(const QString& matchID, const QString& winnerID) {
    return put("/match/finish", FinishMatchRequest{matchID, winnerID});
}

Async<MatchResultResponse> MatchBackend::GetMatches(int skip, int limit) {
    // Chaining arg works here because numbers cannot contain a place mark. Skipping 20 with a
    // limit of 10 gives "?skip=20&limit=10".
    return get<MatchResultResponse>("/match/results", QStringLiteral("?skip=%1&limit=%2").arg(skip).arg(limit));
}

Async<GetGameDataResponse> MatchBackend::GetGameData(const QString& userID) {
    return get<GetGameDataResponse>("/user/getGameData", userQuery(userID));
}

// Takes no user ID, unlike GetGameData, and sends the game data as one text.
Async<UpdateGameDataResponse> MatchBackend::UpdateGameData(const QString& gameData) {
    return put("/user/updateGameData", UpdateGameDataRequest{gameData});
}

Async<GetRankResponse> MatchBackend::GetRank(const QString& userID) {
    return get<GetRankResponse>("/user/getMatchRank", userQuery(userID));
}

Async<GetRanksResponse> MatchBackend::GetRanks(int league, int skip, int limit) {
    // The places are filled in the order of their numbers, so the calls of arg must keep the order
    // league, skip, limit.
    const QString query = QStringLiteral("?league=%1&skip=%2&limit=%3").arg(league).arg(skip).arg(limit);
    return get<GetRanksResponse>("/ranking/getMatchRanks", query);
}

}
