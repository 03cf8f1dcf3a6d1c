/*
 * Fills the two popups that show a manager's plan, and creates them. Each create function bundles
 * the use data and the submit action into a ManagerUse and hands it to make together with the QML
 * look and the plan. Construct then sets the text of the costs before it shows the plan, because
 * show sends the one signal that covers both.
 */
#include "production/workers/ManagerPlanPopup.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/workers/ManagerPlan.h"
#include "state/towns/ProducerData.h"
#include "ui/popups/PopupCreationService.h"

#include <algorithm>

namespace Quillmere {

void ManagerPlanPopup::show(const ManagerPlan& plan) {
    // Sorting works on a copy, so the plan keeps the order in which its purchases are applied
    // later.
    auto purchases = plan.purchases;
    // The sort is stable: Farm 11, Mill 11, Bakery 4 becomes Bakery, Farm, Mill, with the equal
    // ones in plan order.
    std::ranges::stable_sort(purchases, {}, &ManagerPlan::Purchase::levels);
    for (const auto& [producer, levels, price] : purchases)
        _entries.append(QVariantMap{{"producerType", int(producer->ProducerTypeID)}, {"gain", gain(levels, price)}});
    emit planned();
}

void DistributeWorkersOfTownPopupViewModel::Construct(const ManagerUse& use, const ManagerPlan& plan,
                                                      const DailyUses& dailyUses, const ConfigService& config,
                                                      const CurrencyFormattingService& format) {
    askFor(use, dailyUses, config);
    showCosts(format.FormatCurrency(plan.costs));
    show(plan);
}

// Shows the price without decimals and ignores the number of levels, so a price of 12 reads "+
// 12".
QString DistributeWorkersOfTownPopupViewModel::gain(int, double price) const {
    return "+ " + QString::number(price, 'f', 0);
}

void TownMultiBuildPopupViewModel::Construct(const ManagerUse& use, const ManagerPlan& plan, const DailyUses& dailyUses,
                                             const ConfigService& config, const CurrencyFormattingService& format,
                                             const MessagingService& messages) {
    askFor(use, dailyUses, config);
    // Both started and tornDown use this pointer without a null check, so it must be set before
    // either runs.
    _messages = &messages;
    showCosts(format.FormatCurrency(plan.costs, true));
    show(plan);
}

void TownMultiBuildPopupViewModel::started() {
    ManagerPlanPopup::started();
    _messages->Broadcast(TownEvents::MaximizeEfficiencySelected, true);
}

void TownMultiBuildPopupViewModel::tornDown() { _messages->Broadcast(TownEvents::MaximizeEfficiencySelected, false); }

QString TownMultiBuildPopupViewModel::gain(int levels, double) const { return QStringLiteral("+ %1").arg(levels); }

PopupViewModel& PopupCreationService::CreateDistributeWorkersPopup(ManagerUseData& uses, ManagerPlan& plan,
                                                                   Action submit) {
    return make("DistributeWorkersPopupLook.qml", ManagerUse{uses, std::move(submit)}, plan);
}

// The action comes before the plan here, unlike in CreateDistributeWorkersPopup.
PopupViewModel& PopupCreationService::CreateMultiBuildPopup(ManagerUseData& uses, Action submit, ManagerPlan& plan) {
    return make("MultiBuildPopupLook.qml", ManagerUse{uses, std::move(submit)}, plan);
}

}
