#pragma once

#include <QString>

namespace Quillmere {

/// Something in a town or on the map that the player can select.
class ISelectableObject {
public:
    virtual ~ISelectableObject() = default;
    virtual void OnSelection() = 0;
    virtual QString GetSelectableID() const = 0;
};

}
