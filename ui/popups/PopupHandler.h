#pragma once

#include "engine/scene/Ref.h"
#include "ui/popups/PopupViewModel.h"

#include <deque>

namespace Quillmere {

/// Shows popups one at a time; the others wait hidden, in the order of their requests.
class PopupHandler : public Listener {
public:
    explicit PopupHandler(AsyncProcessor& processor) : _processor(processor) {}

    void RequestDisplayPopup(PopupViewModel& popup);
    /// Closes a popup, also one that was never shown.
    void RemovePopup(PopupViewModel* popup);

private:
    void display(PopupViewModel& popup);
    Routine displayInNextFrame(Ref<PopupViewModel> popup);
    void displayNext();

    AsyncProcessor& _processor;
    Ref<PopupViewModel> _current;
    std::deque<Ref<PopupViewModel>> _queued;
};

}
