#pragma once

#include "engine/routines/Task.h"

#include <QThread>
#include <chrono>
#include <unordered_map>

namespace Quillmere {

/// Asks web servers, several at once. Each request gets exactly one answer, on the main thread and in a later frame;
/// only those still under way when the client ends get none.
class HttpClient {
public:
    struct Request {
        /// Nothing but http and https is served.
        QString url;
        QByteArray method = "GET";
        QByteArray body = {};
        std::vector<std::pair<QByteArray, QByteArray>> headers = {};
        /// The time limit up to the last byte of the answer.
        std::chrono::milliseconds timeout{20'000};
        qint64 largestAnswer = 64 * 1024 * 1024;
    };
    struct Answer {
        /// The HTTP status, 0 when no complete answer came.
        int status = 0;
        QByteArray body = {};
        /// The error message, also for a status from 400 up; empty on success. It never holds the address.
        QString error = {};

        bool ok() const { return error.isEmpty(); }
    };

    HttpClient();
    ~HttpClient();

    Task<Answer> ask(const Request& request);
    /// Blocks the main thread until the answer is there or the request has timed out. The request is sent after earlier
    /// ones to the same address, so that its effect lasts.
    Answer askAndWait(const Request& request);

private:
    class Courier;

    void deliver(quint64 number, const Answer& answer);

    QThread _thread;
    Courier* _courier;
    QObject _mainThread;
    std::unordered_map<quint64, Task<Answer>> _underWay;
    quint64 _count = 0;
};

}
