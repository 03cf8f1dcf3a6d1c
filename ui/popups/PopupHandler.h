#pragma once

#include "engine/scene/Ref.h"
#include "ui/popups/PopupViewModel.h"

#include <vector>

namespace Quillmere {

/// Shows popups one at a time; the others wait hidden, in the order of their requests. Those that come over others
/// neither wait nor let others wait.
class PopupHandler : public Listener {
public:
    explicit PopupHandler(AsyncProcessor& processor) : _processor(processor) {}

    /// Every popup is shown by this. One like a popup that is open or waiting closes at once, so that a double tap
    /// opens nothing twice.
    void RequestDisplayPopup(PopupViewModel& popup);
    /// Closes a popup, or removes it from the queue if it was not shown yet.
    void RemovePopup(PopupViewModel* popup);

    /// Called when a screen covers the popups that were requested so far. Later popups do not wait for these until
    /// Uncover() is called.
    void Cover();
    void Uncover();

private:
    struct Request {
        Ref<PopupViewModel> popup;
        bool displayed = false;
        bool covered = false;

        bool holdsOthersUp() const { return displayed && !covered && !popup->ComesOverOthers(); }
    };

    void refuse(PopupViewModel& popup);
    void displayNext();
    Routine displayInNextFrame(Ref<PopupViewModel> popup);
    void forget(const PopupViewModel* popup);
    bool isRequested(const PopupViewModel* popup) const;

    AsyncProcessor& _processor;
    std::vector<Request> _requests;
};

}
