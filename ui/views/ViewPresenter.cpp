/*
 * Follows the events of a view stack by creating, showing, hiding and destroying the views. Show
 * reuses a view that is still held, or makes one from its look and attaches it to the stack.
 */
#include "ui/views/ViewPresenter.h"

#include "engine/data/EnumNames.h"

namespace Quillmere {

const Look& ViewLooks::of(ViewKind kind) const {
    const auto found = looks.find(kind);
    if (found == looks.end())
        throw std::runtime_error(QString("There is no Archetype for ID %1").arg(enumName(kind)).toStdString());
    return found->second;
}

void ViewPresenter::created() {
    // Without settings from QML, the stack on the same object and the object itself are used.
    if (!_viewStack) _viewStack = findOn<ViewStack>(object());
    if (!_content) _content = object();
    _viewStack->OnShowView.add(*this, [this](ViewStack&, ViewKind kind) { Show(kind); });
    _viewStack->OnHideView.add(*this, [this](ViewStack&, ViewKind kind) { Hide(kind); });
}

void ViewPresenter::started() {
    // A view that was opened earlier takes precedence over the default.
    if (_defaultView != ViewKind::Undefined && !_current) _viewStack->Next(_defaultView);
}

void ViewPresenter::Show(ViewKind kind) {
    // The covered view is paused but not hidden.
    if (_current) _current->Pause();
    View* known = find(kind);
    View& view = known ? *known : make(kind);
    view.Show();
    view.Resume();
    putInto(*view.object(), view.IsOverPopups() && _popupPlace ? _popupPlace : _content);
    _current = &view;
}

void ViewPresenter::Hide(ViewKind kind) {
    View* view = find(kind);
    if (!view) return;
    if (_current.get() == view) _current = nullptr;
    view->Pause();
    view->Hide();
    // With room for one, hiding B while A is held destroys B. Hiding A afterwards keeps it for its
    // next showing.
    if (int(_views.size()) > maxViewCacheCount) {
        std::erase_if(_views, [&](const auto& each) { return each.first == kind; });
        view->Destroy();
    }
}

View* ViewPresenter::find(ViewKind kind) {
    // A Ref is empty once its view is gone, and such entries must neither be found nor counted.
    std::erase_if(_views, [](const auto& each) { return !each.second; });
    const auto found = std::ranges::find(_views, kind, &std::pair<ViewKind, Ref<View>>::first);
    return found == _views.end() ? nullptr : found->second.get();
}

View& ViewPresenter::make(ViewKind kind) {
    View& view = create<View>(container(), _looks->of(kind), _content);
    _views.emplace_back(kind, &view);
    view.Attach(*_viewStack);
    return view;
}

}
