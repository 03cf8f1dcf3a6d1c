#pragma once

#include "engine/network/SocketIOFrames.h"
#include "server/ChatMessageRecord.h"
#include "server/Endpoint.h"
#include "server/GameServer.h"

#include <QJsonDocument>
#include <QTcpSocket>
#include <QtEndian>

namespace Quillmere {

/// A client of the chat that writes its WebSocket frames by hand, and so can also write wrong ones. It waits for the
/// server, and needs no event loop.
class ChatWire {
public:
    /// A token for this account, which is created if necessary.
    static QByteArray tokenOf(const GameServer& server, const QString& account) {
        QByteArray token;
        server.inside([&](const ServerState& state) {
            state.database.run("INSERT OR IGNORE INTO accounts (id) VALUES (?)", {account});
            token = state.tokens.issue({{"userId", account}}).toLatin1();
        });
        return token;
    }

    /// Connects to the server and requests the upgrade to a WebSocket.
    ChatWire(quint16 port, const QByteArray& token, const QByteArray& query = "?EIO=4&transport=websocket") {
        _socket.connectToHost("127.0.0.1", port);
        _socket.waitForConnected();
        sendBytes("GET /socket.io/" + query +
                  " HTTP/1.1\r\nHost: localhost\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n"
                  "Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==\r\nAuthorization: Bearer " +
                  token + "\r\n\r\n");
        while (!_received.contains("\r\n\r\n") && waitFor(_received.size() + 1)) {
        }
        status = _received.mid(9, 3).toInt();
        _received.remove(0, _received.indexOf("\r\n\r\n") + 4);
    }

    /// A player who has joined a room and has read the server's answers.
    ChatWire(const GameServer& server, const QString& account, const QString& room = "fhb")
        : ChatWire(server.port(), tokenOf(server, account)) {
        send("40");
        emitEvent("join", {{"name", room}});
        skipTo("42[\"info\"");
    }

    /// `head` is the frame's first byte; by default that of a whole text.
    void send(const QByteArray& payload, quint8 head = 0x81) {
        QByteArray frame(1, char(head));
        const quint64 size = payload.size(), longSize = qToBigEndian(size);
        const QByteArray sizeBytes(reinterpret_cast<const char*>(&longSize), 8);
        if (size < 126)
            frame += char(0x80 | size);
        else
            frame += size < 65536 ? '\xfe' + sizeBytes.last(2) : '\xff' + sizeBytes;
        const QByteArray maskThatChangesNothing(4, 0);
        sendBytes(frame + maskThatChangesNothing + payload);
    }
    void sendBytes(const QByteArray& bytes) {
        if (_socket.state() != QAbstractSocket::ConnectedState) return;
        _socket.write(bytes);
        while (_socket.bytesToWrite() && _socket.waitForBytesWritten()) {
        }
    }
    void emitEvent(const QString& name, const QJsonObject& record) {
        send(SocketIO::frameOf({name, {QString::fromUtf8(QJsonDocument(record).toJson())}}));
    }
    void say(const ChatMessageRecord& message) { emitEvent("message", message.toJson()); }

    /// The next text, "closed" when the server has closed the connection, or "silence" when nothing arrives for ten
    /// seconds.
    QByteArray next() {
        if (!waitFor(2)) return _socket.state() == QAbstractSocket::ConnectedState ? "silence" : "closed";
        if (_received[0] == '\x88') return "closed";
        const qsizetype head = _received[1] == 126 ? 4 : 2;
        waitFor(head);
        const qsizetype size = head == 4 ? qFromBigEndian<quint16>(_received.constData() + 2) : _received.at(1);
        waitFor(head + size);
        const QByteArray text = _received.mid(head, size);
        _received.remove(0, head + size);
        return text;
    }
    /// Skips to the next text with this beginning. Returns "closed" or "silence" when there is none.
    QByteArray skipTo(const QByteArray& beginning) {
        for (;;)
            if (const QByteArray text = next(); text.startsWith(beginning) || text == "closed" || text == "silence")
                return text;
    }
    QByteArray nextMessage() { return skipTo("42[\"message\""); }

    void stopReading() { _socket.setReadBufferSize(1); }

    int status = 0;

private:
    bool waitFor(qsizetype bytes) {
        _received += _socket.readAll();
        while (_received.size() < bytes && _socket.waitForReadyRead(10'000))
            _received += _socket.readAll();
        return _received.size() >= bytes;
    }

    QTcpSocket _socket;
    QByteArray _received;
};

}
