/*
 * Turns requests for a screen into calls on the registered stacks. The shop takes the place of the
 * present screen, while settings and account open on top of it, so that Back returns there.
 */
#include "ui/views/NavigationService.h"

#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"

namespace Quillmere {

void NavigationService::OpenShop() { _views.GetStack(ViewStackType::ScreenStack).This(ViewKind::ShopScreen); }

void NavigationService::openShopWith(ViewKind tab) {
    OpenShop();
    // The shop's screen has its own stack, which is registered by now.
    _views.GetStack(ViewStackType::ShopTabStack).This(tab);
}

void NavigationService::OpenSettings() { _views.GetStack(ViewStackType::ScreenStack).Next(ViewKind::SettingsScreen); }

void NavigationService::OpenAccount() { _views.GetStack(ViewStackType::ScreenStack).Next(ViewKind::AccountScreen); }

}
