#include "ui/popups/PopupHandler.h"

#include <algorithm>

namespace Quillmere {

void PopupHandler::RequestDisplayPopup(PopupViewModel& popup) {
    popup.OnClose.add(*this, [this, closed = &popup] { forget(closed); });
    _requests.push_back({&popup});
    displayNext();
    if (!_requests.empty() && !_requests.back().displayed) setShown(*popup.object(), false);
}

void PopupHandler::RemovePopup(PopupViewModel* popup) {
    if (popup && isRequested(popup)) popup->StartOutAnimation();
}

void PopupHandler::Cover() {
    for (Request& request : _requests)
        request.covered = true;
}

void PopupHandler::Uncover() {
    for (Request& request : _requests)
        request.covered = false;
    displayNext();
}

void PopupHandler::displayNext() {
    std::erase_if(_requests, [](const Request& request) { return !request.popup; });
    if (std::ranges::any_of(_requests, [](const Request& each) { return each.displayed && !each.covered; })) return;
    const auto next = std::ranges::find(_requests, false, &Request::covered);
    if (next == _requests.end()) return;
    next->displayed = true;
    _processor.start(displayInNextFrame(next->popup));
}

Routine PopupHandler::displayInNextFrame(Ref<PopupViewModel> popup) {
    co_await nextFrame();
    // The popup may have been closed or destroyed before its turn.
    if (!popup || !isRequested(popup.get())) co_return;
    setShown(*popup->object(), true);
    popup->StartInAnimation();
}

void PopupHandler::forget(const PopupViewModel* popup) {
    std::erase_if(_requests, [popup](const Request& request) { return request.popup.get() == popup; });
    displayNext();
}

bool PopupHandler::isRequested(const PopupViewModel* popup) const {
    return std::ranges::any_of(_requests, [popup](const Request& request) { return request.popup.get() == popup; });
}

}
