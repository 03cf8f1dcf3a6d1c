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

/// Shows the monthly card when the player opens the map while a reward can be claimed, but at most once in some hours.
class MonthlyDailyBonusCardShowChecker : public Listener {
public:
    struct Settings {
        double ShowPopupAgainAfterHours = 23;
        /// The delay of the first card, so that the player first sees the new town that has unlocked it.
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
    bool _arrived = false; ///< the player has just opened the map
    Ref<PopupViewModel> _currentCardPopup;
};

}
