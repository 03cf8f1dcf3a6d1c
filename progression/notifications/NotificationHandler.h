#pragma once

#include "engine/events/Event.h"
#include "engine/events/Listener.h"

#include <QStringList>

#include <vector>

namespace Quillmere {

class BossTownDatas;
class BossTownDataRepository;
class DailyBonusData;
class DailyBonusDataRepository;
class KingdomData;
class KingdomDataRepository;
class Lifecycle;
class Localizer;
class NotificationModule;
class ProductionBonusService;
class TownTemplateRepository;
struct BossTownTemplates;

/// Schedules the device's notifications about events while the game is closed. They are scheduled whenever the player
/// leaves, and cancelled while the game runs.
class NotificationHandler : public Listener {
public:
    static constexpr int ID_PRODUCTION_BONUS_EXPIRED = 6;
    static constexpr int ID_TOWN_FINISHED = 7;
    static constexpr int ID_BOSS_TOWN = 8;
    static constexpr int ID_DAILY_BONUS = 9;
    static constexpr int ID_BLUEPRINTS = 10;

    NotificationHandler(NotificationModule& module, Lifecycle& lifecycle, const Localizer& localizer,
                        const ProductionBonusService& productionBonus, KingdomDataRepository& kingdom,
                        const TownTemplateRepository& towns, BossTownDataRepository& bossTowns,
                        const BossTownTemplates& bossTownTemplates, DailyBonusDataRepository& dailyBonus);

    /// Called by the platform when the player has chosen an action of a notification. The game's own notifications have
    /// no actions.
    void OnAction(const QString& identifier) { OnNotificationAction(identifier); }
    Event<const QString&> OnNotificationAction;

private:
    struct Message {
        int id;
        QString text;
        double delay; ///< seconds
    };
    using Messages = std::vector<Message>;

    void sendNotifications();
    void cancelNotifications();

    void addReminders(Messages& messages) const;
    void addTowns(Messages& messages) const;
    void addProductionBonus(Messages& messages) const;
    void addBossTowns(Messages& messages) const;
    void addDailyBonus(Messages& messages) const;

    NotificationModule& _module;
    const Localizer& _localizer;
    const ProductionBonusService& _productionBonus;
    const KingdomData& _kingdom;
    const TownTemplateRepository& _towns;
    const BossTownDatas& _bossTowns;
    const BossTownTemplates& _bossTownTemplates;
    const DailyBonusData& _dailyBonus;
};

}
