/*
 * Turns moments of the game into attribution events with tokens from the configuration, and adds
 * the numbers of the user and the game before the service gets them. The constructor starts the
 * service, so it is running before the first event. A separate path fills an address template and
 * calls it over HTTP; its result goes to the log and not to the caller.
 */
#include "online/tracking/AttributionTracker.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/network/HttpClient.h"

#include <QUrl>

namespace Quillmere {

AttributionEvent LevelAchievedAttributionTrackable::Event(const TallowbyConfig& maker) const {
    return {maker.levelAchievedToken, {{"value", QString::number(level)}}};
}

AttributionEvent TutorialDoneAttributionTrackable::Event(const TallowbyConfig& maker) const {
    return {maker.tutorialDoneToken};
}

AttributionEvent PurchaseAttributionTrackable::Event(const TallowbyConfig& maker) const {
    return {.token = maker.purchaseToken, .revenue = revenue};
}

// The user number is derived from the installation id once. It is set before the body runs, as
// ids() already needs it there.
AttributionTracker::AttributionTracker(AttributionService& service, const TallowbyConfig& maker, const Device& device,
                                       HttpClient& http, Routines& routines)
    : _service(service),
      _maker(maker),
      _userID(QString::number(TallowbyConfig::UserID(device.installationId))),
      _http(http),
      _routines(routines) {
    Log::info("AttributionTracker");
    using Environment = AttributionService::Environment;
    // Debug builds report to the sandbox, so their events stay apart from those of production.
    service.start({maker.attributionAppToken, maker.attributionAppSecret,
                   device.isDebugBuild ? Environment::Sandbox : Environment::Production,
                   AttributionService::LogLevel::Warn, ids()});
}

AttributionParameters AttributionTracker::ids() const {
    return {{"userID", _userID}, {"puregameID", QString::number(_maker.gameId)}};
}

void AttributionTracker::send(AttributionEvent event) {
    Log::info("AttributionTracker - Track ");
    // The event is a copy, so it can be extended freely. Level 5 leaves with value 5 first, then
    // userID and puregameID.
    std::ranges::copy(ids(), std::back_inserter(event.parameters));
    _service.track(event);
}

void AttributionTracker::ToTallowbyURL(bool isTesting, const QString& eventId, const QString& value) {
    QString address = _maker.SteamTrackingUrl(isTesting);
    // The position in this list is the number of the placeholder: {0} is the user, {3} the event
    // and {4} its value. A new part belongs at the end, or the templates would no longer fit.
    const QStringList parts{_userID, "tbfhbsteam", _maker.steamTrackingAppId, eventId, value};
    // Encoding keeps a value such as "a&b" in one piece, as "a%26b". It also encodes braces, so an
    // inserted value cannot be taken for a later placeholder.
    for (int index = 0; index < parts.size(); ++index)
        address.replace(QString("{%1}").arg(index), QUrl::toPercentEncoding(parts[index]));
    _routines.start(call(address));
}

// Takes the address by value, because the routine goes on after ToTallowbyURL has returned and its
// local text is gone.
Routine AttributionTracker::call(QString address) {
    const HttpClient::Request request{address};
    const HttpClient::Answer answer = co_await _http.ask(request);
    Log::error(answer.ok() ? "Called " + address + " successfully"
                           : "Error: " + answer.error + " when calling " + address);
}

}
