#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// Shows what each VIP level allows.
class VIPLevelsPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    INJECT(VIPLevelsPopup)
};

}
