#include "server/GameServer.h"

#include "server/Endpoint.h"

#include <QTcpSocket>
#include <QTemporaryDir>
#include <benchmark/benchmark.h>
#include <memory>

namespace Quillmere {
namespace {

void firstStart(benchmark::State& state) {
    for (auto _ : state) {
        const QTemporaryDir folder;
        auto server = std::make_unique<GameServer>(GameServer::Settings{.folder = folder.path()});
        server->port();
        state.PauseTiming();
        server.reset();
        state.ResumeTiming();
    }
}
BENCHMARK(firstStart)->Unit(benchmark::kMillisecond)->UseRealTime();

void laterStart(benchmark::State& state) {
    const QTemporaryDir folder;
    for (auto _ : state) {
        auto server = std::make_unique<GameServer>(GameServer::Settings{.folder = folder.path()});
        server->port();
        state.PauseTiming();
        server.reset();
        state.ResumeTiming();
    }
}
BENCHMARK(laterStart)->Unit(benchmark::kMillisecond)->UseRealTime();

struct Connection {
    explicit Connection(quint16 port) { socket.connectToHost("127.0.0.1", port), socket.waitForConnected(); }

    QByteArray ask(const QByteArray& request) {
        socket.write(request);
        QByteArray answer;
        do {
            socket.waitForReadyRead();
            answer += socket.readAll();
        } while (!answer.endsWith('}'));
        return answer;
    }

    QByteArray newToken() {
        const QByteArray account = ask("PUT /user/create?locale=de HTTP/1.1\r\nHost: localhost\r\n\r\n");
        const qsizetype token = account.indexOf("\"token\":\"") + 9;
        return account.sliced(token, account.indexOf('"', token) - token);
    }

    QTcpSocket socket;
};

void requestTime(benchmark::State& state) {
    const QTemporaryDir folder;
    const GameServer server({.folder = folder.path()});
    Connection connection(server.port());
    for (auto _ : state)
        connection.ask("GET /time HTTP/1.1\r\nHost: localhost\r\n\r\n");
}
BENCHMARK(requestTime)->Unit(benchmark::kMillisecond)->UseRealTime();

void save(benchmark::State& state) {
    const QTemporaryDir folder;
    const GameServer server({.folder = folder.path()});
    Connection connection(server.port());
    const QByteArray item = R"({"name":"farm","level":12,"stock":5.0},)";
    const QByteArray body = R"({"key":"LocalData","saveGame":[)" + item.repeated(state.range(0) / item.size()) + "0]}";
    const QByteArray request = "POST /savegame HTTP/1.1\r\nHost: localhost\r\nAuthorization: Bearer " +
                               connection.newToken() + "\r\nContent-Length: " + QByteArray::number(body.size()) +
                               "\r\n\r\n" + body;
    for (auto _ : state)
        connection.ask(request);
}
BENCHMARK(save)->Arg(1'000)->Arg(200'000)->Unit(benchmark::kMillisecond)->UseRealTime();

/// Measures a request for ranks in the worst case: with 100,000 players ahead.
void ranking(benchmark::State& state, const char* target) {
    const QTemporaryDir folder;
    const GameServer server({.folder = folder.path()});
    server.inside([](const ServerState& inside) {
        inside.database.run(
            "WITH RECURSIVE players(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM players WHERE n < 100000) "
            "INSERT INTO accounts (id, userName) SELECT n, 'Player ' || n FROM players");
        inside.database.run(
            "INSERT INTO scores (account, season, score) SELECT id, 1, 1 + id * 7919 % 560 FROM accounts");
    });
    Connection connection(server.port());
    const QByteArray request = "GET " + QByteArray(target) + " HTTP/1.1\r\nHost: localhost\r\nAuthorization: Bearer " +
                               connection.newToken() + "\r\n\r\n";
    if (!connection.ask(request).contains(R"("rank":100000)") && !connection.ask(request).contains(R"("rank":99999)"))
        state.SkipWithError("The answer does not reach the end of the ranking.");
    for (auto _ : state)
        connection.ask(request);
}
BENCHMARK_CAPTURE(ranking, lastPage, "/ranking/getSeasonRanks?seasonID=1&from=99900&count=100")
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();
BENCHMARK_CAPTURE(ranking, ownRank, "/user/getSeasonRank?seasonID=1")->Unit(benchmark::kMillisecond)->UseRealTime();

}
}
