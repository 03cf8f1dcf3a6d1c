/*
 * Answers the requests that create accounts, log players in and read or change their profiles. A
 * table at the end maps methods and paths to handlers. Creating an account and logging in both end
 * in welcome, which notes the time of login and returns a token with the PIN. Both ways of
 * updating go through changeProfile, which checks the values, writes them and then looks for a
 * ban. Handlers report failure by throwing a Refusal with an HTTP status, so whatever follows the
 * throw is skipped.
 */
#include "server/AccountEndpoints.h"

#include <QDateTime>
#include <QRandomGenerator>

namespace Quillmere {

namespace {

// An unknown id gives an empty record, which login uses to tell that there is no such account.
QSqlRecord account(const Call& call, const QString& id) {
    const auto rows = call.server.database.run("SELECT * FROM accounts WHERE id = ?", {id});
    return rows.isEmpty() ? QSqlRecord() : rows.first();
}

// The token carries a copy of the profile as it is now. Later changes of name, locale or picture
// reach a token only when a new one is issued.
QString newToken(const Call& call, const QSqlRecord& account) {
    QJsonObject payload{{"userId", account.value("id").toString()}};
    for (const char* name : {"locale", "profileImageURL"})
        payload[name] = account.value(name).toString();
    payload["name"] = account.value("userName").toString();
    return call.server.tokens.issue(payload);
}

constexpr qsizetype longestLocale = 16, longestName = 128, longestAddress = 512;

QByteArray create(const Call& call) {
    // This limit is counted per sender and is asked before anything is written to the database.
    if (!call.server.newAccounts.take(call.request.sender()))
        throw Refusal(429, "So many new accounts are not possible. Wait a few minutes.");
    return welcome(call, createAccount(call, call.query.queryItemValue("locale", QUrl::FullyDecoded)));
}

QByteArray login(const Call& call) {
    const QJsonObject request = call.json();
    const QString id = request["userId"].toString();
    const QJsonValue pin = request["pin"];
    // Clients may send the PIN as text or as a number, so both are brought to a double before they
    // are compared.
    const double number = pin.isString() ? pin.toString().toDouble() : pin.toDouble();
    // The account is looked up first, so an unknown id never reaches the counter of attempts. Both
    // failures give the same answer.
    const bool isRight =
        !account(call, id).isEmpty() &&
        call.server.logins.attempt(id, call.request.sender(), number == double(call.server.tokens.pin(id)));
    if (!isRight) throw Refusal(401, "The user id or the PIN is wrong.");
    return welcome(call, id);
}

QByteArray pin(const Call& call) { return success({{"pin", QString::number(call.server.tokens.pin(call.account))}}); }

QByteArray profile(const Call& call) {
    const QSqlRecord stored = account(call, call.account);
    QJsonObject user{{"_id", call.account}};
    for (const char* name :
         {"socialProfileId", "userName", "profileImageURL", "socialContext", "profileLink", "lastLogin"})
        user[name] = stored.value(name).toString();
    return success({{"user", user}});
}

/// The columns of a profile, and the members of requests that set them. Some columns have several names in requests.
constexpr struct {
    const char* member;
    const char* column;
    // Rows that name no length of their own get this one.
    qsizetype longest = longestName;
} profileParts[] = {
    {"name", "userName"},
    {"userName", "userName"},
    {"imageURL", "profileImageURL", longestAddress},
    {"pictureURL", "profileImageURL", longestAddress},
    {"level", "level"},
    {"firstName", "firstName"},
    {"lastName", "lastName"},
    {"email", "email"},
    {"gender", "gender"},
    {"locale", "locale", longestLocale},
    {"socialContext", "socialContext"},
    {"socialProfileId", "socialProfileId"},
    {"profileURL", "profileLink", longestAddress},
};

// The level may be missing or null, which leaves it unchanged. Otherwise toInt falls back to -1
// for text and fractions, so 0 and 7 pass, while 2.5, -3 and "7" are refused.
bool isLevel(const QJsonValue& level) { return level.isNull() || level.isUndefined() || level.toInt(-1) >= 0; }

// A ban matches by email, ignoring case, or by a social profile together with its network context.
// Empty fields of a ban are left out, or they would match every account without an email or
// profile.
bool isBanned(const Call& call, const QString& id) {
    const auto bans = call.server.database.run(
        "SELECT 1 FROM accounts JOIN bans ON (bans.email != '' AND lower(bans.email) = lower(accounts.email)) "
        "OR (bans.socialProfileId != '' AND bans.socialProfileId = accounts.socialProfileId "
        "AND bans.socialContext = accounts.socialContext) WHERE accounts.id = ?",
        {id});
    return !bans.isEmpty();
}

// Reads the profile again after the change, so the answer shows what is stored.
QByteArray updateProfile(const Call& call) {
    changeProfile(call, call.account);
    return profile(call);
}

QByteArray updateSocialData(const Call& call) {
    updateProfile(call);
    return success();
}

// The handlers that read call.account are listed for Caller::Player; the two open to anyone do
// without it.
constexpr Endpoint accountRows[] = {
    {"PUT", "/user/create", Caller::Anyone, create},
    {"POST", "/user/login", Caller::Anyone, login},
    {"GET", "/user/refreshtoken", Caller::Player, refreshToken},
    {"GET", "/user/pin", Caller::Player, pin},
    {"GET", "/user/profile", Caller::Player, profile},
    {"POST", "/user/update", Caller::Player, updateProfile},
    {"POST", "/user/updateSocialData", Caller::Player, updateSocialData},
};

}

QByteArray credentialsOf(const Call& call, const QString& id) {
    return success({{"token", newToken(call, account(call, id))}, {"pin", call.server.tokens.pin(id)}});
}

QString createAccount(const Call& call, const QString& locale) {
    if (locale.size() > longestLocale) throw Refusal(400, "The locale is too long.");
    QString id;
    do {
        // Gives ids of ten digits, from 1000000000 to 9999999999.
        id = QString::number(1'000'000'000 + QRandomGenerator::system()->generate64() % 9'000'000'000);
        // An id that is already taken changes no row, so the loop draws another. This leaves no
        // gap between checking an id and claiming it.
        call.server.database.run("INSERT OR IGNORE INTO accounts (id, locale) VALUES (?, ?)", {id, locale});
    } while (!call.server.database.changed());
    return id;
}

void changeProfile(const Call& call, const QString& id) {
    const QJsonObject request = call.json();
    if (!isLevel(request["level"])) throw Refusal(400, "The level is no whole number.");
    // Rows are applied in order, so if a request has both "name" and "userName", the later row,
    // "userName", wins.
    for (const auto& part : profileParts) {
        // Numbers become text here too: a level of 7 is bound as "7".
        const QString value = request[QLatin1String(part.member)].toVariant().toString();
        if (value.size() > part.longest) throw Refusal(400, "A part of the profile is too long.");
        // An empty or missing member leaves its column alone, so a request can't clear a value.
        // The column name comes from the table above, since a placeholder can't stand for it, and
        // the value is bound.
        if (!value.isEmpty())
            call.server.database.run(QString("UPDATE accounts SET %1 = ? WHERE id = ?").arg(part.column), {value, id});
    }
    // The ban is looked up by the stored row, so this must follow the updates to see a new email
    // or profile.
    if (isBanned(call, id)) throw Refusal(403, "This address or profile is banned.");
}

// Only this writes lastLogin; refreshing a token leaves it as it is.
QByteArray welcome(const Call& call, const QString& id) {
    call.server.database.run("UPDATE accounts SET lastLogin = ? WHERE id = ?",
                             {QDateTime::currentDateTimeUtc().toString(Qt::ISODate), id});
    return credentialsOf(call, id);
}

QByteArray refreshToken(const Call& call) { return success({{"token", newToken(call, account(call, call.account))}}); }

// The span points to a constant array that lives as long as the program, so callers may keep it.
std::span<const Endpoint> accountEndpoints() { return accountRows; }

}
