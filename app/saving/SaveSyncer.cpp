#include "app/saving/SaveSyncer.h"

#include "core/time/TimeSyncService.h"
#include "engine/device/Log.h"
#include "online/account/AccountServer.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {
namespace {

/// The shortest pause that is checked, and the largest difference between two dates that count as equal, in seconds.
constexpr int restartOffsetInSeconds = 60;

double secondsBetween(DateTime one, DateTime other) { return std::abs(totalSeconds(one - other)); }

}

bool SaveSyncer::IsOnlyDevice() const { return _server.url.isEmpty(); }

Async<bool> SaveSyncer::HasOtherDeviceSaved() const {
    const DateTime now = TimeSyncService::Instance().Now(), pausedSince = _saver.PausedSince().value_or(now);
    if (secondsBetween(now, pausedSince) < restartOffsetInSeconds) co_return false;
    DateTime saveDate = pausedSince;
    try {
        saveDate = co_await _saves.Load("SaveDate");
    } catch (const std::exception& error) {
        // No date was ever stored if the device sleeps during the first run of the game.
        const bool wasStored = _saver.AcceptedSaveDate() == pausedSince;
        wasStored ? Log::error(error.what()) : Log::warning(error.what());
    }
    const double difference = secondsBetween(pausedSince, saveDate);
    Log::info(QStringLiteral("Save date loaded! Now %1 | saveDate %2 | pauseDate %3 | seconds %4 | offset %5")
                  .arg(now.toText(), saveDate.toText(), pausedSince.toText())
                  .arg(difference)
                  .arg(restartOffsetInSeconds));
    // If the date of this pause has not arrived at the backend, an earlier date there counts as this device's own.
    const auto accepted = _saver.AcceptedSaveDate();
    const bool isOwn = saveDate == accepted || (accepted != pausedSince && saveDate < pausedSince);
    co_return !isOwn && difference > restartOffsetInSeconds;
}

}
