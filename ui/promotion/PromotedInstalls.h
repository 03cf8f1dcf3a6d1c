#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "ui/promotion/CrossPromotionData.h"

namespace Quillmere {

class HttpClient;
class Preferences;
class WebLinks;
class WhatsUpPlugin;
struct TallowbyConfig;

/// Remembers the apps that the player was sent to install, until each is installed and registered with the maker.
class PromotedInstalls {
public:
    PromotedInstalls(const TallowbyConfig& config, const WebLinks& links, const WhatsUpPlugin& apps, HttpClient& http,
                     Preferences& preferences, Routines& routines);

    /// Raised with the game's id and its package.
    Event<int, const QString&> OnRegistered;

    void remember(const CrossPromotionGameData& player, int targetGameId, const QString& packageName);
    void forget(int targetGameId, const QString& packageName);
    void registerInstalled(const CrossPromotionGameData& player);

private:
    Routine registerInstall(CrossPromotionGameData player, CrossPromotionInstallData install);
    QString hashOf(const CrossPromotionGameData& player, int targetGameId) const;
    CrossPromotionInstalls load() const;
    void save(const CrossPromotionInstalls& installs);

    const TallowbyConfig& _config;
    const WebLinks& _links;
    const WhatsUpPlugin& _apps;
    HttpClient& _http;
    Preferences& _preferences;
    /// The packages that are being registered.
    QStringList _registering;
    RoutineOwner _routines;
};

}
