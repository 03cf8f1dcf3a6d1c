#pragma once

#include "online/accountscreen/AccountPopup.h"

namespace Quillmere {

class DataSaveHandler;
class LoadingSceneData;
class NavigationService;
class PlayerAliasViewModel;
class PopupCreationService;
class PopupHandler;
class RemoteSaveLoadService;
class SocialBackendUserDifferenceHandler;

/// Shows popups that the game opens by itself. They wait for the end of a scene change.
class AccountNotices {
public:
    AccountNotices(PopupCreationService& popups, PopupHandler& popupHandler, const LoadingSceneData& scenes,
                   Routines& routines)
        : _popups(popups), _popupHandler(popupHandler), _scenes(scenes), _routines(routines) {}

    void Show(AccountQuestion question) { _routines.start(showAfterSceneChange(std::move(question))); }

private:
    Routine showAfterSceneChange(AccountQuestion question);

    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    const LoadingSceneData& _scenes;
    RoutineOwner _routines;
};

/// Tells the player that the kingdom was last saved by another device.
class DeviceMismatchService : public Listener {
public:
    DeviceMismatchService(AccountNotices& notices, RemoteSaveLoadService& saves);
};

/// Tells the player that a save did not arrive, and offers to try again.
class RemoteSaveFailedService : public Listener {
public:
    RemoteSaveFailedService(AccountNotices& notices, RemoteSaveLoadService& saves, DataSaveHandler& saver);
};

/// Offers the platform's account while the game runs. During the start a status view does that.
class AccountOfferService : public Listener {
public:
    AccountOfferService(AccountNotices& notices, SocialBackendUserDifferenceHandler& comparison);
};

/// Tells a player whose alias comes from the retired sign-in to choose another, a second after every start.
class DeprecatedFeatureChecker {
public:
    DeprecatedFeatureChecker(const PlayerAliasViewModel& alias, PopupCreationService& popups,
                             PopupHandler& popupHandler, NavigationService& navigation, Routines& routines);

private:
    RoutineOwner _routines;
};

}
