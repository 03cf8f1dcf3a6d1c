/*
 * Raises the events of a view's life, switches its object on and off, and forwards navigation to
 * the stack given in Attach. Before that, navigation calls do nothing.
 */
#include "ui/views/View.h"

#include "engine/data/EnumNames.h"
#include "engine/frame/Frames.h"
#include "engine/scene/Stage.h"

namespace Quillmere {

void View::Attach(INavigation<ViewKind>& navigation) {
    _navigation = &navigation;
    OnAttach(*this);
}

void View::Show() {
    // Handlers run before the object appears, just as those of OnHide run before it vanishes.
    OnShow(*this);
    setShown(*object(), true);
}

void View::Hide() {
    OnHide(*this);
    setShown(*object(), false);
}

void View::Destroy() {
    OnDestroy(*this);
    stage().frames().destroy(object(), 1);
}

void View::Next(ViewKind kind) {
    if (_navigation) _navigation->Next(kind);
}

void View::This(ViewKind kind) {
    if (_navigation) _navigation->This(kind);
}

void View::Back() {
    if (_navigation) _navigation->Back();
}

void View::Clear() {
    if (_navigation) _navigation->Clear();
}

QString View::GetIdentifier() const { return enumName(_type); }

}
