#pragma once

#include "server/Allowance.h"

namespace Quillmere {

/// What a client of the chat may do, in time.
struct SocketLimits {
    std::chrono::milliseconds pingInterval{25'000};
    std::chrono::milliseconds pingTimeout{20'000};
    /// Of one connection, which is closed when it sends more.
    Allowance::Rate frames{100, std::chrono::milliseconds(50)};
    /// Of one player, whose further messages are dropped.
    Allowance::Rate messages{5, std::chrono::seconds(2)};
};

}
