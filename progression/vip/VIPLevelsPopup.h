#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// The popup with the daily uses of each VIP level.
class VIPLevelsPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    INJECT(VIPLevelsPopup)
};

}
