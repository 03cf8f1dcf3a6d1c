#pragma once

#include "server/HttpServer.h"
#include "server/SocketLimits.h"

#include <QDateTime>
#include <QUrl>
#include <functional>

namespace Quillmere {

struct ServerSettings {
    /// The folder of the server's database.
    QString folder;
    /// The port to listen on; 0 for the port of the last run, or any free one.
    quint16 port = 0;
    /// The address at which a proxy offers the server. Empty when games reach it directly.
    QUrl address = {};
    /// Also serves the rows that only the developer's pages call.
    bool isForDevelopers = false;
    /// The clock for the time that games get and for seasons. Tokens and limits use the system's clock.
    std::function<QDateTime()> now = &QDateTime::currentDateTimeUtc;
    std::chrono::seconds tokenLife = std::chrono::years(10);
    HttpLimits limits = {};
    /// The limit on new accounts for one sender: 100 at once, and then 100 in ten minutes. All senders without a proxy
    /// count as one.
    Allowance::Rate newAccounts{100, std::chrono::seconds(6)};
    SocketLimits chat = {};
};

}
