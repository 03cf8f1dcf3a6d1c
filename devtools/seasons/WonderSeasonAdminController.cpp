/*
 * Lists the seasons of a server, writes or reads a season config file, and pushes a season to one
 * or two servers. An action runs as a routine through command and run, one at a time, and leaves
 * its messages in _results. A request gets its own container from connectTo, with the account and
 * address of that server. A config has to be read before push, which checks the input and turns
 * the typed local days into UTC times.
 */
#include "devtools/seasons/WonderSeasonAdminController.h"

#include "core/seasons/WonderSeasonConfig.h"
#include "engine/storage/FileRepository.h"
#include "online/account/BackendUserService.h"
#include "online/backend/JWTUtil.h"
#include "online/seasons/SeasonBackend.h"
#include "server/ServerInUse.h"

#include <QHostAddress>
#include <QRegularExpression>

namespace Quillmere {

namespace {

constexpr auto dayPattern = "dd.MM.yyyy";
constexpr qsizetype numberOfSeasonDigits = 50;

class WonderSeasonRepository : public FileRepository<WonderSeasonConfig> {
public:
    // A name without a dot, such as "season", is refused. The exception leaves the calling
    // routine, and run reports it.
    WonderSeasonRepository(const DataFolder& folder, const QString& name) : FileRepository(folder, name, false) {
        if (!name.contains('.')) throw std::invalid_argument("The given FileNameInput is no File string!");
    }
};

// Shortens a config for display only. A text of exactly 50 characters stays whole.
QString headOf(const QString& config) {
    return config.size() > numberOfSeasonDigits ? config.first(numberOfSeasonDigits) + "..." : config;
}

/// Parses a day in the device's format, in which the page shows dates, or with the year first. Years have four digits.
QDate typedDay(const QString& text) {
    // Any run of y becomes four, so that a short format such as dd.MM.yy is read as dd.MM.yyyy.
    const QString local = QLocale().dateFormat(QLocale::ShortFormat).replace(QRegularExpression("y+"), "yyyy");
    // The first pattern that fits wins, so the device's format goes before the others when a text
    // could be read in two ways. If none fits, the day is invalid.
    for (const QString& pattern : {local, QString("d.M.yyyy"), QString("yyyy-MM-dd")})
        if (const QDate day = QLocale().toDate(text.trimmed(), pattern); day.isValid()) return day;
    return {};
}

/// The day in UTC on which the typed local day begins.
QDate universalDay(const QString& text) { return typedDay(text).startOfDay().toUTC().date(); }

QString universalDayText(const QString& text) {
    return typedDay(text).isValid() ? universalDay(text).toString(dayPattern) : "No valid date";
}

// The times are milliseconds since the epoch, held as doubles, and are shown as local days. A
// season is running from its start on, but no longer at the moment of its end.
QVariantMap entryOf(const Season& season) {
    const QDateTime start = QDateTime::fromMSecsSinceEpoch(qint64(season.seasonStart));
    const QDateTime end = QDateTime::fromMSecsSinceEpoch(qint64(season.seasonEnd));
    const QDateTime now = QDateTime::currentDateTime();
    return {{"id", season.seasonID},
            {"running", start <= now && now < end},
            {"start", start.toString(dayPattern)},
            {"end", end.toString(dayPattern)},
            {"config", headOf(season.reward)}};
}

/// Refuses unencrypted connections to other devices, for requests contain the token, and after a refusal the id and
/// PIN.
QString safeAddress(const QString& typed) {
    // An address typed without a scheme is taken as HTTPS.
    const QUrl url(typed.contains("://") ? typed.trimmed() : "https://" + typed.trimmed());
    // A host name that is no IP address makes a null QHostAddress, which is not loopback, so it
    // counts as local only if it is localhost.
    const bool isLocal = url.host() == u"localhost" || QHostAddress(url.host()).isLoopback();
    if (url.host().isEmpty() || (url.scheme() != u"https" && !isLocal))
        throw RequestError("The server needs an HTTPS address, or one on this device.", 0, RequestError::InternalError);
    // The trailing slash goes because connectTo compares this text with the address of the server
    // in use.
    return url.toString(QUrl::StripTrailingSlash);
}

// Returns a reference into the answer, so the answer has to outlive its use. An empty list passes;
// a caller that needs an entry has to check for it.
const std::vector<Season>& seasonsOf(const SeasonResponse& answer) {
    if (!answer.success || !answer.seasons)
        throw RequestError("The answer has no seasons.", 0, RequestError::InternalError);
    return *answer.seasons;
}

}

void WonderSeasonAdminController::Construct(const DataFolder& folder, const ServerInUse* serverInUse) {
    // Both are kept as pointers and have to outlive their use here. Without a server in use, the
    // dev address keeps its earlier value.
    _folder = &folder;
    _serverInUse = serverInUse;
    if (serverInUse) _devServerURL = serverInUse->url();
    emit inputChanged();
}

QString WonderSeasonAdminController::universalStart() const { return universalDayText(_seasonStart); }

QString WonderSeasonAdminController::universalEnd() const { return universalDayText(_seasonEnd); }

QString WonderSeasonAdminController::loadedConfig() const { return headOf(_loadedSerializedSeasonConfig); }

void WonderSeasonAdminController::command(Routine steps) {
    // A command that comes while another is running is dropped, not queued.
    if (!_sendingRequest) start(run(std::move(steps)));
}

Routine WonderSeasonAdminController::run(Routine steps) {
    _sendingRequest = true;
    _results.clear();
    emit changed();
    try {
        co_await steps;
    } catch (const std::exception& error) {
        // Errors that the steps did not handle, such as invalid input, end here as a failed line.
        // The flag is then cleared, so the next command can start.
        report(error.what(), true);
    }
    _sendingRequest = false;
    emit changed();
}

void WonderSeasonAdminController::report(const QString& text, bool failed) {
    _results << QVariantMap{{"text", text}, {"failed", failed}};
    emit changed();
}

// Makes a container below the game's own for one server. Its account and request services are
// registered here, so they are separate from those of the game. Throws RequestError for a refused
// address or a missing account, which list and pushTo turn into a message.
std::unique_ptr<Container> WonderSeasonAdminController::connectTo(const QString& server) const {
    const QString address = safeAddress(server);
    auto backend = std::make_unique<Container>(&container());
    // The server is replaced only if the address differs from the one in use; otherwise the entry
    // of the outer container applies.
    if (!_serverInUse || address != _serverInUse->url()) backend->value(AccountServer{address});
    backend->single<JWTUtil>();
    backend->single<BackendUser>();
    backend->single<BackendUserService>();
    backend->single<RequestHandler>();
    backend->single<SeasonBackend>();
    if (!backend->get<BackendUserService>().TryLoad(backend->get<BackendUser>()))
        throw RequestError("This device has no account there. Play on that server once.", 0,
                           RequestError::InternalError);
    backend->get<RequestHandler>().InitializeServer(address, -1);
    return backend;
}

// The address is taken by value because the routine can outlast the caller's string while it
// waits.
Routine WonderSeasonAdminController::list(QString server) {
    try {
        // The container is held until the routine ends, since the backend that is awaited belongs
        // to it.
        const auto backend = connectTo(server);
        const double earliest = double(QDate(2018, 10, 10).startOfDay().toMSecsSinceEpoch());
        const SeasonResponse answer = co_await backend->get<SeasonBackend>().GetAllSeasons(earliest);
        // A failed request leaves the old list in place, for it throws before this line. An answer
        // without seasons is refused after it, so the list is then empty.
        _seasons.clear();
        for (const Season& season : seasonsOf(answer))
            _seasons << entryOf(season);
        report(QStringLiteral("Successfully received all seasons | Count %1").arg(_seasons.size()));
    } catch (const RequestError& error) {
        report(QStringLiteral("Failed to load all seasons: %1 | %2").arg(errorTypeName(error), error.message), true);
    }
}

Routine WonderSeasonAdminController::writeTemplate() {
    const WonderSeasonRepository file(*_folder, _fileName);
    file.Save({});
    report("Wrote " + file.FilePath());
    co_return;
}

Routine WonderSeasonAdminController::readFile() {
    const WonderSeasonRepository file(*_folder, _fileName);
    // The text is made from the parsed config, not copied from the file. If loading throws, the
    // config that was loaded earlier stays.
    _loadedSerializedSeasonConfig = QString::fromUtf8(toJson(file.Load()));
    report("Loaded " + file.FilePath());
    co_return;
}

// Throws at the first rule that is broken, so one message appears at a time. The days are known to
// be valid before they are compared, and equal days are allowed for a season of one day.
Season WonderSeasonAdminController::validateInput() const {
    const auto require = [](bool holds, const char* message) {
        if (!holds) throw std::invalid_argument(message);
    };
    bool isNumber = false;
    const int id = _seasonID.toInt(&isNumber);
    require(isNumber, "The season ID is no whole number!");
    require(typedDay(_seasonStart).isValid() && typedDay(_seasonEnd).isValid(), "No valid date");
    require(id >= 0, "The season ID has to be equal or larger than 0!");
    require(typedDay(_seasonStart) <= typedDay(_seasonEnd),
            "The season end date has to be larger than the season start date!");
    require(_sendToDev || _sendToLive, "You have to select at least one destinated server!");
    require(!_loadedSerializedSeasonConfig.isEmpty(), "You have to load a wonder season config before pushing data!");

    // In a zone two hours ahead of UTC, the typed 10th begins at 22:00 UTC on the 9th, so the
    // start is 00:00 UTC on the 9th. The end is converted in the same way and then runs to the
    // last millisecond of its UTC day.
    const QDateTime start = universalDay(_seasonStart).startOfDay(Qt::UTC);
    const QDateTime end = universalDay(_seasonEnd).endOfDay(Qt::UTC);
    Log::info("Start date " + start.toString(Qt::ISODateWithMs));
    Log::info("End date " + end.toString(Qt::ISODateWithMs));
    return {id, double(start.toMSecsSinceEpoch()), double(end.toMSecsSinceEpoch()), 0, _loadedSerializedSeasonConfig};
}

Routine WonderSeasonAdminController::push() {
    // Throws before anything is sent. Both servers then get the same season, even if the fields
    // change while the first request is under way.
    const Season season = validateInput();
    report("Input is valid");
    // The line above is shown only until the first answer arrives.
    _results.clear();
    // The server is named in the messages only when there are two to tell apart.
    const bool toBoth = _sendToDev && _sendToLive;
    const QString staging = toBoth ? "Staging: " : "", live = toBoth ? "Live: " : "";
    // pushTo handles a RequestError itself, so a failed request here does not keep the second push
    // from running.
    if (_sendToDev) co_await pushTo(_devServerURL, staging, season);
    if (_sendToLive) co_await pushTo(_liveServerURL, live, season);
}

Routine WonderSeasonAdminController::pushTo(QString server, QString name, Season season) {
    try {
        const auto backend = connectTo(server);
        const SeasonResponse answer = co_await backend->get<SeasonBackend>().UpdateSeason(
            season.seasonID, season.seasonStart, season.seasonEnd, season.reward);
        // An answer without entries counts as a failure, and the check also guards the call of
        // front below.
        if (seasonsOf(answer).empty()) throw RequestError("The season is not there.", 0, RequestError::InternalError);
        report(name + "Successfully pushed season data for SeasonID " +
               QString::number(seasonsOf(answer).front().seasonID));
    } catch (const RequestError& error) {
        report(name + QStringLiteral("Failed to push season data: %1 | %2").arg(errorTypeName(error), error.message),
               true);
    }
}

}
