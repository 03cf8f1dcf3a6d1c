#include "production/views/ObjectSelectionService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"

namespace Quillmere {

namespace {

/// A selected object is not asked whether it may be replaced by another one.
bool isAllowed(ISelectableObject* selectable, const ObjectSelectionData& selection) {
    if (selectable) {
        const auto* conditional = dynamic_cast<IConditionalSelectableObject*>(selectable);
        return !conditional || conditional->IsSelectable();
    }
    const auto* current = dynamic_cast<IConditionalSelectableObject*>(selection.SelectedObject.get());
    return !current || current->IsDeselectable();
}

}

void ObjectSelectionService::Select(ISelectableObject* selectable, ObjectSelectionData& selection,
                                    bool checkBlocked) const {
    if (checkBlocked && !isAllowed(selectable, selection)) return;
    selection.SelectedObject = selectable;
    selection.SelectedObjectSelectableID = selectable ? selectable->GetSelectableID() : "";
    _messages.Broadcast(TownEvents::BuildingSelected, selection.SelectedObjectSelectableID);
    if (selectable) selectable->OnSelection();
}

}
