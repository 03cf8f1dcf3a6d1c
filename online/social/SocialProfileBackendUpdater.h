#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class DataSaveHandler;
class KingdomData;
class KingdomDataRepository;
class PlayerAliasViewModel;
class SocialConnectsService;
class ViewService;

/// Keeps the profile current that other players see. A changed alias or kingdom level is sent when the account screen
/// closes, or else within three minutes.
class SocialProfileBackendUpdater : public Listener {
public:
    SocialProfileBackendUpdater(PlayerAliasViewModel& alias, DataSaveHandler& saver, SocialConnectsService& connects,
                                KingdomDataRepository& kingdom, ViewService& views, Routines& routines);

    void Initialize();

private:
    void followScreens();
    Routine uploadPeriodically();
    void upload();

    PlayerAliasViewModel& _alias;
    DataSaveHandler& _saver;
    SocialConnectsService& _connects;
    KingdomData& _kingdom;
    ViewService& _views;
    RoutineOwner _routines;
    bool _dirty = false;
};

}
