#pragma once

#include "server/HttpServer.h"
#include "server/SocketLimits.h"

#include <QUrl>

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
    std::chrono::seconds tokenLife = std::chrono::years(10);
    HttpLimits limits = {};
    SocketLimits chat = {};
};

}
