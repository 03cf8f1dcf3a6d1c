#include "server/Endpoint.h"
#include "server/ShippedSeasons.h"

#include <QDateTime>
#include <QJsonArray>
#include <cmath>

namespace Quillmere {

namespace {

// Times are milliseconds since 1970, UTC.
constexpr qint64 seasonDay = 24 * 60 * 60 * 1000, seasonLength = 14 * seasonDay, latestSeasonEnd = 253'402'300'799'999;
constexpr qint64 largestScore = std::numeric_limits<int>::max();
/// One less than games can count, so that the server can always make the next season.
constexpr qint64 largestSeasonID = largestScore - 1;
constexpr qint64 largestRankPage = 500, longestDonationKey = 64, mostDonationKeys = 1000;

qint64 wholeNumber(double number, qint64 least, qint64 most) {
    if (!(number >= double(least) && number <= double(most)) || number != std::floor(number))
        throw Refusal(400, "A number is missing, or out of range.");
    return qint64(number);
}

qint64 seasonIn(const Call& call) { return wholeNumber(call.number("seasonID"), -largestScore, largestScore); }

QByteArray seasonsWhere(const Call& call, const QString& condition, const QVariant& value) {
    QJsonArray seasons;
    for (const QSqlRecord& row : call.server.database.run("SELECT id, begins, ends, reward, score FROM seasons "
                                                          "LEFT JOIN scores ON season = id AND account = ? WHERE " +
                                                              condition + " ORDER BY id",
                                                          {call.account, value}))
        seasons.append(QJsonObject{{"seasonID", row.value("id").toInt()},
                                   {"seasonStart", row.value("begins").toLongLong()},
                                   {"seasonEnd", row.value("ends").toLongLong()},
                                   {"seasonScore", row.value("score").toInt()},
                                   {"reward", row.value("reward").toString()}});
    return success({{"seasons", seasons}});
}

enum SeasonMaker { TheServer, AnOperator };

void storeSeason(ServerDatabase& database, qint64 id, qint64 begins, qint64 ends, const QString& reward,
                 SeasonMaker maker) {
    database.run("INSERT OR REPLACE INTO seasons (id, begins, ends, reward, isPlanned) VALUES (?, ?, ?, ?, ?)",
                 {id, begins, ends, reward, maker == AnOperator});
}

/// Makes a season that begins today if none is running, even after a long time without requests. The first one follows
/// a season 0 that is already over.
void makeSeasonIfDue(ServerDatabase& database, qint64 now) {
    const qint64 today = now - now % seasonDay;
    if (database.run("SELECT 1 FROM seasons LIMIT 1").isEmpty())
        storeSeason(database, 0, today - seasonLength, today - 1, shippedSeason(0), TheServer);
    if (!database.run("SELECT 1 FROM seasons WHERE begins <= ? AND ends >= ?", {now, now}).isEmpty()) return;

    // A later season that no operator has planned was made by the server while its clock was wrong, so it begins now.
    const auto later = database.run("SELECT id, isPlanned FROM seasons WHERE begins > ? ORDER BY id LIMIT 1", {now});
    if (!later.isEmpty() && later.first().value("isPlanned").toBool()) return;
    const QSqlRecord past = database.run("SELECT max(id), max(ends) FROM seasons WHERE begins <= ?", {now}).first();
    const qint64 id = later.isEmpty() ? past.value(0).toLongLong() + 1 : later.first().value("id").toLongLong();
    if (id > largestScore) return;
    storeSeason(database, id, std::max(today, past.value(1).toLongLong() + 1), today + seasonLength - 1,
                shippedSeason(int(id)), TheServer);
}

/// The running season. Between two seasons it is the last one, and before all of them the first.
QByteArray currentSeason(const Call& call) {
    const qint64 now = call.server.settings.now().toMSecsSinceEpoch();
    makeSeasonIfDue(call.server.database, now);
    const auto current = call.server.database.run(
        "SELECT id FROM seasons ORDER BY (begins <= ? AND ends > ?) DESC, iif(begins <= ?, id, -begins) DESC LIMIT 1",
        {now, now, now});
    return seasonsWhere(call, "id = ?", current.first().value(0));
}

QByteArray oneSeason(const Call& call) { return seasonsWhere(call, "id = ?", seasonIn(call)); }

QByteArray allSeasons(const Call& call) {
    const double earliest = call.number("seasonStart");
    makeSeasonIfDue(call.server.database, call.server.settings.now().toMSecsSinceEpoch());
    return seasonsWhere(call, "begins >= ?", earliest);
}

qint64 pushedSeasonID(const QJsonObject& request) {
    return wholeNumber(request["seasonID"].toDouble(-1), 0, largestSeasonID);
}

QByteArray updateSeason(const Call& call) {
    const QJsonObject request = call.json();
    const qint64 id = pushedSeasonID(request);
    const qint64 begins = wholeNumber(request["seasonStart"].toDouble(-1), 0, latestSeasonEnd);
    const qint64 ends = wholeNumber(request["seasonEnd"].toDouble(-1), 0, latestSeasonEnd);
    if (ends <= begins) return declined("A season must end after it starts.");
    const QString reward = request["reward"].toString();
    if (const QString fault = faultOfSeason(reward); !fault.isEmpty()) return declined(fault);
    storeSeason(call.server.database, id, begins, ends, reward, AnOperator);
    return seasonsWhere(call, "id = ?", id);
}

QByteArray addSeason(const Call& call) {
    if (!call.server.database.run("SELECT 1 FROM seasons WHERE id = ?", {pushedSeasonID(call.json())}).isEmpty())
        return declined("There is a season with this id already.");
    return updateSeason(call);
}

QSqlRecord standingOf(const Call& call, qint64 season) {
    return call.server.database
        .run("SELECT userName, profileImageURL, level, score, reached FROM accounts "
             "LEFT JOIN scores ON account = id AND season = ? WHERE id = ?",
             {season, call.account})
        .first();
}

/// Adds a donation to the player's score. A game that repeats the request after a broken connection sends the same
/// idempotency key, and the donation is counted only once.
QByteArray addScore(const Call& call) {
    ServerDatabase& database = call.server.database;
    const QJsonObject request = call.json();
    const qint64 season = wholeNumber(request["seasonID"].toDouble(NAN), -largestScore, largestScore);
    const qint64 score = wholeNumber(request["score"].toDouble(NAN), -largestScore - 1, largestScore);
    const QString key = QString::fromLatin1(call.header("Idempotency-Key"));
    if (key.size() > longestDonationKey) throw Refusal(400, "The idempotency key is too long.");
    if (!database.run("SELECT 1 FROM donations WHERE account = ? AND key = ?", {call.account, key}).isEmpty())
        return success();

    const qint64 now = call.server.settings.now().toMSecsSinceEpoch();
    if (score <= 0) return declined("A score must be above 0.");
    if (database.run("SELECT 1 FROM seasons WHERE id = ? AND begins <= ? AND ends > ?", {season, now, now}).isEmpty())
        return declined("This season is not running.");
    const qint64 total = standingOf(call, season).value("score").toLongLong() + score;
    if (total > largestScore) return declined("The score can't rise any further.");

    // Replacing the row gives it a new number, by which players with equal scores are ranked: who reached the score
    // first is ahead.
    database.run("INSERT OR REPLACE INTO scores (account, season, score) VALUES (?, ?, ?)",
                 {call.account, season, total});
    // A key is kept as long as its season. Afterwards a repetition is declined anyway.
    database.run("DELETE FROM donations WHERE account = ? AND at < (SELECT min(begins) FROM seasons WHERE ends > ?)",
                 {call.account, now});
    const qint64 keys =
        database.run("SELECT count(*) FROM donations WHERE account = ?", {call.account}).first().value(0).toLongLong();
    if (keys >= mostDonationKeys) throw Refusal(429, "So many donations are not possible.");
    if (!key.isEmpty())
        database.run("INSERT INTO donations (account, key, at) VALUES (?, ?, ?)", {call.account, key, now});
    return success();
}

QJsonObject rankOf(const Call& call, const QSqlRecord& player, qint64 rank) {
    return {{"userName", call.server.aliases.shownName(player.value("userName").toString())},
            {"imageURL", call.server.aliases.shownPicture(player.value("profileImageURL").toString())},
            {"score", player.value("score").toInt()},
            {"level", player.value("level").toInt()},
            {"rank", rank}};
}

QByteArray ownRank(const Call& call) {
    const qint64 season = seasonIn(call);
    const QSqlRecord own = standingOf(call, season);
    const int score = own.value("score").toInt();
    const auto ahead =
        call.server.database.run("SELECT (SELECT count(*) FROM scores WHERE season = ? AND score > ?) + "
                                 "(SELECT count(*) FROM scores WHERE season = ? AND score = ? AND reached < ?)",
                                 {season, score, season, score, own.value("reached").toLongLong()});
    return success({{"rank", rankOf(call, own, ahead.first().value(0).toLongLong())}});
}

QByteArray ranks(const Call& call) {
    const qint64 from = wholeNumber(call.number("from"), 0, largestScore);
    const qint64 count = std::min(wholeNumber(call.number("count"), 0, largestScore), largestRankPage);
    // The inner query skips the rows before the page by the index alone, and only the rows of the page are read.
    const auto players =
        call.server.database.run("SELECT userName, profileImageURL, level, score FROM scores "
                                 "JOIN accounts ON id = account WHERE reached IN (SELECT reached FROM scores "
                                 "WHERE season = ? ORDER BY score DESC, reached LIMIT ? OFFSET ?) "
                                 "ORDER BY score DESC, reached",
                                 {seasonIn(call), count, from});
    QJsonArray page;
    for (const QSqlRecord& player : players)
        page.append(rankOf(call, player, from + page.size()));
    return success({{"ranks", page}});
}

constexpr Endpoint seasonRows[] = {
    {"GET", "/ranking/getCurrentSeason", Caller::Player, currentSeason},
    {"GET", "/ranking/getSeason", Caller::Player, oneSeason},
    {"GET", "/ranking/getAllSeasons", Caller::Player, allSeasons},
    {"PUT", "/ranking/addSeason", Caller::Operator, addSeason},
    {"PUT", "/ranking/updateSeason", Caller::Operator, updateSeason},
    {"POST", "/user/addSeasonScore", Caller::Player, addScore},
    {"GET", "/user/getSeasonRank", Caller::Player, ownRank},
    {"GET", "/ranking/getSeasonRanks", Caller::Player, ranks},
};

}

std::span<const Endpoint> seasonEndpoints() { return seasonRows; }

}
