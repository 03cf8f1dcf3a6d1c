/*
 * Builds the links between trades and blueprints once, in the constructor, and answers the
 * questions about boosts and claims from them. A claim is passed on as an event that names the
 * trade. A boost needs a claimed blueprint and a high enough output level; otherwise the factor is
 * 1, which changes nothing.
 */
#include "rewards/blueprints/ProducerBluePrintService.h"

#include "core/templates/ProducerTemplates.h"
#include "rewards/blueprints/BluePrintService.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"

namespace Quillmere {

ProducerBluePrintService::ProducerBluePrintService(const ProducerTemplates& templates,
                                                   const BluePrintService& bluePrints, const ConfigService& config)
    : _templates(templates), _config(config) {
    for (const auto& [type, described] : templates.Templates) {
        // A variant names another trade here and is skipped, so a claim is announced for the trade
        // itself and not once more for its variants.
        BluePrint* bluePrint = described.BluePrintType == type ? bluePrints.FindByID(described.BluePrintId) : nullptr;
        if (!bluePrint) continue;
        _links.set(type, bluePrint);
        bluePrint->OnClaim.add(*this, [this, trade = type](BluePrint&) { OnClaim(trade); });
    }
}

BluePrint* ProducerBluePrintService::FindByProducerType(ProducerType type) const {
    const auto* link = _links.find(type);
    return link ? *link : nullptr;
}

ProducerType ProducerBluePrintService::TradeOf(const BluePrint& bluePrint) const {
    // Several trades can share a blueprint; walking backwards finds the one linked last.
    for (const auto& [trade, linked] : _links | std::views::reverse)
        if (linked == &bluePrint) return trade;
    return ProducerType::Undefined;
}

bool ProducerBluePrintService::HasActiveBluePrint(ProducerType type) const {
    const BluePrint* bluePrint = FindByProducerType(type);
    return bluePrint && bluePrint->IsClaimed();
}

float ProducerBluePrintService::ProducerBoost(const ProducerData& producer) const {
    const ProducerTemplate* described = _templates.Templates.find(producer.ProducerTypeID);
    if (!described || !HasActiveBluePrint(described->BluePrintType)) return 1;
    // A variant takes the blueprint from the trade its template names, but the level from its own
    // type.
    const std::optional<int> level = boostedLevelOf(producer.ProducerTypeID);
    if (!level || producer.OutputLevel < *level) return 1;
    // The pointer cannot be null here, because HasActiveBluePrint has already found a claimed
    // blueprint for the same type.
    return FindByProducerType(described->BluePrintType)->Config.producerBoost;
}

std::optional<int> ProducerBluePrintService::GetVisualUpgradeLevel(const BluePrint& bluePrint) const {
    const ProducerType trade = TradeOf(bluePrint);
    return trade == ProducerType::Undefined ? std::nullopt : boostedLevelOf(trade);
}

std::optional<int> ProducerBluePrintService::boostedLevelOf(ProducerType type) const {
    const std::vector<int>& levels = _config.ProducerVisualUpgradeLevel(type);
    // A list too short to hold the entry at VisualUpgrade means there is no boosted level, and so
    // no boost.
    if (std::ssize(levels) <= VisualUpgrade) return {};
    return levels[VisualUpgrade];
}

}
