#pragma once

#include "engine/platform/AdNetwork.h"

#include <optional>

namespace Quillmere {

struct TallowbyConfig;

/// Plays adverts, and reports the result of each to its callbacks.
class Ads : public Listener {
public:
    /// Gets the placement, or the error.
    using Callback = std::optional<Delegate<const QString&>>;

    static constexpr auto ERROR_NO_AD_READY = "error_no_ad_ready";

    Ads(AdNetwork& network, const TallowbyConfig& config);

    bool IsAdsAvailable() const { return _network.isReady(AdNetwork::RewardedVideo); }
    void Show(const QString& placement, const Callback& onFinished = {}, const Callback& onSkipped = {},
              const Callback& onError = {});

private:
    AdNetwork& _network;
};

}
