#include "engine/network/HttpClient.h"

#include <QDeadlineTimer>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTimer>
#include <future>

namespace Quillmere {

namespace {

/// Whether the server itself reported the error, by a status. Qt counts 400 as a fault of the protocol.
bool isFromServer(QNetworkReply::NetworkError error) {
    return (error > QNetworkReply::UnknownProxyError && error < QNetworkReply::ProtocolUnknownError) ||
           error > QNetworkReply::ProtocolFailure || error == QNetworkReply::ProtocolInvalidOperationError;
}

HttpClient::Answer answerOf(QNetworkReply& reply) {
    const auto error = reply.error();
    if (error != QNetworkReply::NoError && !isFromServer(error)) return {.error = reply.errorString()};
    const int status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const QString reason = reply.attribute(QNetworkRequest::HttpReasonPhraseAttribute).toString();
    return {status, reply.readAll(), status < 400 ? QString() : QStringLiteral("%1 %2").arg(status).arg(reason)};
}

}

/// Sends the requests and reads the answers, on the network thread.
class HttpClient::Courier : public QObject {
public:
    using Delivery = std::function<void(const Answer&)>;

    void carry(const Request& request, const Delivery& deliver) {
        const QUrl url(request.url);
        if (url.scheme() != u"http" && url.scheme() != u"https")
            return deliver({.error = QStringLiteral("Only http and https are served.")});

        QNetworkRequest message(url);
        for (const auto& [name, value] : request.headers)
            message.setRawHeader(name, value);
        // A redirect to another host must not carry the headers, which may hold credentials.
        message.setAttribute(QNetworkRequest::RedirectPolicyAttribute, request.headers.empty()
                                                                           ? QNetworkRequest::NoLessSafeRedirectPolicy
                                                                           : QNetworkRequest::SameOriginRedirectPolicy);
        if (!_network) _network = new QNetworkAccessManager(this);
        QNetworkReply* reply = _network->sendCustomRequest(message, request.method, request.body);

        const auto refusal = std::make_shared<QString>();
        const auto refuse = [reply, refusal](const char* reason) {
            *refusal = QLatin1String(reason);
            reply->abort();
        };
        QTimer::singleShot(request.timeout, reply, [refuse] { refuse("The server did not answer in time."); });
        connect(reply, &QNetworkReply::readyRead, reply, [reply, refuse, largest = request.largestAnswer] {
            if (reply->bytesAvailable() > largest) refuse("The answer is too large.");
        });
        connect(reply, &QNetworkReply::finished, this, [reply, refusal, deliver] {
            deliver(refusal->isEmpty() ? answerOf(*reply) : Answer{.error = *refusal});
            reply->deleteLater();
        });
    }

    /// Carries the request after those that are under way to the same address, so that an older one cannot arrive later
    /// and undo it. One that takes too long is ended.
    void carryLast(const Request& request, const Delivery& deliver) {
        QNetworkReply* former = underWayTo(request.url);
        if (!former) return carry(request, deliver);
        connect(former, &QNetworkReply::finished, this, [=, this, end = QDeadlineTimer(request.timeout)] {
            Request rest = request;
            rest.timeout = std::chrono::milliseconds(end.remainingTime());
            carryLast(rest, deliver);
        });
        QTimer::singleShot(request.timeout / 2, former, &QNetworkReply::abort);
    }

private:
    QNetworkReply* underWayTo(const QUrl& url) const {
        if (!_network) return nullptr;
        const auto replies = _network->findChildren<QNetworkReply*>();
        const auto found = std::ranges::find_if(
            replies, [&](const QNetworkReply* reply) { return reply->isRunning() && reply->request().url() == url; });
        return found == replies.end() ? nullptr : *found;
    }

    QNetworkAccessManager* _network = nullptr;
};

HttpClient::HttpClient() : _courier(new Courier) {
    _courier->moveToThread(&_thread);
    QObject::connect(&_thread, &QThread::finished, _courier, &QObject::deleteLater);
    _thread.setObjectName("network");
    _thread.start();
}

HttpClient::~HttpClient() {
    _thread.quit();
    _thread.wait();
}

Task<HttpClient::Answer> HttpClient::ask(const Request& request) {
    const quint64 number = ++_count;
    QMetaObject::invokeMethod(_courier, [this, request, number] {
        _courier->carry(request, [this, number](const Answer& answer) {
            QMetaObject::invokeMethod(
                &_mainThread, [this, number, answer] { deliver(number, answer); }, Qt::QueuedConnection);
        });
    });
    return _underWay[number];
}

HttpClient::Answer HttpClient::askAndWait(const Request& request) {
    const auto promise = std::make_shared<std::promise<Answer>>();
    auto answer = promise->get_future();
    QMetaObject::invokeMethod(_courier, [this, request, promise] {
        _courier->carryLast(request, [promise](const Answer& answer) { promise->set_value(answer); });
    });
    return answer.get();
}

void HttpClient::deliver(quint64 number, const Answer& answer) {
    const Task<Answer> task = _underWay.extract(number).mapped();
    guarded([&] { task.complete(answer); });
}

}
