#pragma once

#include "engine/events/Listener.h"

#include <QString>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class TimeFormattingService;
struct VideoAdData;

/// Limits adverts to a pool for each day, and to a least time between two. The configuration switches each limit on.
class AdTimingService : public Listener {
public:
    AdTimingService(KingdomDataRepository& kingdom, const TimeFormattingService& format, const ConfigService& config);

    /// Whether the player must wait for the next advert.
    bool CheckAdOnCooldown() { return isPoolEmpty() || secondsToWait() > 0; }
    void AdWatched();

    /// Seconds until the next advert.
    float GetCountDownTime();
    QString GetCountDownText();

private:
    /// Whether the day's adverts are used up. Refills the pool on a new day.
    bool isPoolEmpty();
    void resetPool();
    double secondsToWait() const;

    VideoAdData& _data;
    const TimeFormattingService& _format;
    const ConfigService& _config;
};

}
