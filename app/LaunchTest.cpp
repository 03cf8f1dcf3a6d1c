#include "engine/testing/TemporaryFolder.h"
#include "server/GameServer.h"

#include <QCoreApplication>
#include <QProcess>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::HasSubstr;
using testing::MatchesRegex;

/// The exit code and the output of the program for these options.
std::string answerTo(const QStringList& options, const char* display) {
    const TemporaryFolder folder;
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY", "QT_QPA_PLATFORM"})
        environment.remove(name);
    if (display) environment.insert("DISPLAY", display);
    environment.insert("XDG_DATA_HOME", folder.path(""));
    environment.insert("LANG", "en_GB.UTF-8");
    QProcess program;
    program.setProcessEnvironment(environment);
    program.setProcessChannelMode(QProcess::MergedChannels);
    program.start(QCoreApplication::applicationFilePath(), QStringList("--game") + options);
    program.waitForFinished(60'000);
    if (program.exitStatus() != QProcess::NormalExit) return "crashed: " + program.readAll().toStdString();
    return std::to_string(program.exitCode()) + ' ' + program.readAll().toStdString();
}

TEST(LaunchTest, answersWhatItCanWithoutAScreen) {
    EXPECT_THAT(answerTo({"--nonsense"}, nullptr), MatchesRegex("1 .*Unknown option 'nonsense'\\.\n"));
    for (const char* display : {static_cast<const char*>(nullptr), ":987"}) {
        EXPECT_EQ(answerTo({"--version"}, display), "0 fernhallow " GAME_VERSION "\n");
        EXPECT_THAT(answerTo({"--help"}, display), HasSubstr("--picture"));
        EXPECT_EQ(answerTo({}, display), "1 Fernhallow needs a screen, and found none.\n");
    }
}

TEST(LaunchTest, saysWhichPortIsTaken) {
    const TemporaryFolder folder;
    const GameServer other({.folder = folder.path("server")});
    const QString port = QString::number(other.port());
    EXPECT_EQ(answerTo({"--server", "--port", port}, nullptr),
              "1 The server can't do that: port " + port.toStdString() + " cannot be used: Address already in use.\n");
}

}
}
