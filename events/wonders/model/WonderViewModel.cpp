#include "events/wonders/model/WonderViewModel.h"

#include "events/wonders/model/WonderRepository.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"

namespace Quillmere {

Routine WonderViewModel::followWonder() {
    _wonder = co_await _wonders.GetWonder();
    selectCurrentSeason();
    // If a season ends while the screen is open, the screen continues to show that season.
    _wonder->CurrentSeason.observe(*this, [this] {
        const WonderSeasonPtr shown = isScreenOpen() ? _wonder->FormerSeason.get() : _wonder->CurrentSeason.get();
        if (shown == CurrentSelectedSeason.get()) return notifyObservers(ObservableOptions::CurrentSelectedSeason);
        CurrentSelectedSeason = shown;
    });
}

bool WonderViewModel::isScreenOpen() const {
    return _views.IsStackRegistered(ViewStackType::ScreenStack) &&
           _views.GetStack(ViewStackType::ScreenStack).GetActiveViewType() == ViewKind::WonderView;
}

bool WonderViewModel::showsCurrentSeason() const {
    return _wonder && CurrentSelectedSeason.get() == _wonder->CurrentSeason.get();
}

void WonderViewModel::selectCurrentSeason() {
    if (_wonder) CurrentSelectedSeason = _wonder->CurrentSeason.get();
}

void WonderViewModel::switchSeason() {
    if (!showsCurrentSeason()) return selectCurrentSeason();
    if (_wonder->FormerSeason.get()) CurrentSelectedSeason = _wonder->FormerSeason.get();
}

}
