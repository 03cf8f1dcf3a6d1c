#pragma once

#include "server/AccountTokens.h"
#include "server/LoginBrake.h"
#include "server/PublicAliases.h"
#include "server/ServerDatabase.h"
#include "server/ServerSettings.h"
#include "server/ShippedContent.h"

#include <QJsonObject>
#include <QUrlQuery>
#include <span>
#include <variant>

namespace Quillmere {

class ChatRooms;

/// The services of the server that the endpoints use.
struct ServerState {
    ServerDatabase& database;
    const AccountTokens& tokens;
    const ShippedContent& content;
    const ServerSettings& settings;
    PublicAliases& aliases;
    LoginBrake& logins;
    /// Limits new accounts by sender.
    Allowances& newAccounts;
    ChatRooms& chat;
};

/// A request as an endpoint sees it.
struct Call {
    ServerState server;
    const HttpRequest& request;
    /// The segments of the path that match the stars in Endpoint::path.
    QStringList path;
    QUrlQuery query;
    QByteArray body;
    /// The payload of the caller's token, and the account in it. Both are empty when the endpoint is open to anyone.
    QJsonObject token;
    QString account;

    /// Empty when the request has none.
    QByteArray header(QByteArrayView name) const { return request.header(name); }
    /// The query's value; refuses a request that lacks it.
    QString parameter(const QString& name) const;
    /// A parameter as a number. Some games write a comma for the point.
    double number(const QString& name) const;
    /// The body as a JSON object. Refuses a body that is none.
    QJsonObject json() const;
};

/// The answer to a successful request, with additional members.
QByteArray success(QJsonObject answer = {});
/// The answer to a well-formed request that the rules of the game don't allow.
QByteArray declined(const QString& reason);

/// An answer with a new token and the PIN of the account.
QByteArray credentialsOf(const Call& call, const QString& id);

/// Applies the body's "patchJson" to what the account has stored under the body's "key".
QByteArray patchSave(const Call& call, const QString& account);

/// Operators are the accounts in the table `operators`. Other players get 403, like designers without the write key.
enum class Caller { Anyone, Player, Operator, Designer };

enum class Served { Always, ForDevelopers };

/// One row of the server's tables. Each request is one transaction.
struct Endpoint {
    const char* method;
    /// The path of the request. A star matches any one segment.
    const char* path;
    Caller caller;
    /// The function that answers: it returns JSON, or an answer with another content type.
    std::variant<QByteArray (*)(const Call&), HttpAnswer (*)(const Call&)> answer;
    Served served = Served::Always;
    /// Call::json needs some fifty times the memory of a body, so endpoints that allow megabytes use RawJson.h instead.
    std::size_t largestBody = caller == Caller::Anyone ? 4 * 1024 : caller == Caller::Player ? 64 * 1024 : 1024 * 1024;
};

std::span<const Endpoint> statusEndpoints();
std::span<const Endpoint> accountEndpoints();
std::span<const Endpoint> chatEndpoints();
std::span<const Endpoint> socialEndpoints();
std::span<const Endpoint> adminEndpoints();
std::span<const Endpoint> configPushEndpoints();
std::span<const Endpoint> matchEndpoints();
std::span<const Endpoint> saveGameEndpoints();
std::span<const Endpoint> couponEndpoints();
std::span<const Endpoint> newsEndpoints();
std::span<const Endpoint> pageEndpoints();
std::span<const Endpoint> seasonEndpoints();
std::span<const Endpoint> contentEndpoints();

}
