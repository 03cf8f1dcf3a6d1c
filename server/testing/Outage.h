#pragma once

#include "server/GameServer.h"

#include <QTcpSocket>
#include <gtest/gtest.h>

namespace Quillmere {

/// Ends a server that will come back under its address. Until then nobody answers there, for the servers of tests that
/// run at the same time cannot take the port.
class Outage {
public:
    explicit Outage(std::optional<GameServer>& server) {
        const quint16 port = server->port();
        server.reset();
        EXPECT_TRUE(_place.bind(QHostAddress::LocalHost, port, QAbstractSocket::ReuseAddressHint));
    }

private:
    QTcpSocket _place;
};

}
