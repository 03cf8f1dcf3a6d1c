#include "rewards/displays/RewardDisplay.h"

#include "engine/data/EnumNames.h"
#include "engine/device/Log.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "rewards/displays/RewardTemplate.h"
#include "rewards/shop/PaymentItem.h"

namespace Quillmere {

namespace {

QString amountText(RewardType type, double amount, const CurrencyFormattingService& format) {
    if (type == RewardType::PremiumTime) return format.FormatCurrency(amount / 3600) + " h";
    return amount > 1 ? format.FormatCurrency(amount) : QString();
}

RewardDisplay displayOf(RewardType type, double amount, const CurrencyFormattingService& format) {
    const RewardTemplate& look = RewardTemplate::Of(type);
    return {.icon = look.RewardImage,
            .nameKey = look.LocalizationID + (amount > 1 ? ".names" : ".name"),
            .amount = amountText(type, amount, format),
            .count = amount,
            .type = type};
}

RewardDisplay displayOf(const PackageKind& kind) {
    return {.icon = kind.icon(), .nameKey = "shop.package." + enumName(kind.package), .amount = {}};
}

std::optional<RewardDisplay> displayOfPortraits(const QStringList& ids) {
    if (ids.size() > 2) Log::error("Giving more than one Profile Image is currently not supported.");
    if (ids.size() > 2 || ids.value(0).isEmpty()) return {};
    return RewardDisplay{.icon = "account", .nameKey = "reward.portrait.name", .amount = {}, .portraits = ids};
}

}

QVariantList RewardDisplay::Of(const RewardConfig& reward, const CurrencyFormattingService& format) {
    QVariantList displays;
    for (const auto& [type, amount] : reward.rewards)
        if (amount > 0) displays << QVariant::fromValue(displayOf(type, amount, format));
    const auto kinds = PackageKind::all();
    for (const PaymentPackage package : reward.packageRewards)
        if (const auto kind = std::ranges::find(kinds, package, &PackageKind::package); kind != kinds.end())
            displays << QVariant::fromValue(displayOf(*kind));
    if (const auto portraits = displayOfPortraits(reward.profileImageRewards))
        displays << QVariant::fromValue(*portraits);
    return displays;
}

}
