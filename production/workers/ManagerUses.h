#pragma once

#include <functional>

namespace Quillmere {

class ManagerUseData;

/// The data of a popup before the use of a manager.
struct ManagerUse {
    ManagerUseData& UseData; ///< counts the uses of the day
    std::function<void()> SubmitAction;
};

struct PowerUpUse : ManagerUse {
    double DiamondCosts; ///< 0 when the player has the item
    bool CloseOnShopLoad;
};

/// The data of a popup that unlocks a manager.
struct ManagerUnlock {
    const char* Option; ///< the name in the keys of the popup's texts
    std::function<void()> SubmitAction;
    double DiamondCosts;
};

}
