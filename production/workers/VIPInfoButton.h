#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;

/// Opens the list of VIP levels above the current popup or screen.
class VIPInfoButton : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(PopupCreationService& popups, PopupHandler& popupHandler);

    Q_INVOKABLE void open();

protected:
    INJECT(VIPInfoButton)

private:
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
};

}
