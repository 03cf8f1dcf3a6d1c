#include "ui/views/ViewStack.h"

#include "ui/views/ViewService.h"

namespace Quillmere {

void ViewStack::enabled() {
    _views->RegisterViewStack(_type, *this);
    _registered = true;
}

void ViewStack::disabled() {
    // A stack that was refused must not take the place of the one that is registered.
    if (std::exchange(_registered, false)) _views->UnregisterViewStack(_type);
}

void ViewStack::Next(ViewKind kind) {
    _kinds.push_back(kind);
    try {
        OnShowView(*this, kind);
    } catch (...) {
        // A view that could not be shown must be removed, for the player could not leave it.
        _kinds.pop_back();
        announceChange();
        throw;
    }
    announceChange();
}

void ViewStack::This(ViewKind kind) {
    if (!IsEmpty()) hideTop();
    Next(kind);
}

void ViewStack::Back() {
    if (!IsEmpty()) {
        hideTop();
        if (!IsEmpty()) OnShowView(*this, GetActiveViewType());
    }
    announceChange();
}

void ViewStack::Clear() {
    while (!IsEmpty())
        hideTop();
    announceChange();
}

void ViewStack::hideTop() {
    OnHideView(*this, _kinds.back());
    _kinds.pop_back();
}

void ViewStack::announceChange() {
    OnChange(*this, GetActiveViewType());
    emit activeViewChanged();
}

}
