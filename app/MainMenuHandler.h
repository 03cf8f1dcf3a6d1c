#pragma once

#include "core/observable/Observable.h"
#include "engine/events/Listener.h"

namespace Quillmere {

class KingdomNavigationHandler;
class LoadedScenesData;
class TownNavigationHandler;

/// Tells menus which views can be opened from the present one, and opens them.
class MainMenuHandler : public ObservableObject, public Listener {
public:
    struct ObservableOptions {
        static inline const QString AllowTownNavigation = QStringLiteral("townNav");
        static inline const QString AllowKingdomNavigation = QStringLiteral("kingdomNav");
    };

    MainMenuHandler(TownNavigationHandler& towns, KingdomNavigationHandler& kingdom, LoadedScenesData& loaded);

    Observable<bool> NavigateToLastTownAllowed{this, ObservableOptions::AllowTownNavigation};
    Observable<bool> NavigateToRegionAllowed{this, ObservableOptions::AllowKingdomNavigation};

    void NavigateToLastTown();
    void NavigateToKingdom();

private:
    void update();

    TownNavigationHandler& _towns;
    KingdomNavigationHandler& _kingdom;
    LoadedScenesData& _loaded;
};

}
