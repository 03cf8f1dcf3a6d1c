#pragma once

#include "engine/events/Event.h"
#include "engine/scene/Ref.h"
#include "state/features/DailyBonusData.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class LoadingSceneData;
class MessagingService;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class UnlockConditionsTemplateRepository;

/// Shows the monthly card to who comes to the map while a reward waits on it, but not every time.
class MonthlyDailyBonusCardShowChecker : public Listener {
public:
    struct Settings {
        double ShowPopupAgainAfterHours = 23;
        /// The founding of the town that brings the card is to be seen first.
        double SecondsAfterUnlock = 3;
    };

    MonthlyDailyBonusCardShowChecker(DailyBonusDataRepository& dailyBonus, KingdomDataRepository& kingdom,
                                     const LoadingSceneData& loading, MessagingService& messages,
                                     const UnlockConditionsTemplateRepository& gates, PopupCreationService& popups,
                                     PopupHandler& popupHandler, const Settings& settings);
    void Initialize();
    void Tick();

private:
    void onKingdomLoaded() { _arrived = true; }
    bool shouldShow() const;
    void show();

    DailyBonusData& _dailyBonus;
    const KingdomData& _kingdom;
    const LoadingSceneData& _loading;
    MessagingService& _messages;
    const UnlockConditionsTemplateRepository& _gates;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    const Settings& _settings;

    Subscription _gate;
    std::optional<DateTime> _firstShowing;
    bool _arrived = false; ///< on the map
    Ref<PopupViewModel> _currentCardPopup;
};

}
