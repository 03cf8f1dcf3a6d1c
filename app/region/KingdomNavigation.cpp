#include "app/region/KingdomNavigation.h"

#include "app/MainMenuHandler.h"

namespace Quillmere {

/// Buttons that lead nowhere are hidden, and must hear all the same that they are needed again.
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
