/*
 * Serves scripted HTTP answers on a local port from the event loop of the thread that owns it.
 * Each connection collects bytes until a request is whole, then records it and writes the answer
 * whose turn it is. The list of answers must not be empty.
 */
#pragma once

#include <QRegularExpression>
#include <QTcpServer>
#include <QTcpSocket>
#include <string>
#include <vector>

namespace Quillmere {

/// A server whose answers the test sets, and which records its requests: "PUT /user/create?locale=de [PUT]".
class ScriptedServer : public QTcpServer {
public:
    /// The answers in their order, each a status and a body. The last one is repeated for ever.
    explicit ScriptedServer(std::vector<std::pair<int, QByteArray>> answers) : _answers(std::move(answers)) {
        // No port is named, so the system picks a free one; serverPort() tells which.
        listen(QHostAddress::LocalHost);
        connect(this, &QTcpServer::newConnection, [this] {
            QTcpSocket* socket = nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, socket, [this, socket] { read(*socket); });
        });
    }

    std::vector<std::string> requests;

private:
    void read(QTcpSocket& socket) {
        // Peeking leaves the bytes in the socket, so a request that comes in pieces is seen from
        // its start at the next readyRead.
        const QByteArray all = socket.peek(socket.bytesAvailable());
        const qsizetype end = all.indexOf("\r\n\r\n");
        const qsizetype length = header(all, "Content-Length").toInt();
        // With the blank line found at 40 and a Content-Length of 5, the request is whole at 49
        // bytes: 40, the 4 bytes of the separator and the body. Without that header the length is
        // 0.
        if (end < 0 || all.size() < end + 4 + length) return;
        socket.readAll();

        QByteArray request = all.first(all.indexOf(" HTTP/"));
        if (const QByteArray token = header(all, "Authorization"); !token.isEmpty()) request += " " + token;
        if (length) request += " [" + all.sliced(end + 4) + "]";
        requests.push_back(request.toStdString());

        // The request has just been recorded, so the count is at least 1. With two answers the
        // requests 1, 2 and 3 take the indexes 0, 1 and 1.
        const auto& [status, body] = _answers[std::min(requests.size(), _answers.size()) - 1];
        // The connection stays open, so the client needs Content-Length to know where the body
        // ends.
        socket.write("HTTP/1.1 " + QByteArray::number(status) +
                     " Status\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body);
    }

    static QByteArray header(const QByteArray& request, const char* name) {
        // The names of HTTP headers ignore case. The carriage return is matched outside the group,
        // so it does not end up in the value.
        const QRegularExpression line(QString("^%1: (.*)\r$").arg(name),
                                      QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
        return line.match(QString::fromUtf8(request)).captured(1).toUtf8();
    }

    std::vector<std::pair<int, QByteArray>> _answers;
};

}
