#pragma once

#include "server/AccountTokens.h"
#include "server/ServerDatabase.h"
#include "server/ShippedContent.h"

#include <QJsonObject>
#include <QUrlQuery>
#include <span>
#include <stdexcept>

namespace Quillmere {

/// What the endpoints share.
struct ServerState {
    ServerDatabase& database;
    const AccountTokens& tokens;
    const ShippedContent& content;
};

/// Ends a request: everything it did is undone, and the client gets the status and the text.
struct Refusal : std::runtime_error {
    Refusal(unsigned status, const char* text) : std::runtime_error(text), status(status) {}

    const unsigned status;
};

/// A request as an endpoint sees it.
struct Call {
    ServerState server;
    /// The pieces of the path that stand for a star.
    QStringList path;
    QUrlQuery query;
    QByteArray body;
    /// What the caller's token says, and whose it is. Empty when the endpoint is open to anyone.
    QJsonObject token;
    QString account;

    /// The query's value; refuses a request that lacks it.
    QString parameter(const QString& name) const;
    /// The body; refuses what is no JSON object.
    QJsonObject json() const;
};

/// An answer that says that all went well.
QByteArray success(QJsonObject answer = {});

enum class Caller { Anyone, Player };

/// One row of the server's tables. Each request is one transaction.
struct Endpoint {
    const char* method;
    /// A star stands for any one piece of the path.
    const char* path;
    Caller caller;
    QByteArray (*answer)(const Call&);
};

std::span<const Endpoint> statusEndpoints();
std::span<const Endpoint> accountEndpoints();
std::span<const Endpoint> saveGameEndpoints();
std::span<const Endpoint> contentEndpoints();

}
