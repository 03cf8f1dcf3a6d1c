#pragma once

#include <functional>
#include <memory>

namespace Quillmere {

class DailyBonusCardData;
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

struct RetrainUse : PowerUpUse {
    double WorkersToRetrain;
};

struct EventfulDaysUse : PowerUpUse {
    float Seconds;
    bool UsingInTown;
};

/// The reward of a daily bonus card that is offered before its day.
struct DailyBonusOffer {
    std::shared_ptr<DailyBonusCardData> Card;
    int Index;
};

/// What a popup needs to win a manager over.
struct ManagerUnlock {
    const char* Option; ///< its texts are found by this name
    std::function<void()> SubmitAction;
    double DiamondCosts;
};

}
