#pragma once

#include "engine/platform/AttributionService.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class HttpClient;
struct Device;
struct TallowbyConfig;

struct LevelAchievedAttributionTrackable {
    int level;

    AttributionEvent Event(const TallowbyConfig& maker) const;
};

struct TutorialDoneAttributionTrackable {
    AttributionEvent Event(const TallowbyConfig& maker) const;
};

struct PurchaseAttributionTrackable {
    AttributionEvent::Revenue revenue;

    AttributionEvent Event(const TallowbyConfig& maker) const;
};

/// Starts the attribution service, and hands it events with the numbers of the device and of the game.
class AttributionTracker {
public:
    AttributionTracker(AttributionService& service, const TallowbyConfig& maker, const Device& device, HttpClient& http,
                       Routines& routines);

    void Track(const auto& trackable) { send(trackable.Event(_maker)); }
    /// Reports an event to the maker's own tracking service.
    void ToTallowbyURL(bool isTesting, const QString& eventId, const QString& value);

private:
    AttributionParameters ids() const;
    void send(AttributionEvent event);
    Routine call(QString address);

    AttributionService& _service;
    const TallowbyConfig& _maker;
    const QString _userID;
    HttpClient& _http;
    RoutineOwner _routines;
};

}
