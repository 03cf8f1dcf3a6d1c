#pragma once

#include "core/configuration/Expression.h"
#include "core/observable/ObservableObject.h"
#include "engine/scene/Ref.h"
#include "ui/notifications/NotificationsData.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class Clock;
class ProducerData;

/// A short time in which tapping pays more. It is offered first, and runs on the real-time clock once it is active.
/// It is never saved.
class ActionEvent : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString Active = QStringLiteral("eventActive");
        static inline const QString CurrencyGained = QStringLiteral("CurrencyGained");
        static inline const QString AdBonus = QStringLiteral("AdBonus");
    };
    struct Terms {
        float Duration = 0;
        float BonusDurationFactor = 1;
        /// The chance that a tap on the target wins a diamond, before the first one was won.
        float DiamondChance = 0;
        /// The factor on that chance after x diamonds.
        Expression DiamondChanceReduction = "1";
        int WorkerBonus = 0;
        int LevelBonus = 0;
    };

    ActionEvent(ProducerData& target, Terms terms, const Clock& clock);

    const int Id;
    ProducerData& Target;
    const Terms Offered;
    Ref<PopupViewModel> CurrentPopup;
    NotificationsData::Request CurrentNotificationData;

    bool IsActive() const { return _active; }
    /// Activating the event starts its time and resets its gains.
    void SetActive(bool active);
    bool AdBonus() const { return _adBonus; }
    void SetAdBonus(bool granted);

    /// Seconds, with the bonus when it was granted.
    float Duration() const { return Offered.Duration * (_adBonus ? Offered.BonusDurationFactor : 1); }
    double StartTime() const { return _startTime; }
    double RemainingTime() const;
    bool IsTimeOut() const { return RemainingTime() <= 0; }

    int DiamondsGained() const { return _diamonds; }
    double MoneyGained() const { return _money; }
    double GloryGained() const { return _glory; }
    /// Only counts the gains. They are paid by the caller or by the producer's tick.
    void CountGains(double money, double glory, int diamonds);
    double CurrentDiamondChanceReduction() const { return Offered.DiamondChanceReduction.Evaluate(_diamonds); }
    double CurrentDiamondChance() const { return CurrentDiamondChanceReduction() * Offered.DiamondChance; }

private:
    const Clock& _clock;
    bool _active = false;
    bool _adBonus = false;
    double _startTime = 0;
    int _diamonds = 0;
    double _money = 0;
    double _glory = 0;
};

}
