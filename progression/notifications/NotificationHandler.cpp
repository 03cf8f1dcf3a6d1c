/*
 * Turns the state of towns, bonuses and boss towns into local notifications when the game is
 * paused or quits, and withdraws them when it resumes. sendNotifications first cancels what is
 * scheduled, then lets each add method append messages with a delay in seconds, sorts them by
 * delay and passes them to the module. Events that are already over are left out. The delays are
 * computed once, at the moment of leaving, so each new departure has to build the whole list
 * again.
 */
#include "progression/notifications/NotificationHandler.h"

#include "core/templates/FeatureTemplates.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/device/Log.h"
#include "engine/window/Lifecycle.h"
#include "production/model/ProductionBonusService.h"
#include "progression/notifications/NotificationModule.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/texts/Localizer.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {
namespace {

/// The days after the last visit on which the player is reminded. Each day has its own text.
constexpr int ReminderDays[] = {1, 3, 7, 17, 41};
constexpr double SecondsBeforeBossTownReset = 3600;
constexpr QColor DefaultColor(0x8f, 0xbf, 0x6f);
constexpr int HourOfDailyBonus = 9;

// Negative once the moment has passed, which callers use to drop the event. The time comes from
// TimeSyncService, so every moment compared here has to be meant in that clock.
double secondsUntil(DateTime moment) { return totalSeconds(moment - TimeSyncService::Instance().Now()); }

/// The next morning at which the daily bonus is announced.
DateTime nextDailyBonusTime() {
    const QDate today = TimeSyncService::Instance().Today();
    const DateTime time(QDateTime(today, QTime(HourOfDailyBonus, 0)));
    // At 8:00 the result is today at 9:00, 3600 seconds away. At 10:00 it is tomorrow at 9:00, and
    // so it is at exactly 9:00, because the difference of 0 isn't positive. Adding a calendar day
    // instead of 86400 seconds keeps the hour when daylight saving time begins or ends.
    return secondsUntil(time) > 0 ? time : DateTime(QDateTime(today.addDays(1), QTime(HourOfDailyBonus, 0)));
}

// Tells whether a card's reward becomes claimable between now and the given moment. The card may
// be null. One that is claimable already is left out, since nothing changes for it. For a moment
// of 9:00 a reward due at 8:59 counts and one due at 9:00 doesn't, while a card that expires at
// exactly 9:00 still counts.
bool willBeClaimable(const DailyBonusData::Card& card, DateTime moment) {
    return card && !card->Expired && !card->DailyBonusClaimable && card->ExpiresOn.get() >= moment &&
           card->NextRewardOn.get() < moment;
}

}

NotificationHandler::NotificationHandler(NotificationModule& module, Lifecycle& lifecycle, const Localizer& localizer,
                                         const ProductionBonusService& productionBonus, KingdomDataRepository& kingdom,
                                         const TownTemplateRepository& towns, BossTownDataRepository& bossTowns,
                                         const BossTownTemplates& bossTownTemplates,
                                         DailyBonusDataRepository& dailyBonus)
    : _module(module),
      _localizer(localizer),
      _productionBonus(productionBonus),
      _kingdom(kingdom.Data()),
      _towns(towns),
      _bossTowns(bossTowns.Data()),
      _bossTownTemplates(bossTownTemplates),
      _dailyBonus(dailyBonus.Data()) {
    // Removes what an earlier run has left on the device, since the game is now running.
    cancelNotifications();
    lifecycle.paused.add(this, &NotificationHandler::sendNotifications);
    lifecycle.resumed.add(this, &NotificationHandler::cancelNotifications);
    // Quitting schedules as well, for a game that ends without having been paused.
    lifecycle.quitting.add(this, &NotificationHandler::sendNotifications);
}

void NotificationHandler::cancelNotifications() {
    // Relies on ids lying between 1 and ID_BLUEPRINTS, so no record of scheduled ones is needed. A
    // new id above that constant would not be cancelled unless the bound is raised too.
    for (int id = 1; id <= ID_BLUEPRINTS; ++id)
        _module.CancelLocalNotification(id);
    _module.ClearAllNotifications();
}

void NotificationHandler::sendNotifications() {
    // When the game ends during a pause, messages are already scheduled, so they are cancelled first.
    cancelNotifications();
    Messages messages;
    addReminders(messages);
    addTowns(messages);
    addProductionBonus(messages);
    addBossTowns(messages);
    addDailyBonus(messages);
    // Badges are numbered in the order of delivery, so the list must be sorted before the loop.
    // With a town finished in 90 seconds and the first reminder after a day, the town gets badge 1
    // and the reminder badge 2. Messages with equal delays keep the order in which they were
    // added.
    std::ranges::stable_sort(messages, {}, &Message::delay);
    const QString title = _localizer.Localize("app.title");
    for (int badge = 1; const Message& message : messages)
        _module.ScheduleLocalNotification({.id = message.id,
                                           .delay = message.delay,
                                           .title = title,
                                           .text = message.text,
                                           .badge = badge++,
                                           .color = DefaultColor});
}

void NotificationHandler::addReminders(Messages& messages) const {
    // The id counts up with the days and also selects the text: the first entry gives id 1,
    // "notification.1" and 86400 seconds, the fifth id 5 and 41 * 86400 = 3542400 seconds. A sixth
    // day would take id 6, which belongs to the production bonus.
    for (int id = 1; const int days : ReminderDays) {
        messages.push_back({id, _localizer.Localize(QStringLiteral("notification.%1").arg(id)), days * 86400.});
        ++id;
    }
}

void NotificationHandler::addTowns(Messages& messages) const {
    for (const TownData* town : _kingdom.GetTownDatas()) {
        const TownBuildData& building = *town->TownBuildData;
        // Rounded down to whole seconds, so 90.7 becomes 90, and 0.5 becomes 0 and is skipped
        // below.
        const double seconds = std::floor(secondsUntil(building.TimeTownBuildingIsFinished));
        // A town may be finished early for diamonds.
        if (building.ReadyToFinishBuild || seconds < 1) continue;
        const QString name = _localizer.Localize(_towns.GetTemplateOfLocation(town->LocationID)->NameLocalisationKey);
        messages.push_back({ID_TOWN_FINISHED, _localizer.Localize("notification.townconstruction", {name}), seconds});
    }
}

void NotificationHandler::addProductionBonus(Messages& messages) const {
    // The same rounding as for towns drops a bonus that has expired or has less than a second
    // left.
    const double seconds = std::floor(secondsUntil(_productionBonus.BonusExpirationDate()));
    if (seconds < 1) return;
    const QString factor = QString::number(_productionBonus.ValueIfBonusActive);
    messages.push_back(
        {ID_PRODUCTION_BONUS_EXPIRED, _localizer.Localize("notification.productionbonus", {factor}), seconds});
}

void NotificationHandler::addBossTowns(Messages& messages) const {
    for (const auto& town : _bossTowns.Data()) {
        const double seconds = secondsUntil(town->TimeOfReset);
        if (!town->Active || seconds <= 0) continue;
        const BossTownTemplate& texts = _bossTownTemplates.GetTemplateOf(town->BossTownType);
        messages.push_back(
            {ID_BOSS_TOWN, _localizer.Localize(texts.ResetedPushNotificationLocalisationKey), std::floor(seconds)});
        // The warning needs at least an hour before the reset. With 7200 seconds left the reset is
        // announced after 7200 and the warning after 3600; with 1800 left only the reset is
        // announced. The warning is appended second, but sorting by delay puts it first.
        if (seconds < SecondsBeforeBossTownReset) continue;
        const double delay = std::floor(seconds - SecondsBeforeBossTownReset);
        messages.push_back({ID_BOSS_TOWN, _localizer.Localize(texts.ResetTimePushNotificationLocalisationKey), delay});
        Log::info("Local Notification of Boss Town reset in " + QString::number(delay, 'f', 0));
    }
}

void NotificationHandler::addDailyBonus(Messages& messages) const {
    const DateTime time = nextDailyBonusTime();
    const auto claimable = [time](const DailyBonusData::Card& card) { return willBeClaimable(card, time); };
    // One message stands for all cards, however many become claimable by then.
    if (std::ranges::any_of(_dailyBonus.BoughtDailyBonusCards(), claimable) ||
        claimable(_dailyBonus.MonthlyDailyBonusCard))
        messages.push_back(
            {ID_DAILY_BONUS, _localizer.Localize("localNotification.dailyBonusClaimable.message"), secondsUntil(time)});
}

}
