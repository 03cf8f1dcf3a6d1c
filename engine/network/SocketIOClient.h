#pragma once

#include "engine/events/Event.h"
#include "engine/network/SocketIOFrames.h"

#include <QTimer>
#include <QUrl>
#include <functional>

class QWebSocket;

namespace Quillmere {

/// A Socket.IO connection to the default namespace, over WebSocket only. Between open() and close() it connects again
/// by itself, as often as it takes.
class SocketIOClient {
public:
    struct Options {
        std::chrono::milliseconds firstDelay{1'000};
        std::chrono::milliseconds longestDelay{5'000};
        /// A delay is longer or shorter by up to this share, so that clients do not all come back at once.
        double randomisation = 0.5;
        std::chrono::milliseconds timeout{20'000};
        /// Returns the value of the header "Authorization" for each attempt.
        std::function<QByteArray()> authorization = {};
    };

    explicit SocketIOClient(Options options);

    /// Opens a connection and closes an earlier one. The address is that of the server's path:
    /// "https://host:443/socket.io/".
    void open(const QString& address);
    /// Ends the connection or the attempt. A connection that stood is reported as `disconnected` within the call.
    void close();
    bool isConnected() const { return _connected; }
    /// Without a connection the event is dropped.
    void send(const SocketIO::Event& event);

    Event<> connected, disconnected;
    /// An attempt failed, or the server refused it.
    Event<const QString&> failed;
    Event<const SocketIO::Event&> received;

private:
    void attempt();
    void read(const QByteArray& frame);
    void write(const QByteArray& frame);
    void retry(const QString& reason);
    bool dropSocket();

    Options _options;
    QUrl _url;
    QTimer _nextAttempt, _silence;
    QWebSocket* _socket = nullptr;
    std::chrono::milliseconds _delay{}, _longestSilence{};
    bool _connected = false;
    /// Owns the sockets. Declared last, so that no signal of theirs reaches a member that is gone.
    QObject _context;
};

}
