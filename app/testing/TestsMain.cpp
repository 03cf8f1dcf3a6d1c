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
    // A server in a process of its own, for the tests that kill it.
    if (argc > 1 && std::string_view(argv[1]) == "--server") return Quillmere::runGameServer(argc, argv);

    testing::InitGoogleTest(&argc, argv);
    // Tests open only the game's own pages, and often run as root in a container, where the sandbox cannot start.
    qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1");
    Quillmere::prepareWebEngine();
    QGuiApplication application(argc, argv);
    // Pictures are left beside the program, from wherever it is started.
    QDir::setCurrent(QCoreApplication::applicationDirPath());
    QCoreApplication::setApplicationVersion(GAME_VERSION);
    return RUN_ALL_TESTS();
}
