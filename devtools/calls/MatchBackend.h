#pragma once

#include "online/seasons/SeasonBackend.h"

namespace Quillmere {

struct MatchUser {
    QString userID, userName, imageURL;
    int level = 0;
    QString gameData;
    double score = 0;
    int league = 0, rank = 0;

    QString ToString() const;

    DESCRIBE(userID, userName, imageURL, level, gameData, score, league, rank)
};

struct Match {
    QString matchID;
    /// The players. `winner` is empty until the match is finished.
    std::optional<MatchUser> challenger, opponent, winner;
    /// Milliseconds since 1970, UTC.
    double timeStart = 0, timeEnd = 0;
    double scoreWinner = 0, scoreLoser = 0;

    QString ToString() const;

    DESCRIBE(matchID, challenger, opponent, winner, timeStart, timeEnd, scoreWinner, scoreLoser)
};

struct FindMatchResponse : BaseResponse {
    QString matchID;
    MatchUser challenger, opponent;

    QString ToString() const;

    DESCRIBE(matchID, challenger, opponent, success)
};

struct MatchResultResponse : BaseResponse {
    std::vector<Match> matches;

    QString ToString() const;

    DESCRIBE(matches, success)
};

struct GetGameDataResponse : BaseResponse {
    QString gameData;

    QString ToString() const { return "GetGameDataResponse - GameData " + gameData; }

    DESCRIBE(gameData, success)
};

using FinishMatchResponse = BaseResponse;
using UpdateGameDataResponse = BaseResponse;

/// The calls for matches between two players. The game has no matches, and only a developer's server answers these
/// calls.
class MatchBackend {
public:
    explicit MatchBackend(RequestHandler& requests) : _requests(requests) {}

    Async<FindMatchResponse> FindMatch();
    Async<FinishMatchResponse> FinishMatch(const QString& matchID, const QString& winnerID);
    Async<MatchResultResponse> GetMatches(int skip, int limit);

    /// Reads and stores a text of the player, which opponents can read.
    Async<GetGameDataResponse> GetGameData(const QString& userID);
    Async<UpdateGameDataResponse> UpdateGameData(const QString& gameData);

    Async<GetRankResponse> GetRank(const QString& userID);
    Async<GetRanksResponse> GetRanks(int league, int skip, int limit);

private:
    template<class Answer>
    Async<Answer> get(const char* path, const QString& query);
    Async<BaseResponse> put(const char* path, const auto& request);

    RequestHandler& _requests;
};

}
