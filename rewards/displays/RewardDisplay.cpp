#include "rewards/displays/RewardDisplay.h"

#include "production/formatting/CurrencyFormattingService.h"
#include "rewards/displays/RewardTemplate.h"

namespace Quillmere {

namespace {

QString amountText(RewardType type, double amount, const CurrencyFormattingService& format) {
    if (type == RewardType::PremiumTime) return format.FormatCurrency(amount / 3600) + " h";
    return amount > 1 ? format.FormatCurrency(amount) : QString();
}

}

QVariantList RewardDisplay::Of(const RewardConfig& reward, const CurrencyFormattingService& format) {
    QVariantList displays;
    for (const auto& [type, amount] : reward.rewards) {
        if (!(amount > 0)) continue;
        const RewardTemplate& look = RewardTemplate::Of(type);
        displays << QVariant::fromValue(
            RewardDisplay{look.RewardImage, look.LocalizationID, amountText(type, amount, format), amount, type});
    }
    return displays;
}

}
