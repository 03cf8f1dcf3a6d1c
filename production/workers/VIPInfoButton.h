#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class PopupCreationService;

/// Opens the ladder of VIP levels over whatever is shown.
class VIPInfoButton : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(PopupCreationService& popups) { _popups = &popups; }

    Q_INVOKABLE void open();

protected:
    INJECT(VIPInfoButton)

private:
    PopupCreationService* _popups = nullptr;
    Ref<PopupViewModel> _ladder;
};

}
