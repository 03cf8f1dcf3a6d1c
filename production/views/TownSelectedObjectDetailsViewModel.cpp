#include "production/views/TownSelectedObjectDetailsViewModel.h"

#include "production/views/ObjectSelectionService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void TownSelectedObjectDetailsViewModel::started() {
    townData->ObjectSelectionData->SelectedObject.observe(this, &TownSelectedObjectDetailsViewModel::check);
    check();
}

void TownSelectedObjectDetailsViewModel::close() {
    selectionService->Select(nullptr, *townData->ObjectSelectionData, true);
}

void TownSelectedObjectDetailsViewModel::check() {
    _showing.stop();
    if (isTargetObjectSelected())
        _showing = start(showNextFrame());
    else
        deactivatePanel();
}

/// Waits a frame, so that the former panel leaves before the new one enters.
Routine TownSelectedObjectDetailsViewModel::showNextFrame() {
    co_await nextFrame();
    activatePanel();
}

void TownSelectedObjectDetailsViewModel::activatePanel() {
    if (!std::exchange(_displayed, true)) emit displayedChanged();
    emit entered();
}

void TownSelectedObjectDetailsViewModel::deactivatePanel() {
    if (std::exchange(_displayed, false)) emit displayedChanged();
}

}
