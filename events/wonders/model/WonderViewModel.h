#pragma once

#include "engine/routines/Routine.h"
#include "events/wonders/model/Wonder.h"

namespace Quillmere {

class ViewService;
class WonderRepository;

/// The season that the wonder screen shows: the current one, or the one before it.
class WonderViewModel : public ObservableObject, public Listener {
public:
    struct ObservableOptions {
        static inline const QString CurrentSelectedSeason = QStringLiteral("CurrentSelectedSeason");
    };

    WonderViewModel(WonderRepository& wonders, const ViewService& views, Routines& routines)
        : _wonders(wonders), _views(views), _routines(routines) {}
    void Initialize() { _routines.start(followWonder()); }

    /// None until the wonder has loaded.
    Observable<WonderSeasonPtr> CurrentSelectedSeason{this, ObservableOptions::CurrentSelectedSeason};

    /// The wonder screen is the top view.
    bool isScreenOpen() const;
    bool showsCurrentSeason() const;
    void selectCurrentSeason();
    /// Switches between the current and the former season.
    void switchSeason();

private:
    Routine followWonder();

    WonderRepository& _wonders;
    const ViewService& _views;
    Wonder* _wonder = nullptr;
    RoutineOwner _routines;
};

}
