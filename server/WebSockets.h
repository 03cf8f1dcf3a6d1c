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
        /// The largest number of sockets of this owner. With one more, the oldest is closed.
        std::size_t mostSockets;
    };

    std::size_t count() const { return _open.size(); }
    /// Accepts the upgrade, and runs the session until either side closes the connection.
    void adopt(boost::asio::ip::tcp::socket socket, const Request& request, std::shared_ptr<WebSocketSession> session,
               const Owner& owner);
    void closeAll();

private:
    struct Open {
        WebSocketPeer* peer;
        /// Empty once the socket has been closed in favour of a newer one.
        QByteArray owner;
    };

    /// The sockets in the order in which they were opened.
    std::list<Open> _open;
};

}
