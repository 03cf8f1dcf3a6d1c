/*
 * Registers the shipped portraits, a social profile that starts empty, and the view model that
 * reads this profile.
 */
#include "online/alias/SocialAliasInstaller.h"

#include "engine/container/Container.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/alias/PortraitDatabase.h"
#include "online/social/SocialProfile.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

void installAlias(Container& game) {
    game.value(PortraitDatabase::read());
    game.value(SocialProfile());
    game.single<PlayerAliasViewModel>();
}

}
