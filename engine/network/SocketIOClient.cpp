/*
 * Keeps a Socket.IO session going over a succession of WebSockets. The timer that open() starts
 * runs attempt(), whose socket hands its frames to read(): the server's Open is answered with
 * Connect, and only the server's own Connect makes the session count as connected. Errors,
 * refusals, a closing server and silence end in retry(), which plans the next attempt, drops the
 * socket and then reports. Between attempts _socket is null, so write() may only be called while
 * there is one.
 */
#include "engine/network/SocketIOClient.h"

#include "engine/events/Guard.h"

#include <QJsonDocument>
#include <QJsonObject>
#include <QRandomGenerator>
#include <QWebSocket>

namespace Quillmere {

namespace {

constexpr quint64 largestFrame = 1'000'000;

QJsonObject objectAfter(const char* beginning, const QByteArray& frame) {
    return QJsonDocument::fromJson(frame.sliced(qstrlen(beginning))).object();
}

/// A server pings at its interval, so a longer silence means that it is gone.
std::chrono::milliseconds longestSilenceOf(const QJsonObject& handshake) {
    const double announced = handshake["pingInterval"].toDouble(25'000) + handshake["pingTimeout"].toDouble(20'000);
    // The defaults add up to 45,000 ms. The clamp comes before the conversion, because a huge
    // double would not fit into qint64.
    return std::chrono::milliseconds(qint64(std::clamp(announced, 100.0, 3'600'000.0)));
}

}

SocketIOClient::SocketIOClient(Options options) : _options(std::move(options)) {
    _nextAttempt.setSingleShot(true);
    _nextAttempt.callOnTimeout(&_context, [this] { attempt(); });
    _silence.setSingleShot(true);
    _silence.callOnTimeout(&_context, [this] { retry("timeout"); });
}

void SocketIOClient::open(const QString& address) {
    close();
    _url = QUrl(address + "?EIO=4&transport=websocket");
    _url.setScheme(_url.scheme() == u"https" || _url.scheme() == u"wss" ? "wss" : "ws");
    _delay = _options.firstDelay;
    // Waits for the event loop, so a second open() right after this one stops the timer and only
    // one socket is made.
    _nextAttempt.start(0);
}

void SocketIOClient::close() {
    if (_connected) {
        write(SocketIO::Disconnect);
        // The socket is dropped next, which could lose a frame that is still buffered.
        _socket->flush();
    }
    _nextAttempt.stop();
    if (dropSocket()) disconnected();
}

void SocketIOClient::send(const SocketIO::Event& event) {
    if (_connected) write(SocketIO::frameOf(event));
}

void SocketIOClient::attempt() {
    _socket = new QWebSocket(QString(), QWebSocketProtocol::VersionLatest, &_context);
    _socket->setMaxAllowedIncomingMessageSize(largestFrame);
    _socket->setMaxAllowedIncomingFrameSize(largestFrame);
    QObject::connect(_socket, &QWebSocket::textMessageReceived, &_context,
                     [this](const QString& frame) { guarded([&] { read(frame.toUtf8()); }); });
    const auto lost = [this] { retry(_socket->errorString()); };
    QObject::connect(_socket, &QWebSocket::disconnected, &_context, lost);
    QObject::connect(_socket, qOverload<QAbstractSocket::SocketError>(&QWebSocket::error), &_context, lost);

    QNetworkRequest request(_url);
    if (_options.authorization) request.setRawHeader("Authorization", _options.authorization());
    _longestSilence = _options.timeout;
    _silence.start(_options.timeout);
    _socket->open(request);
}

void SocketIOClient::read(const QByteArray& frame) {
    // Until the connection stands the timer is left alone, so that pings cannot stretch an attempt
    // beyond _options.timeout.
    if (_connected) _silence.start(_longestSilence);
    if (frame == SocketIO::Ping) {
        write(SocketIO::Pong);
    } else if (frame.startsWith(SocketIO::ConnectError)) {
        retry(objectAfter(SocketIO::ConnectError, frame)["message"].toString());
    } else if (frame == SocketIO::Disconnect || frame == SocketIO::Close) {
        retry("The server closed the connection.");
    } else if (_connected) {
        if (const auto event = SocketIO::eventIn(frame)) received(*event);
    } else if (frame.startsWith(SocketIO::Open)) {
        _longestSilence = longestSilenceOf(objectAfter(SocketIO::Open, frame));
        write(SocketIO::Connect);
    } else if (frame.startsWith(SocketIO::Connect)) {
        _connected = true;
        _delay = _options.firstDelay;
        _silence.start(_longestSilence);
        connected();
    }
}

void SocketIOClient::write(const QByteArray& frame) { _socket->sendTextMessage(QString::fromUtf8(frame)); }

void SocketIOClient::retry(const QString& reason) {
    const double spread = 1 + _options.randomisation * (QRandomGenerator::global()->bounded(2.0) - 1);
    // With a _delay of 4,000 ms and a randomisation of 0.5 the product lies between 2,000 and
    // 6,000 ms, and the default longestDelay cuts it to 5,000.
    _nextAttempt.start(int(std::min<double>(_delay.count() * spread, _options.longestDelay.count())));
    _delay = std::min(2 * _delay, _options.longestDelay);
    const bool stood = dropSocket();
    // Comes last, so that a listener who calls close() or open() here stops the attempt planned
    // above.
    guarded([&] { stood ? disconnected() : failed(reason); });
}

/// Returns whether there was a connection.
bool SocketIOClient::dropSocket() {
    _silence.stop();
    if (QWebSocket* socket = std::exchange(_socket, nullptr)) {
        // One failure can raise both signals that lead to `lost`. Detaching first keeps the second
        // from reading a null _socket.
        socket->disconnect(&_context);
        // The socket may be emitting a signal right now, so it is deleted later, which also closes it.
        socket->deleteLater();
    }
    return std::exchange(_connected, false);
}

}
