/*
 * Pairs players for matches, records who won and ranks the players in leagues. findMatch() inserts
 * a match without a winner; finishMatch() sets the winner once and changes both scores. Leagues
 * and ranks are not stored but computed from the scores by the `contestants` query, so they are up
 * to date with each request. Accounts without a row in the contestants table take part with a
 * score of 0.
 */
#include "server/Endpoint.h"

#include <QDateTime>
#include <QJsonArray>

namespace Quillmere {

namespace {

constexpr int pointsForWinning = 10, pointsForLosing = -5, pointsPerLeague = 100, mostMatchRows = 100;

/// Every account with its place in its league, 0 for the first.
const QString contestants =
    QStringLiteral("(SELECT *, row_number() OVER (PARTITION BY league ORDER BY score DESC, id) - 1 AS rank FROM "
                   "(SELECT id, userName, profileImageURL, level, ifnull(gameData, '') AS gameData, "
                   "ifnull(score, 0) AS score, 1 + ifnull(score, 0) / %1 AS league "
                   "FROM accounts LEFT JOIN contestants ON account = id))")
        .arg(pointsPerLeague);

// The row must come from the `contestants` query, which computes league and rank.
QJsonObject matchUser(const QSqlRecord& row) {
    QJsonObject user{{"userID", row.value("id").toString()}, {"imageURL", row.value("profileImageURL").toString()}};
    for (const char* name : {"userName", "gameData"})
        user[name] = row.value(name).toString();
    for (const char* name : {"level", "score", "league", "rank"})
        user[name] = row.value(name).toInt();
    return user;
}

// The condition stands outside the subquery, so the rank is counted over the whole league before
// the one player is picked. Leagues start at 1 and use integer division: a score of 250 gives 1 +
// 2 = 3.
QJsonObject contestant(const Call& call, const QString& id) {
    const auto rows = call.server.database.run("SELECT * FROM " + contestants + " WHERE id = ?", {id});
    if (rows.isEmpty()) throw Refusal(404, "There is no such player.");
    return matchUser(rows.first());
}

// The values for LIMIT and OFFSET, in this order. A limit of 500 becomes 100, and one that is not
// a number becomes 0 and gives no rows. Negative limits must not get through, for SQLite takes
// them as no limit.
QVariantList pageOfMatches(const Call& call) {
    return {std::clamp(call.parameter("limit").toInt(), 0, mostMatchRows), std::max(0, call.parameter("skip").toInt())};
}

/// The opponent is the player with the nearest score, of equals the one who came last.
QByteArray findMatch(const Call& call) {
    const QJsonObject challenger = contestant(call, call.account);
    const auto opponents =
        call.server.database.run("SELECT id FROM accounts LEFT JOIN contestants ON account = id WHERE id != ? "
                                 "ORDER BY abs(ifnull(score, 0) - ?), accounts.rowid DESC LIMIT 1",
                                 {call.account, challenger["score"].toInt()});
    if (opponents.isEmpty()) throw Refusal(404, "There is nobody to play against.");
    const QString opponent = opponents.first().value("id").toString();
    // The winner is left out and stays null, which marks the match as open. Each call begins
    // another match, even if the caller has an open one.
    const auto begun =
        call.server.database.run("INSERT INTO matches (challenger, opponent, timeStart) VALUES (?, ?, ?) RETURNING id",
                                 {call.account, opponent, QDateTime::currentMSecsSinceEpoch()});
    return success({{"matchID", begun.first().value("id").toString()},
                    {"challenger", challenger},
                    {"opponent", contestant(call, opponent)}});
}

void addMatchPoints(const Call& call, const QVariant& account, int points) {
    // Makes sure that there is a row, or the update would change nothing for a player's first
    // match.
    call.server.database.run("INSERT OR IGNORE INTO contestants (account) VALUES (?)", {account});
    // The score does not fall below 0: a loser with 3 points ends at 0, not at -2.
    call.server.database.run("UPDATE contestants SET score = max(0, score + ?) WHERE account = ?", {points, account});
}

QByteArray finishMatch(const Call& call) {
    const QJsonObject request = call.json();
    const QString winner = request["winnerID"].toString();
    // One statement checks and closes the match, so a second report finds no open one and the
    // points are given once. Either player may report, and the winner must be one of the two.
    // RETURNING sees the new winner, so the loser is the other player.
    const auto finished = call.server.database.run(
        "UPDATE matches SET winner = ?, timeEnd = ? WHERE id = ? AND winner IS NULL AND ? IN (challenger, opponent) "
        "AND ? IN (challenger, opponent) RETURNING iif(winner = challenger, opponent, challenger) AS loser",
        {winner, QDateTime::currentMSecsSinceEpoch(), request["matchID"].toString(), winner, call.account});
    if (finished.isEmpty()) throw Refusal(404, "There is no open match of the caller and this winner.");
    addMatchPoints(call, winner, pointsForWinning);
    // The points are negative, so adding them lowers the score.
    addMatchPoints(call, finished.first().value("loser"), pointsForLosing);
    return success();
}

QByteArray matchResults(const Call& call) {
    QJsonArray matches;
    for (const QSqlRecord& row : call.server.database.run(
             "SELECT * FROM matches WHERE ? IN (challenger, opponent) ORDER BY id DESC LIMIT ? OFFSET ?",
             QVariantList{call.account} + pageOfMatches(call))) {
        // An open match is listed with 0 points for both sides, an end time of 0 and a winner of
        // null.
        const bool isOver = !row.isNull("winner");
        QJsonObject match{{"matchID", row.value("id").toString()},
                          {"timeStart", row.value("timeStart").toDouble()},
                          {"timeEnd", row.value("timeEnd").toDouble()},
                          {"scoreWinner", isOver ? pointsForWinning : 0},
                          {"scoreLoser", isOver ? pointsForLosing : 0}};
        // The players are shown with their present score and rank, not with those at the time of
        // the match.
        for (const char* role : {"challenger", "opponent", "winner"})
            match[role] = row.isNull(role) ? QJsonValue() : contestant(call, row.value(role).toString());
        matches.append(match);
    }
    return success({{"matches", matches}});
}

QByteArray gameData(const Call& call) {
    return success({{"gameData", contestant(call, call.parameter("userID")).value("gameData")}});
}

QByteArray updateGameData(const Call& call) {
    // If the player already has a row, just the game data is replaced and the score is kept.
    call.server.database.run("INSERT INTO contestants (account, gameData) VALUES (?, ?) "
                             "ON CONFLICT (account) DO UPDATE SET gameData = excluded.gameData",
                             {call.account, call.json().value("gameData").toString()});
    return success();
}

// Returns the player's whole entry under "rank", with the number itself inside it.
QByteArray matchRank(const Call& call) { return success({{"rank", contestant(call, call.parameter("userID"))}}); }

QByteArray matchRanks(const Call& call) {
    QJsonArray ranks;
    // Ranks count from 0 within a league, so a skip of 20 begins at rank 20. A league that is not
    // a number is read as 0, which no player has, and gives an empty list.
    for (const QSqlRecord& row :
         call.server.database.run("SELECT * FROM " + contestants + " WHERE league = ? ORDER BY rank LIMIT ? OFFSET ?",
                                  QVariantList{call.parameter("league").toInt()} + pageOfMatches(call)))
        ranks.append(matchUser(row));
    return success({{"ranks", ranks}});
}

constexpr Endpoint matchRows[] = {
    {"GET", "/match/find", Caller::Player, findMatch, Served::ForDevelopers},
    {"PUT", "/match/finish", Caller::Player, finishMatch, Served::ForDevelopers},
    {"GET", "/match/results", Caller::Player, matchResults, Served::ForDevelopers},
    {"GET", "/user/getGameData", Caller::Player, gameData, Served::ForDevelopers},
    {"PUT", "/user/updateGameData", Caller::Player, updateGameData, Served::ForDevelopers},
    {"GET", "/user/getMatchRank", Caller::Player, matchRank, Served::ForDevelopers},
    {"GET", "/ranking/getMatchRanks", Caller::Player, matchRanks, Served::ForDevelopers},
};

}

// The table is static, so the span stays valid as long as the program runs.
std::span<const Endpoint> matchEndpoints() { return matchRows; }

}
