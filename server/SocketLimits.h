#pragma once

#include "server/Allowance.h"

namespace Quillmere {

/// The rate limits and timeouts for clients of the chat.
struct SocketLimits {
    std::chrono::milliseconds pingInterval{25'000};
    std::chrono::milliseconds pingTimeout{20'000};
    /// The frames of one connection, which is closed when it sends more.
    Allowance::Rate frames{100, std::chrono::milliseconds(50)};
    /// The messages of one player. Further ones are dropped.
    Allowance::Rate messages{5, std::chrono::seconds(2)};
};

}
