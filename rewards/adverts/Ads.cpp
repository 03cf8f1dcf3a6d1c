#include "rewards/adverts/Ads.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/device/DevDebug.h"
#include "engine/device/Log.h"

#include <QSysInfo>

namespace Quillmere {

namespace {

void callIfAlive(const Ads::Callback& callback, const QString& text) {
    if (callback && !callback->over()) (*callback)(text);
}

}

Ads::Ads(AdNetwork& network, const TallowbyConfig& config) : _network(network) {
    network.initialise(QSysInfo::productType() == "ios" ? config.adIdIOS : config.adIdAndroid, IsDebugBuild);
}

void Ads::Show(const QString& placement, const Callback& onFinished, const Callback& onSkipped,
               const Callback& onError) {
    if (!_network.isReady(placement)) return callIfAlive(onError, ERROR_NO_AD_READY);
    const auto ended = [=](AdNetwork::Result result) {
        const bool finished = result == AdNetwork::Result::Finished, skipped = result == AdNetwork::Result::Skipped;
        Log::info(finished ? "Ads finished" : skipped ? "Ads skipped" : "Ads onError");
        callIfAlive(finished ? onFinished : skipped ? onSkipped : onError, placement);
    };
    _network.show(placement, {*this, ended});
}

}
