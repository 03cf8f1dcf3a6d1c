#pragma once

#include "state/towns/ISelectableObject.h"
#include "state/towns/ViewRecords.h"

namespace Quillmere {

class MessagingService;

/// A selectable object that the tutorial can block from being selected or deselected.
class IConditionalSelectableObject {
public:
    virtual ~IConditionalSelectableObject() = default;
    virtual bool IsSelectable() const = 0;
    virtual bool IsDeselectable() const = 0;
};

/// Selects an object, or nothing, in a town or on the map. All selections must be made through this class.
class ObjectSelectionService {
public:
    explicit ObjectSelectionService(MessagingService& messages) : _messages(messages) {}

    void Select(ISelectableObject* selectable, ObjectSelectionData& selection, bool checkBlocked) const;

    static bool IsSelected(const ISelectableObject& object, const ObjectSelectionData& selection) {
        return selection.SelectedObject.get() == &object;
    }

private:
    const MessagingService& _messages;
};

}
