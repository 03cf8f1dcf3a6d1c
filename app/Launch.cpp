#include "app/Launch.h"

#include "app/Game.h"
#include "engine/device/LostScreen.h"
#include "engine/device/Memory.h"
#include "engine/device/OldGraphics.h"
#include "engine/device/QuitSignals.h"
#include "engine/device/WebEngine.h"
#include "engine/scene/Looks.h"
#include "engine/storage/Folder.h"
#include "server/ServerCommand.h"
#include "ui/texts/Localizer.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QLocale>
#include <QLockFile>
#include <QQmlEngine>
#include <QQuickView>
#include <QScopedValueRollback>
#include <QTimer>
#include <algorithm>
#include <array>
#include <cstdio>
#include <cstdlib>

namespace Quillmere {

namespace {

/// Waits until a town is open and has settled, saves a picture of the window and ends the game. If no town opens, it
/// gives up after a while.
void takePicture(Game& game, const QString& file) {
    auto* watch = new QTimer(&game.window());
    QObject::connect(watch, &QTimer::timeout, watch, [&game, file, watch, settled = 0, waited = 0]() mutable {
        settled = game.isPlaying() ? settled + 1 : 0;
        if (settled < 20 && ++waited < 200) return;
        watch->stop();
        if (!game.window().grabWindow().save(file)) qCritical("The picture cannot be written to %s.", qPrintable(file));
        QCoreApplication::quit();
    });
    watch->start(100);
}

/// Qt calls exit() when the screen is lost, which skips the destructors of local objects. Those of the thread's own
/// objects still run, before anything static is gone.
thread_local struct SaveAtExit {
    Game* game = nullptr;
    ~SaveAtExit() {
        if (!game) return;
        game->pause();
        // Other threads are still drawing, and would use objects that exit() is about to destroy.
        std::_Exit(EXIT_FAILURE);
    }
} saveAtExit;

/// Prints a text of the game on the terminal, and returns it.
QString say(const char* key) {
    const QString text = Localizer(QLocale::system()).Localize(key);
    std::fprintf(stderr, "%s\n", qUtf8Printable(text));
    return text;
}

/// Prints the message on the terminal, and also shows it in a small window, for most players see no terminal. The
/// window closes by itself after a while.
void sayInWindow(const char* key, const char* keyOfReason = nullptr) {
    const QString title = say(key), reason = keyOfReason ? say(keyOfReason) : QString();

    QQuickView window;
    window.engine()->addImportPath("qrc:/");
    window.setTitle("Fernhallow");
    window.setResizeMode(QQuickView::SizeRootObjectToView);
    window.setInitialProperties({{"title", title}, {"text", reason}, {"picture", "waiting-gate"}});
    window.setSource(Looks::urlOf("StatusView.qml"));
    window.resize(480, 360);
    window.show();
    QTimer::singleShot(std::chrono::seconds(8), &window, &QWindow::close);
    QCoreApplication::exec();
}

/// On Linux the environment names the screen. Other systems always have one.
bool lacksScreen() {
#ifdef Q_OS_LINUX
    constexpr std::array names{"DISPLAY", "WAYLAND_DISPLAY", "QT_QPA_PLATFORM"};
    return std::ranges::none_of(names, [](const char* name) { return !qEnvironmentVariableIsEmpty(name); });
#else
    return false;
#endif
}

/// Whether the program only prints something and ends. It then must not look for a screen, for Qt ends a program whose
/// screen does not answer.
bool onlyPrints(int argc, char** argv) {
    constexpr std::array<std::string_view, 5> options{"--version", "-v", "--help", "-h", "--help-all"};
    return std::any_of(argv + 1, argv + argc, [&](const char* word) { return std::ranges::count(options, word) > 0; });
}

/// Ends the program with an understandable message when the screen does not answer. Qt would end it with a core dump
/// and the advice to reinstall.
void endWithoutScreen(QtMsgType type, const QMessageLogContext&, const QString&) {
    if (type != QtFatalMsg) return;
    say("status.noScreen");
    std::_Exit(EXIT_FAILURE);
}

}

int launch(int argc, char** argv, const QString& name, Edition& edition) {
    QCoreApplication::setApplicationName(name);
    QCoreApplication::setApplicationVersion(GAME_VERSION);
    if (argc > 1 && std::string_view(argv[1]) == "--server")
        return runGameServer(argc, argv, edition.hasDevelopersServer());
    returnFreeMemory();
    prepareWebEngine();
    // The options are also answered without a screen.
    const bool isBlind = lacksScreen() || onlyPrints(argc, argv);
    if (isBlind) qputenv("QT_QPA_PLATFORM", "offscreen");
    // Qt removes its own options from `argv`.
    std::vector<char*> arguments(argv, argv + argc + 1);
    const QtMessageHandler usual = qInstallMessageHandler(endWithoutScreen);
    QGuiApplication application(argc, argv);
    qInstallMessageHandler(usual);
    QGuiApplication::setDesktopFileName("fernhallow");

    QCommandLineParser options;
    options.setApplicationDescription("A town-building game.");
    options.addHelpOption();
    options.addVersionOption();
    const QCommandLineOption picture("picture", "Keep a picture of the window once the game is shown, then end.",
                                     "file");
    options.addOption(picture);
    options.addOption({"server", "Run only the game server, for several games. --server --help tells more."});
    options.process(application);
    if (isBlind) {
        say("status.noScreen");
        return EXIT_FAILURE;
    }
    if (isGraphicsDriverTooOld()) {
        startAnewWithSoftwareRenderer(arguments.data());
        sayInWindow("status.oldGraphics", "status.oldGraphics.text");
        return EXIT_FAILURE;
    }

    const DataFolder folder;
    QDir().mkpath(folder.path(""));
    QLockFile lock(folder.path("game.lock"));
    // If the folder cannot be written, the game starts anyway, for its own screen explains the problem.
    if (!lock.tryLock() && lock.error() == QLockFile::LockFailedError) {
        sayInWindow("status.alreadyRunning");
        return EXIT_FAILURE;
    }

    const QuitSignals quitSignals;
    leaveLostScreenToMainThread();
    Game game(edition);
    if (options.isSet(picture)) takePicture(game, options.value(picture));
    const QScopedValueRollback<Game*> running(saveAtExit.game, &game);
    return application.exec();
}

}
