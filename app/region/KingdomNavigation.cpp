#include "app/region/KingdomNavigation.h"

#include "app/MainMenuHandler.h"

namespace Quillmere {

/// Subscribes here, not when enabled: a button without a target is hidden, but must still be notified when it has one
/// again.
void KingdomNavigation::Construct(MainMenuHandler& menu) {
    _menu = &menu;
    _menu->NavigateToRegionAllowed.observe(this, &KingdomNavigation::update);
    _menu->NavigateToLastTownAllowed.observe(this, &KingdomNavigation::update);
    update();
}

void KingdomNavigation::update() {
    _mapAllowed = _menu->NavigateToRegionAllowed;
    _lastTownAllowed = _menu->NavigateToLastTownAllowed;
    emit changed();
}

void KingdomNavigation::openMap() { _menu->NavigateToKingdom(); }

void KingdomNavigation::openLastTown() { _menu->NavigateToLastTown(); }

}
