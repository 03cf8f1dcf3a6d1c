#pragma once

#include "ui/popups/PopupHandler.h"

namespace Quillmere {

/// Stands on a screen that lies over popups: while it is shown, new popups do not wait for those beneath it.
class PopupCover : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(PopupHandler& popupHandler) { _popupHandler = &popupHandler; }

protected:
    INJECT(PopupCover)
    void enabled() override { _popupHandler->Cover(); }
    void disabled() override { _popupHandler->Uncover(); }

private:
    PopupHandler* _popupHandler = nullptr;
};

}
