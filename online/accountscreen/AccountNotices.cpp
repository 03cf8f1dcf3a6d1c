/*
 * Opens account popups that no tap of the player asks for. Three services listen to the saves or
 * to the account comparison and pass their questions to AccountNotices, which holds them back
 * until no scene is changing or loading. The alias check goes to the popup handler directly, after
 * one second.
 */
#include "online/accountscreen/AccountNotices.h"

#include "online/alias/PlayerAliasViewModel.h"
#include "online/signin/SocialBackendUserDifferenceHandler.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/views/NavigationService.h"

namespace Quillmere {

namespace {

using Notice = AccountPopup::Identifier;

Routine checkAlias(const PlayerAliasViewModel& alias, PopupCreationService& popups, PopupHandler& popupHandler,
                   NavigationService& navigation) {
    co_await seconds(1);
    if (alias.AliasType() != AliasType::GooglePlus) co_return;
    const auto openAccount = [&navigation] { navigation.OpenAccount(); };
    popupHandler.RequestDisplayPopup(popups.CreateAccountPopup({Notice::GoogleSignInDeprecatedPopup, openAccount}));
}

}

// The question is taken by value, because the routine goes on after the caller's argument is gone.
Routine AccountNotices::showAfterSceneChange(AccountQuestion question) {
    // The first scene change begins a frame after the services are made.
    co_await nextFrame();
    co_await whileTrue([this] { return _scenes.ChangingScene || _scenes.AdditionalSceneLoading; });
    _popupHandler.RequestDisplayPopup(_popups.CreateAccountPopup(std::move(question)));
}

DeviceMismatchService::DeviceMismatchService(AccountNotices& notices, RemoteSaveLoadService& saves) {
    const auto tell = [&] {
        // Cleared here, so that a service made later doesn't tell of the same mismatch again.
        saves.HasUnhandledDeviceMismatchMessages = false;
        notices.Show({Notice::DeviceMismatchPopup});
    };
    // A mismatch found before this service existed is told now, later ones through the event.
    if (saves.HasUnhandledDeviceMismatchMessages) tell();
    saves.OnLoadingSucceededDeviceMismatch.add(*this, tell);
}

RemoteSaveFailedService::RemoteSaveFailedService(AccountNotices& notices, RemoteSaveLoadService& saves,
                                                 DataSaveHandler& saver) {
    // A retry that fails as well raises the event again, and so the player is asked anew.
    saves.OnSavingFailed.add(*this, [&](const RequestError&) {
        notices.Show({Notice::SaveFailedPopup, [&saver] { saver.Save(); }});
    });
}

AccountOfferService::AccountOfferService(AccountNotices& notices, SocialBackendUserDifferenceHandler& comparison) {
    const auto offer = [&] {
        // Runs when the offer changes, but only the open state asks the player.
        if (comparison.Offer != SocialBackendUserDifferenceHandler::Open) return;
        // Closing the popup by the back key counts as a refusal too.
        const auto decline = [&comparison] { comparison.Decline(); };
        notices.Show(
            {Notice::SocialSaveAccountChangeUserPopup, [&comparison] { comparison.Accept(); }, decline, decline});
    };
    // An offer may already be open when the service is made.
    offer();
    comparison.Offer.observe(*this, offer);
    comparison.OnLoginFailed.add(*this, [&notices] { notices.Show({Notice::LoginServiceFailedPopup}); });
}

DeprecatedFeatureChecker::DeprecatedFeatureChecker(const PlayerAliasViewModel& alias, PopupCreationService& popups,
                                                   PopupHandler& popupHandler, NavigationService& navigation,
                                                   Routines& routines)
    : _routines(routines) {
    _routines.start(checkAlias(alias, popups, popupHandler, navigation));
}

}
