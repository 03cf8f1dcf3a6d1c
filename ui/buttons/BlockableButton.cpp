/*
 * Ties a button to the blocking service from its construction to its destruction, and signals a
 * change only when the usable state really differs.
 */
#include "ui/buttons/BlockableButton.h"

namespace Quillmere {

BlockableButton::~BlockableButton() {
    if (_blockableService) _blockableService->RemoveBlockable(*this);
}

void BlockableButton::Construct(BlockableService& blockableService) {
    _blockableService = &blockableService;
    blockableService.SetIBlockable(*this);
}

// Reads the block anew, since a change may have been told only to another control with the same
// id.
void BlockableButton::enabled() { ToggleBlocked(_blockableService->IsBlockableIDBlocked(GetBlockableID())); }

void BlockableButton::ToggleBlocked(bool isBlocked) {
    if (_interactable == !isBlocked) return;
    _interactable = !isBlocked;
    emit interactableChanged();
}

}
