#include "server/testing/ChatWire.h"

#include <QTemporaryDir>
#include <benchmark/benchmark.h>
#include <deque>
#include <sys/resource.h>

namespace Quillmere {
namespace {

/// Measures the time from sending a message until the last player of the room has read it.
void chatMessageReachesAllPlayers(benchmark::State& state) {
    // This process holds both ends of every socket, so it needs more open files than usual.
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);

    const QTemporaryDir folder;
    GameServer::Settings settings{.folder = folder.path()};
    settings.chat.frames.burst = settings.chat.messages.burst = 1'000'000;
    const GameServer server(settings);
    std::deque<ChatWire> players;
    for (int i = 0; i < state.range(0); ++i)
        players.emplace_back(server, QString::number(i));

    const auto talk = [&] {
        players.front().say({"0", "", "", "fhb", "chat.message.1", 1});
        for (ChatWire& player : players)
            if (!player.nextMessage().startsWith("42")) return state.SkipWithError("A player got no message.");
    };
    // The first round is not measured, for the players then also read who has joined.
    talk();
    for (auto _ : state)
        talk();
}
BENCHMARK(chatMessageReachesAllPlayers)->Arg(500)->Iterations(30)->Unit(benchmark::kMillisecond)->UseRealTime();

}
}
