/*
 * Runs the game's server as a program of its own, or changes its operators and ends. The command
 * line is read first, then the data folder is prepared, and for the usual folder the accounts of
 * friends are brought over from the game's own folder. After that, either one operator is changed
 * or the server runs in the event loop with an hourly look at its backup copy. Whatever goes wrong
 * on the way is thrown as an exception and becomes one line on stderr and the exit code 1.
 */
#include "server/ServerCommand.h"

#include "engine/device/QuitSignals.h"
#include "engine/events/Guard.h"
#include "server/Endpoint.h"
#include "server/GameServer.h"
#include "server/ServerSecrets.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QDir>
#include <QLockFile>
#include <QTimer>
#include <cstdio>
#include <sys/stat.h>

namespace Quillmere {

namespace {

// Brings the address into one form without a slash at its end: a path /game/ becomes /game, and a
// lone / is removed. The messages thrown here and below have no capital and no full stop, because
// runGameServer() puts them into a sentence.
QUrl publicAddress(const QString& text) {
    const QUrl address = QUrl(text, QUrl::StrictMode).adjusted(QUrl::StripTrailingSlash);
    const bool isWeb = address.scheme() == u"http" || address.scheme() == u"https";
    if (!isWeb || address.host().isEmpty() || address.hasQuery() || address.hasFragment())
        throw std::runtime_error("the address must look like https://example.org");
    return address.path() == u"/" ? address.adjusted(QUrl::RemovePath) : address;
}

quint16 portNumber(const QString& text) {
    bool isNumber = false;
    // The conversion fails for an empty text, a negative number and anything above 65535, such as
    // 70000.
    const quint16 port = text.toUShort(&isNumber);
    if (!isNumber) throw std::runtime_error("the port must be a number up to 65535");
    return port;
}

/// A server that is running on the folder sees the change at its next request.
int changeOperator(const QString& folder, const QString& account, bool isOperator) {
    ServerDatabase database(folder);
    setOperator(database, account, isOperator);
    std::printf("Account %s is %s operator.\n", qUtf8Printable(account), isOperator ? "an" : "no");
    return 0;
}

/// Copies the accounts of friends into the new folder, for earlier versions served them from the folder of the host's
/// own game.
void takeFriendsAlong(const QString& gameFolder, const QString& folder) {
    const DataFolder from(gameFolder), to(folder);
    // This happens once at most, for afterwards the new folder has a database, which must not be
    // overwritten.
    if (!from.has("server.db") || to.has("server.db")) return;
    ServerDatabase games(gameFolder);
    // Only a save of somebody other than the owner shows that friends have played here. IS NOT
    // also works without an owner: every account differs from NULL.
    if (games.run("SELECT 1 FROM saves WHERE account IS NOT ? LIMIT 1", {games.setting("owner")}).isEmpty()) return;
    games.copyToFolder(folder);
    // No game plays on the new folder as its owner. An empty owner also makes keepCopy below renew
    // the copy each hour.
    ServerDatabase(folder).setSetting("owner", {});
    for (const QString& secret : {AdministratorPinFile, WriteKeyFile})
        if (from.has(secret)) to.write(secret, from.read(secret), DataFolder::Readers::Nobody);
    std::printf("The accounts in %s are taken along.\n", qUtf8Printable(gameFolder));
}

int serveUntilEnded(const ServerSettings& settings) {
    // The lock is taken before the database is opened and, being declared first, is released after
    // the server has gone. Only a lock that somebody else holds ends the start.
    QLockFile lock(settings.folder + "/server.lock");
    if (!lock.tryLock() && lock.error() == QLockFile::LockFailedError)
        throw std::runtime_error("another server is using " + settings.folder.toStdString());
    // The host finds the key for the first configuration in its file.
    guarded([&] { writeKeyOf(DataFolder(settings.folder)); });
    const QuitSignals quitSignals;
    const GameServer server(settings);
    // port() throws when the server could not start, so this line appears only for a server that
    // runs.
    std::printf("The server listens on http://127.0.0.1:%u and keeps its data in %s.\n", server.port(),
                qUtf8Printable(settings.folder));
    // Output to a pipe or a file is buffered and would otherwise stay unseen while the event loop
    // runs.
    std::fflush(stdout);

    // A game renews the backup copy of its own server's database after it has opened its save. This server makes the
    // copy when there is no such game, or when it has not been played for a whole day.
    const auto keepCopy = [](const ServerState& state) {
        const QDateTime copied = state.database.timeOfCopy();
        // daysTo() counts changes of the date, not hours. A copy made on Monday evening is current
        // throughout Tuesday and is renewed from midnight on Wednesday.
        const bool isCurrent = copied.isValid() && copied.daysTo(QDateTime::currentDateTime()) < 2;
        if (!isCurrent || state.database.setting("owner").isNull()) state.database.keepCopy();
    };
    QTimer hourly;
    QObject::connect(&hourly, &QTimer::timeout, [&] { guarded([&] { server.inside(keepCopy); }); });
    hourly.start(std::chrono::hours(1));
    // The timer first fires after an hour, so the first look is taken here.
    guarded([&] { server.inside(keepCopy); });
    return QCoreApplication::exec();
}

}

int runGameServer(int argc, char** argv, bool isForDevelopers) try {
    const QCoreApplication application(argc, argv);
    const QString gameFolder = DataFolder().path("server"), usualFolder = DataFolder().path("shared-server");
    QCommandLineParser options;
    options.setApplicationDescription("The game's server. It listens on the loopback address only.");
    options.addHelpOption();
    // process() ends the program at an unknown option, so "server" has to be listed although its
    // value isn't read here.
    options.addOptions({
        {"server", "Run only the server."},
        {"port", "The port to listen on, 7070 unless given.", "port", "7070"},
        {"address", "The address under which a proxy offers the server to games.", "url"},
        {"folder", "Where the server keeps its data.", "folder", usualFolder},
        {"operator", "Make this account an operator, then end.", "id"},
        {"no-operator", "Take the rights of an operator from this account, then end.", "id"},
    });
    options.process(application);

    // All that the server writes is for its user alone.
    ::umask(S_IRWXG | S_IRWXO);
    const QString folder = options.value("folder");
    QDir().mkpath(folder);
    if (folder == usualFolder) {
        // mkpath() leaves an existing folder as it is, so its rights are narrowed here. A folder
        // that the user has chosen keeps its own.
        QFile::setPermissions(folder, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
        takeFriendsAlong(gameFolder, folder);
    }
    // This comes after the accounts were taken along, so that a friend can be made an operator by
    // the very first command.
    if (options.isSet("operator")) return changeOperator(folder, options.value("operator"), true);
    if (options.isSet("no-operator")) return changeOperator(folder, options.value("no-operator"), false);
    return serveUntilEnded({.folder = folder,
                            .port = portNumber(options.value("port")),
                            .address = options.isSet("address") ? publicAddress(options.value("address")) : QUrl(),
                            .isForDevelopers = isForDevelopers});
} catch (const std::exception& error) {
    std::fprintf(stderr, "The server can't do that: %s.\n", error.what());
    return 1;
}

}
