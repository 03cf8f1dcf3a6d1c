#pragma once

#include "server/HttpServer.h"
#include "server/SocketLimits.h"

#include <QDateTime>
#include <QUrl>
#include <functional>

namespace Quillmere {

struct ServerSettings {
    /// Holds the server's database.
    QString folder;
    /// 0 takes the port of the last time, or any free one.
    quint16 port = 0;
    /// Where a proxy offers the server. Empty when games reach it directly.
    QUrl address = {};
    /// Also serves the rows that only the developer's pages call.
    bool isForDevelopers = false;
    /// The time that games are told and that seasons follow. Tokens and limits go by the system's.
    std::function<QDateTime()> now = &QDateTime::currentDateTimeUtc;
    std::chrono::seconds tokenLife = std::chrono::years(10);
    HttpLimits limits = {};
    /// Of one sender, or of all whom no proxy names.
    Allowance::Rate newAccounts{20, std::chrono::minutes(10)};
    SocketLimits chat = {};
};

}
