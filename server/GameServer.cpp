#include "server/GameServer.h"

#include "server/ChatRooms.h"
#include "server/Endpoint.h"
#include "server/ServerSecrets.h"

#include <QRandomGenerator>
#include <algorithm>
#include <optional>

namespace Quillmere {

namespace {

/// The secret that signs tokens. It is made at the first start.
QByteArray secretOf(ServerDatabase& database) {
    QByteArray secret = database.setting("secret").toByteArray();
    if (secret.isEmpty()) {
        secret.resize(32);
        QRandomGenerator::system()->generate(secret.begin(), secret.end());
        database.setSetting("secret", secret);
    }
    return secret;
}

/// Listens on the port of the last run if possible, for games keep the address that they were given.
HttpServer listen(const ServerSettings& settings, quint16 lastPort, HttpService& service) {
    if (settings.port) return HttpServer(settings.port, settings.limits, service);
    try {
        return HttpServer(lastPort, settings.limits, service);
    } catch (const std::exception&) {
        return HttpServer(0, settings.limits, service);
    }
}

QUrl localAddress(const char* host, quint16 port) { return QStringLiteral("http://%1:%2").arg(host).arg(port); }

HttpAnswer answerOf(HttpAnswer answer) { return answer; }
HttpAnswer answerOf(QByteArray json) { return {200, std::move(json)}; }

}

/// Finds the endpoint that a request names, and lets it answer.
class GameServer::Backend final : public HttpService {
public:
    explicit Backend(const ServerSettings& settings)
        : _settings(settings),
          _database(settings.folder),
          _tokens(repairing([this] { return secretOf(_database); }), settings.tokenLife),
          _aliases(_database, _settings.isForDevelopers),
          _newAccounts(_settings.newAccounts),
          _chat(_database, _settings, _aliases),
          _http(listen(settings, _database.setting("port").toUInt(), *this)),
          _addresses{settings.address.isEmpty() ? localAddress("127.0.0.1", _http.port()) : settings.address,
                     localAddress("127.0.0.1", _http.port()), localAddress("localhost", _http.port())},
          _content(_addresses.front()) {
        if (_database.setting("port") != _http.port())
            repairing([this] { _database.setSetting("port", _http.port()); });
        add(statusEndpoints());
        add(accountEndpoints());
        add(chatEndpoints());
        add(socialEndpoints());
        add(adminEndpoints());
        add(configPushEndpoints());
        add(matchEndpoints());
        add(saveGameEndpoints());
        add(couponEndpoints());
        add(newsEndpoints());
        add(pageEndpoints());
        add(seasonEndpoints());
        add(contentEndpoints());
    }

    HttpServer& http() { return _http; }

    Admission admit(const HttpRequest& head) override {
        checkAddresses(head);
        const Route route = find(head);
        QByteArray caller;
        serve([&] { caller = callOf(head, route).account.toUtf8(); });
        return {route.endpoint.largestBody, caller.isEmpty() ? head.sender() : caller};
    }

    HttpAnswer answer(const HttpRequest& request) override {
        const Route route = find(request);
        HttpAnswer answer;
        serve([&] {
            Transaction transaction(_database, request.method == "GET" ? Transaction::Reading : Transaction::Writing);
            const Call call = callOf(request, route);
            answer = std::visit([&](auto endpoint) { return answerOf(endpoint(call)); }, route.endpoint.answer);
            transaction.commit();
        });
        return answer;
    }

    void serve(const std::function<void()>& work) try {
        repairing([&] {
            // After a repair the database may hold another secret.
            if (std::exchange(_timesOpened, _database.timesOpened()) != _database.timesOpened())
                _tokens = AccountTokens(secretOf(_database), _settings.tokenLife);
            work();
        });
    } catch (const FullDisk& disk) {
        throw Refusal(507, disk.what());
    }

    ServerState state() { return {_database, _tokens, _content, _settings, _aliases, _logins, _newAccounts, _chat}; }

private:
    struct Row {
        Endpoint endpoint;
        QStringList path;
    };
    struct Route {
        const Endpoint& endpoint;
        QStringList stars;
        QUrlQuery query;
    };

    void add(std::span<const Endpoint> table) {
        for (const Endpoint& endpoint : table)
            if (endpoint.served == Served::Always || _settings.isForDevelopers)
                _rows.push_back({endpoint, QString(endpoint.path).split('/')});
    }

    /// Does the work, and when the database turns out to be damaged, repeats it on the restored copy.
    template<class Work>
    std::invoke_result_t<Work> repairing(const Work& work) {
        try {
            return work();
        } catch (const DamagedDatabase& damage) {
            qWarning("%s", damage.what());
        }
        if (!_database.returnToCopy()) _database.beginAnew();
        return work();
    }

    /// Refuses requests that other websites make through the player's browser. A browser can send them to the loopback
    /// address, but the headers Host, Origin, Referer and Sec-Fetch-Site show where they come from; for pictures and
    /// links there is no Origin.
    void checkAddresses(const HttpRequest& head) const {
        const QString host = QUrl("//" + QString::fromLatin1(head.header("Host"))).host();
        const auto isHost = [&](const QUrl& own) { return own.host() == host; };
        const QByteArray site = head.header("Sec-Fetch-Site");
        const bool isFromElsewhere = !isOwnPage(head.header("Origin")) || !isOwnPage(head.header("Referer")) ||
                                     site == "cross-site" || site == "same-site";
        if (std::ranges::none_of(_addresses, isHost) || isFromElsewhere)
            throw Refusal(403, "This is not the server's address.");
    }

    /// Whether the address belongs to this server. True also for an empty one, when the header is missing.
    bool isOwnPage(const QByteArray& address) const {
        const QUrl page(QString::fromLatin1(address));
        const auto portOf = [](const QUrl& url) { return url.port(url.scheme() == u"https" ? 443 : 80); };
        return address.isEmpty() || std::ranges::any_of(_addresses, [&](const QUrl& own) {
                   return own.scheme() == page.scheme() && own.host() == page.host() && portOf(own) == portOf(page);
               });
    }

    Route find(const HttpRequest& request) const {
        const QUrl target = QUrl::fromEncoded(request.target);
        // The part after a dollar sign only prevents caching, and is ignored.
        const QStringList path = target.path(QUrl::FullyDecoded).section('$', 0, 0).split('/');
        const auto row = std::ranges::find_if(_rows, [&](const Row& row) {
            return request.method == row.endpoint.method &&
                   std::ranges::equal(row.path, path, [](const QString& expected, const QString& given) {
                       return expected == u"*" || expected == given;
                   });
        });
        if (row == _rows.end()) throw Refusal(404, "There is nothing here.");
        Route route{row->endpoint, {}, QUrlQuery(target)};
        for (qsizetype i = 0; i < path.size(); ++i)
            if (row->path[i] == u"*") route.stars.append(path[i]);
        return route;
    }

    /// Refuses a caller for whom the endpoint is not meant.
    Call callOf(const HttpRequest& request, const Route& route) {
        Call call{state(), request, route.stars, route.query, request.body, {}, {}};
        const Caller expected = route.endpoint.caller;
        if (expected == Caller::Player || expected == Caller::Operator) recognise(call);
        if (expected == Caller::Operator &&
            _database.run("SELECT 1 FROM operators WHERE account = ?", {call.account}).isEmpty())
            throw Refusal(403, "Only operators may do this.");
        if (expected == Caller::Designer) requireWriteKey(call);
        return call;
    }

    /// Checks the write key in the header "apikey". The key in the addresses of the configuration is no secret, for
    /// every game has it.
    void requireWriteKey(const Call& call) const {
        const QByteArray key = writeKeyOf(DataFolder(_settings.folder));
        if (key.isEmpty() || !isSameSecret(call.header("apikey"), key)) throw Refusal(403, "The write key is wrong.");
    }

    void recognise(Call& call) {
        const QByteArray header = call.header("Authorization");
        if (header.startsWith("Bearer ")) call.token = _tokens.read(header.sliced(7)).value_or(QJsonObject());
        call.account = call.token["userId"].toString();
        if (_database.run("SELECT 1 FROM accounts WHERE id = ?", {call.account}).isEmpty())
            throw Refusal(401, "The token is not valid.");
    }

    const ServerSettings _settings;
    ServerDatabase _database;
    AccountTokens _tokens;
    int _timesOpened = _database.timesOpened();
    PublicAliases _aliases;
    LoginBrake _logins;
    Allowances _newAccounts;
    ChatRooms _chat;
    HttpServer _http;
    /// The addresses of this server. Games are given the first one.
    const std::vector<QUrl> _addresses;
    ShippedContent _content;
    std::vector<Row> _rows;
};

GameServer::GameServer(const Settings& settings) {
    std::promise<Backend*> started;
    _backend = started.get_future();
    _thread = std::jthread([settings, started = std::move(started)]() mutable {
        std::optional<Backend> backend;
        try {
            backend.emplace(settings);
        } catch (...) {
            return started.set_exception(std::current_exception());
        }
        started.set_value(&*backend);
        backend->http().run();
    });
}

GameServer::~GameServer() {
    try {
        _backend.get()->http().stop();
    } catch (const std::exception&) {
        // The server never started, so there is nothing to stop.
    }
}

quint16 GameServer::port() const { return _backend.get()->http().port(); }

void GameServer::inside(const std::function<void(const ServerState&)>& work) const {
    Backend& backend = *_backend.get();
    const auto task =
        std::make_shared<std::packaged_task<void()>>([&] { backend.serve([&] { work(backend.state()); }); });
    std::future<void> done = task->get_future();
    backend.http().post([task] { (*task)(); });
    done.get();
}

void GameServer::nameOperator(const QString& account) const {
    inside([&](const ServerState& server) { setOperator(server.database, account, true); });
}

void setOperator(ServerDatabase& database, const QString& account, bool isOperator) {
    if (database.run("SELECT 1 FROM accounts WHERE id = ?", {account}).isEmpty())
        throw std::runtime_error("there is no account " + account.toStdString());
    database.run(isOperator ? "INSERT OR IGNORE INTO operators (account) VALUES (?)"
                            : "DELETE FROM operators WHERE account = ?",
                 {account});
}

}
