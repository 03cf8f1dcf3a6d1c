#pragma once

#include "state/towns/ISelectableObject.h"
#include "state/towns/ViewRecords.h"

namespace Quillmere {

class MessagingService;

/// A selectable object that may refuse, as long as the tutorial wants it.
class IConditionalSelectableObject {
public:
    virtual ~IConditionalSelectableObject() = default;
    virtual bool IsSelectable() const = 0;
    virtual bool IsDeselectable() const = 0;
};

/// The one way to select something, or nothing, in a town or on the map.
class ObjectSelectionService {
public:
    explicit ObjectSelectionService(MessagingService& messenger) : _messenger(messenger) {}

    void Select(ISelectableObject* selectable, ObjectSelectionData& selection, bool checkBlocked) const;

    static bool IsSelected(const ISelectableObject& object, const ObjectSelectionData& selection) {
        return selection.SelectedObject.get() == &object;
    }

private:
    const MessagingService& _messenger;
};

}
