#include "ui/popups/PopupHandler.h"

#include <algorithm>

namespace Quillmere {

void PopupHandler::RequestDisplayPopup(PopupViewModel& popup) {
    const auto isLike = [&](const Request& each) { return each.popup && !each.covered && each.popup->IsLike(popup); };
    if (std::ranges::any_of(_requests, isLike)) return refuse(popup);
    popup.OnClose.add(*this, [this, closed = &popup] { forget(closed); });
    const bool atOnce = popup.ComesOverOthers();
    _requests.push_back({.popup = &popup, .displayed = atOnce});
    if (atOnce) return popup.StartInAnimation();
    displayNext();
    if (!_requests.empty() && !_requests.back().displayed) setShown(*popup.object(), false);
}

/// Who waits for an answer of the popup is told that the player declined.
void PopupHandler::refuse(PopupViewModel& popup) {
    setShown(*popup.object(), false);
    popup.close();
    popup.Destruct();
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
    if (std::ranges::any_of(_requests, &Request::holdsOthersUp)) return;
    const auto next =
        std::ranges::find_if(_requests, [](const Request& each) { return !each.covered && !each.displayed; });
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
