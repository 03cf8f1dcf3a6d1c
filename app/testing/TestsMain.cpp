#include "app/Launch.h"
#include "engine/device/DevDebug.h"
#include "engine/device/WebEngine.h"
#include "server/ServerCommand.h"

#include <QDir>
#include <QGuiApplication>
#include <QtQml/qqmlextensionplugin.h>
#include <gtest/gtest.h>
#include <string_view>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)
Q_IMPORT_QML_PLUGIN(Fernhallow_DevtoolsPlugin)

int main(int argc, char** argv) {
    // Runs a server or the game in this process, for tests that start it in order to kill it or to test its options.
    const std::string_view program = argc > 1 ? argv[1] : "";
    if (program == "--server") return Quillmere::runGameServer(argc, argv);
    if (program == "--game")
        return Quillmere::launch(argc - 1, argv + 1, "fernhallow", Quillmere::Edition::forPlayers());

    testing::InitGoogleTest(&argc, argv);
    Quillmere::DevDebug::Enabled = true;
    // Tests open only the game's own pages, and often run as root in a container, where the sandbox cannot start.
    qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1");
    Quillmere::prepareWebEngine();
    QGuiApplication application(argc, argv);
    // Pictures are left beside the program, from wherever it is started.
    QDir::setCurrent(QCoreApplication::applicationDirPath());
    QCoreApplication::setApplicationVersion(GAME_VERSION);
    return RUN_ALL_TESTS();
}
