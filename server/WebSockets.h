#pragma once

#include "server/WebSocketSession.h"

#include <boost/asio/ip/tcp.hpp>
#include <boost/beast/http/message.hpp>
#include <boost/beast/http/string_body.hpp>
#include <set>

namespace Quillmere {

/// The connections that HttpServer has upgraded. They stay open for hours, so they are counted apart from the others.
/// Must outlive the io_context of its sockets.
class WebSockets {
public:
    using Request = boost::beast::http::request<boost::beast::http::string_body>;

    std::size_t count() const { return _open.size(); }
    /// Answers the request for the upgrade, and lets the session speak until either side closes.
    void adopt(boost::asio::ip::tcp::socket socket, const Request& request, std::shared_ptr<WebSocketSession> session);
    void closeAll();

private:
    std::set<WebSocketPeer*> _open;
};

}
