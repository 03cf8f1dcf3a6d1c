#include "ui/popups/PopupHandler.h"

#include <algorithm>

namespace Quillmere {

void PopupHandler::RequestDisplayPopup(PopupViewModel& popup) {
    if (!_current) return display(popup);
    _queued.emplace_back(&popup);
    setShown(*popup.object(), false);
}

void PopupHandler::RemovePopup(PopupViewModel* popup) {
    if (!popup) return;
    const auto queued = std::ranges::find(_queued, Ref(popup));
    if (queued != _queued.end())
        _queued.erase(queued);
    else if (_current.get() != popup)
        return;
    popup->StartOutAnimation();
}

void PopupHandler::display(PopupViewModel& popup) {
    _current = &popup;
    popup.OnClose.add(this, &PopupHandler::displayNext);
    _processor.start(displayInNextFrame(&popup));
}

Routine PopupHandler::displayInNextFrame(Ref<PopupViewModel> popup) {
    co_await nextFrame();
    // It may have been closed or destroyed before it was shown.
    if (!popup || _current != popup) co_return;
    setShown(*popup->object(), true);
    popup->StartInAnimation();
}

void PopupHandler::displayNext() {
    if (_current) _current->OnClose.remove(this, &PopupHandler::displayNext);
    _current = nullptr;
    while (!_current && !_queued.empty()) {
        const Ref<PopupViewModel> next = _queued.front();
        _queued.pop_front();
        if (next) display(*next);
    }
}

}
