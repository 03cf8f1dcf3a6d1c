/*
 * Collects changes of the alias and of the kingdom level in one dirty flag, and sends them as one
 * profile update together with a silent save. The hiding of the account screen and a timer both
 * lead to upload; whichever comes first clears the flag, and the other then finds nothing to send.
 * Changes are noticed only after Initialize.
 */
#include "online/social/SocialProfileBackendUpdater.h"

#include "online/alias/PlayerAliasViewModel.h"
#include "online/social/SocialConnectsService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/saving/DataSaveHandler.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"

namespace Quillmere {

namespace {

// Counted from Initialize and not from the change: a level gained after 175 seconds is sent about
// 5 seconds later.
constexpr double updateIntervalInSeconds = 180;

}

SocialProfileBackendUpdater::SocialProfileBackendUpdater(PlayerAliasViewModel& alias, DataSaveHandler& saver,
                                                         SocialConnectsService& connects,
                                                         KingdomDataRepository& kingdom, ViewService& views,
                                                         Routines& routines)
    : _alias(alias), _saver(saver), _connects(connects), _kingdom(kingdom.Data()), _views(views), _routines(routines) {}

void SocialProfileBackendUpdater::Initialize() {
    // The screen stack may exist already or be registered later, so both cases are handled.
    if (_views.IsStackRegistered(ViewStackType::ScreenStack)) followScreens();
    _views.OnViewStackRegistered.add(*this, [this](ViewStackType type) {
        if (type == ViewStackType::ScreenStack) followScreens();
    });
    // Only sets the flag, so many changes in a row cost one request.
    const auto markDirty = [this] { _dirty = true; };
    _alias.addObserver(PlayerAliasViewModel::PropertyNames::PlayerName, *this, markDirty);
    _alias.addObserver(PlayerAliasViewModel::PropertyNames::ImageKey, *this, markDirty);
    _kingdom.Level.observe(*this, markDirty);
    _routines.start(uploadPeriodically());
}

void SocialProfileBackendUpdater::followScreens() {
    _views.GetStack(ViewStackType::ScreenStack).OnHideView.add(*this, [this](ViewStack&, ViewKind kind) {
        if (kind == ViewKind::AccountScreen) upload();
    });
}

Routine SocialProfileBackendUpdater::uploadPeriodically() {
    for (;;) {
        co_await seconds(updateIntervalInSeconds);
        upload();
    }
}

void SocialProfileBackendUpdater::upload() {
    // The flag is cleared before the request starts. A change that comes while the request is
    // under way sets it again and goes out with the next upload.
    if (!std::exchange(_dirty, false)) return;
    // The level is sent also before the player has chosen an alias.
    const QString name = _alias.AliasType() == AliasType::None ? QString() : _alias.BackendUserName();
    _routines.start(_connects.UpdateSocialProfile(name, _alias.ImageKey(), _kingdom.Level));
    // Nobody waits for this save, so no popup may say that it has failed.
    startTask(_routines, _saver.SilentSave());
}

}
