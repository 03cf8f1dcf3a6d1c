#include "production/workers/ManagerPlanPopup.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/workers/ManagerPlan.h"
#include "state/towns/ProducerData.h"
#include "ui/popups/PopupCreationService.h"

#include <algorithm>

namespace Quillmere {

void ManagerPlanPopup::show(const ManagerPlan& plan, const ProducerTemplateRepository& templates) {
    auto purchases = plan.purchases;
    std::ranges::stable_sort(purchases, {}, &ManagerPlan::Purchase::levels);
    for (const auto& [producer, levels, price] : purchases)
        _entries.append(QVariantMap{
            {"nameKey", templates.GetTemplateOfLocation(producer->ProducerTypeID)->NameLocalisationKey},
            {"gain", gain(levels, price)},
        });
    emit planned();
}

void DistributeWorkersOfTownPopupViewModel::Construct(const ManagerUse& use, const ManagerPlan& plan,
                                                      const DailyUses& dailyUses, const ConfigService& config,
                                                      const ProducerTemplateRepository& templates,
                                                      const CurrencyFormattingService& format) {
    askFor(use, dailyUses, config);
    showCosts(format.FormatCurrency(plan.costs));
    show(plan, templates);
}

QString DistributeWorkersOfTownPopupViewModel::gain(int, double price) const {
    return "+ " + QString::number(price, 'f', 0);
}

void TownMultiBuildPopupViewModel::Construct(const ManagerUse& use, const ManagerPlan& plan, const DailyUses& dailyUses,
                                             const ConfigService& config, const ProducerTemplateRepository& templates,
                                             const CurrencyFormattingService& format,
                                             const MessagingService& messages) {
    askFor(use, dailyUses, config);
    _messages = &messages;
    showCosts(format.FormatCurrency(plan.costs, true));
    show(plan, templates);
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

PopupViewModel& PopupCreationService::CreateMultiBuildPopup(ManagerUseData& uses, Action submit, ManagerPlan& plan) {
    return make("MultiBuildPopupLook.qml", ManagerUse{uses, std::move(submit)}, plan);
}

}
