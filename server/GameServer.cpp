#include "server/GameServer.h"

#include "server/Endpoint.h"

#include <QCoreApplication>
#include <QJsonDocument>
#include <QRandomGenerator>
#include <QStandardPaths>
#include <algorithm>
#include <cstdio>
#include <optional>

namespace Quillmere {

namespace {

QVariant setting(ServerDatabase& database, const QString& name) {
    const auto rows = database.run("SELECT value FROM settings WHERE name = ?", {name});
    return rows.isEmpty() ? QVariant() : rows.first().value(0);
}

void keep(ServerDatabase& database, const QString& name, const QVariant& value) {
    database.run("INSERT OR REPLACE INTO settings (name, value) VALUES (?, ?)", {name, value});
}

/// Signs tokens; made at the first start.
QByteArray secretOf(ServerDatabase& database) {
    QByteArray secret = setting(database, "secret").toByteArray();
    if (secret.isEmpty()) {
        secret.resize(32);
        QRandomGenerator::system()->generate(secret.begin(), secret.end());
        keep(database, "secret", secret);
    }
    return secret;
}

/// Games keep the address that they were told: the port of the last time serves them best.
HttpServer listen(const GameServer::Settings& settings, ServerDatabase& database, const HttpServer::Handler& handler) {
    if (settings.port) return HttpServer(settings.port, settings.limits, handler);
    try {
        return HttpServer(setting(database, "port").toUInt(), settings.limits, handler);
    } catch (const std::exception&) {
        return HttpServer(0, settings.limits, handler);
    }
}

/// Finds the endpoint that a request names, and lets it answer.
class Backend {
public:
    explicit Backend(const GameServer::Settings& settings)
        : _database(settings.folder),
          _tokens(secretOf(_database), settings.tokenLife),
          _http(listen(settings, _database, [this](const HttpRequest& request) { return answer(request); })),
          _content(_http.port()) {
        keep(_database, "port", _http.port());
        // From here on, what was answered outlasts a power cut. Before, it would only delay the start.
        _database.run("PRAGMA synchronous = FULL");
        for (const auto table : {statusEndpoints(), accountEndpoints(), saveGameEndpoints(), contentEndpoints()})
            for (const Endpoint& endpoint : table)
                _rows.push_back({endpoint, QString(endpoint.path).split('/')});
    }

    HttpServer& http() { return _http; }

private:
    struct Row {
        Endpoint endpoint;
        QStringList path;
    };

    HttpAnswer answer(const HttpRequest& request) {
        try {
            return {200, handle(request).toStdString()};
        } catch (const Refusal& refusal) {
            return failure(refusal.status, refusal.what());
        } catch (const std::exception& error) {
            qWarning("The server failed: %s", error.what());
            return failure(500, "The server failed.");
        }
    }

    static HttpAnswer failure(unsigned status, const char* text) {
        const QJsonObject answer{{"success", false}, {"error", text}};
        return {status, QJsonDocument(answer).toJson(QJsonDocument::Compact).toStdString()};
    }

    QByteArray handle(const HttpRequest& request) {
        const QUrl target = QUrl::fromEncoded(QByteArray::fromStdString(request.target));
        // What follows a dollar sign only keeps caches from answering.
        const QStringList path = target.path(QUrl::FullyDecoded).section('$', 0, 0).split('/');
        const Row& row = find(request.method, path);

        Transaction transaction(_database, request.method == "GET" ? Transaction::Reading : Transaction::Writing);
        Call call{{_database, _tokens, _content},          {}, QUrlQuery(target),
                  QByteArray::fromStdString(request.body), {}, {}};
        for (qsizetype i = 0; i < path.size(); ++i)
            if (row.path[i] == u"*") call.path.append(path[i]);
        if (row.endpoint.caller == Caller::Player) recognise(call, request.authorization);
        QByteArray answer = row.endpoint.answer(call);
        transaction.commit();
        return answer;
    }

    const Row& find(const std::string& method, const QStringList& path) const {
        const auto row = std::ranges::find_if(_rows, [&](const Row& row) {
            return method == row.endpoint.method &&
                   std::ranges::equal(row.path, path, [](const QString& expected, const QString& given) {
                       return expected == u"*" || expected == given;
                   });
        });
        if (row == _rows.end()) throw Refusal(404, "There is nothing here.");
        return *row;
    }

    void recognise(Call& call, const std::string& authorization) {
        const QByteArray header = QByteArray::fromStdString(authorization);
        if (header.startsWith("Bearer ")) call.token = _tokens.read(header.sliced(7)).value_or(QJsonObject());
        call.account = call.token["userId"].toString();
        if (_database.run("SELECT 1 FROM accounts WHERE id = ?", {call.account}).isEmpty())
            throw Refusal(401, "The token is not valid.");
    }

    ServerDatabase _database;
    AccountTokens _tokens;
    HttpServer _http;
    ShippedContent _content;
    std::vector<Row> _rows;
};

}

GameServer::GameServer(const Settings& settings) {
    std::promise<HttpServer*> started;
    _http = started.get_future();
    _thread = std::jthread([settings, started = std::move(started)]() mutable {
        std::optional<Backend> backend;
        try {
            backend.emplace(settings);
        } catch (...) {
            return started.set_exception(std::current_exception());
        }
        started.set_value(&backend->http());
        backend->http().run();
    });
}

GameServer::~GameServer() {
    try {
        _http.get()->stop();
    } catch (const std::exception&) {
        // It never started.
    }
}

int runGameServer(int argc, char** argv, GameServer::Settings settings) try {
    QCoreApplication application(argc, argv);
    if (settings.folder.isEmpty())
        settings.folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation) + "/server";
    const GameServer server(settings);
    std::printf("The server listens on http://127.0.0.1:%u and keeps its data in %s.\n", server.port(),
                qUtf8Printable(settings.folder));
    std::fflush(stdout);
    return application.exec();
} catch (const std::exception& error) {
    std::fprintf(stderr, "The server can't start: %s.\n", error.what());
    return 1;
}

}
