#include "world/selection/RegionObjectSelectionHandler.h"

#include "production/views/ObjectSelectionService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/input/InputHandler.h"

namespace Quillmere {

void RegionObjectSelectionHandler::Initialize() {
    _input.addObserver(InputHandler::ObservableOptions::ObjectSelected, this,
                       &RegionObjectSelectionHandler::onObjectSelected);
}

/// Clears the selection, for the tokens are destroyed with the view.
void RegionObjectSelectionHandler::Dispose() { _kingdom.Data().ObjectSelectionData->SelectedObject = nullptr; }

void RegionObjectSelectionHandler::onObjectSelected() {
    _selection.Select(findOn<ISelectableObject>(_input.SelectedSceneObject()), *_kingdom.Data().ObjectSelectionData,
                      true);
}

}
