#pragma once

#include "engine/events/Delegate.h"

#include <QString>

namespace Quillmere {

/// The network that plays rewarded videos.
class AdNetwork {
public:
    enum class Result { Failed, Skipped, Finished };

    static constexpr auto RewardedVideo = "rewardedVideo";

    virtual ~AdNetwork() = default;

    virtual void initialise(const QString& gameId, bool testMode) = 0;
    virtual bool isReady(const QString& placement) const = 0;
    /// Answers once, unless the listener has ended.
    virtual void show(const QString& placement, Delegate<Result> answer) = 0;
};

}
