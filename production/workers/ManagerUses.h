#pragma once

#include <functional>

namespace Quillmere {

class ManagerUseData;

/// What a popup needs before a manager sets to work.
struct ManagerUse {
    ManagerUseData& UseData; ///< counts the uses of the day
    std::function<void()> SubmitAction;
};

struct PowerUpUse : ManagerUse {
    double DiamondCosts; ///< 0 for who has the item
    bool CloseOnShopLoad;
};

/// What a popup needs to win a manager over.
struct ManagerUnlock {
    const char* Option; ///< its texts are found by this name
    std::function<void()> SubmitAction;
    double DiamondCosts;
};

}
