#pragma once

#include "server/WebSocketSession.h"

#include <QByteArray>
#include <boost/asio/ip/tcp.hpp>
#include <boost/beast/http/message.hpp>
#include <boost/beast/http/string_body.hpp>
#include <list>

namespace Quillmere {

/// The connections that HttpServer has upgraded. They stay open for hours, so they are counted apart from the others.
/// Must outlive the io_context of its sockets.
class WebSockets {
public:
    using Request = boost::beast::http::request<boost::beast::http::string_body>;

    struct Owner {
        QByteArray name;
        /// With one more, the oldest is closed.
        std::size_t mostSockets;
    };

    std::size_t count() const { return _open.size(); }
    /// Answers the request for the upgrade, and lets the session speak until either side closes.
    void adopt(boost::asio::ip::tcp::socket socket, const Request& request, std::shared_ptr<WebSocketSession> session,
               const Owner& owner);
    void closeAll();

private:
    struct Open {
        WebSocketPeer* peer;
        /// Empty once the socket has given way to a newer one.
        QByteArray owner;
    };

    /// In the order in which they were opened.
    std::list<Open> _open;
};

}
