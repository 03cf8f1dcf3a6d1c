#include "rewards/shop/PaymentItem.h"

#include "core/templates/ContentError.h"
#include "engine/data/EnumNames.h"
#include "engine/data/GeneralForm.h"
#include "rewards/bonuses/PremiumTimeService.h"

#include <cmath>

namespace Quillmere {

namespace {

constexpr auto catalogueFile = "shop.json";

constexpr PackageKind packageKinds[] = {
    {PaymentPackage::DiamondTiny, "com.tallowby.fernhallow.t5", PaymentType::DiamondPack},
    {PaymentPackage::DiamondSmall, "com.tallowby.fernhallow.t10", PaymentType::DiamondPack},
    {PaymentPackage::DiamondMedium, "com.tallowby.fernhallow.t20", PaymentType::DiamondPack},
    {PaymentPackage::DiamondLarge, "com.tallowby.fernhallow.t50", PaymentType::DiamondPack},
    {PaymentPackage::DiamondGigantic, "com.tallowby.fernhallow.t60", PaymentType::DiamondPack},
    {PaymentPackage::DiamondStarter, "com.tallowby.fernhallow.starterpack", PaymentType::DiamondPack},
    {PaymentPackage::DailyBonusCardsSmall, "com.tallowby.fernhallow.dailybonuscard.t1", PaymentType::DailyBonusCard},
    {PaymentPackage::DailyBonusCardsMedium, "com.tallowby.fernhallow.dailybonuscard.t2", PaymentType::DailyBonusCard},
    {PaymentPackage::DailyBonusCardsLarge, "com.tallowby.fernhallow.dailybonuscard.t3", PaymentType::DailyBonusCard},
    {PaymentPackage::PremiumSmall, "com.tallowby.fernhallow.premium.t1", PaymentType::PremiumTime},
    {PaymentPackage::PremiumMedium, "com.tallowby.fernhallow.premium.t2", PaymentType::PremiumTime},
    {PaymentPackage::PremiumForever, "com.tallowby.fernhallow.premium.t3", PaymentType::PremiumTime},
};

/// The fault of a catalogue item, or null when it is valid.
const char* faultOf(const PaymentItem& item) {
    const PackageKind* kind = PackageKind::withId(item.packageId);
    if (!kind) return "no package has this id";
    if (item.paymentType != kind->type) return "its paymentType is not that of its package";
    if (item.value <= 0 || item.bonusValue <= 0) return "value and bonusValue must be above 0";
    if (kind->package == PaymentPackage::PremiumForever && item.bonusValue < PremiumTimeService::SecondsOfForever)
        return "premium for ever needs a bonusValue of ten years or more";
    if (!ShippedFolder().has("pictures/shop/" + item.icon + ".svg")) return "its icon is no picture of the shop";
    for (const BonusItem& bonus : item.bonusItems)
        if (bonus.item == InventoryItemType::Unset || bonus.count <= 0) return "a bonus item needs a kind and a count";
    return nullptr;
}

}

int PaymentItem::Discount() const {
    return value > 0 ? int(std::nearbyint((float(bonusValue) / float(value) - 1) * 100)) : 0;
}

const char* PackageKind::icon() const {
    return type == PaymentType::DiamondPack ? "diamond" : type == PaymentType::PremiumTime ? "crown" : "gift";
}

std::span<const PackageKind> PackageKind::all() { return packageKinds; }

const PackageKind& PackageKind::of(PaymentPackage package) {
    const auto found = std::ranges::find(packageKinds, package, &PackageKind::package);
    if (found != std::end(packageKinds)) return *found;
    throw std::invalid_argument("The PaymentPackage " + enumName(package).toStdString() +
                                " is not handled by GetShopElementByPackage");
}

const PackageKind* PackageKind::withId(const QString& id) {
    const auto found = std::ranges::find_if(packageKinds, [&](const PackageKind& kind) { return id == kind.id; });
    return found == std::end(packageKinds) ? nullptr : found;
}

Catalogue Catalogue::read(const Folder& folder) try {
    auto catalogue = fromJson<Catalogue>(folder.read(catalogueFile));
    catalogue.check();
    return catalogue;
} catch (const JsonError& error) {
    throw ContentError(catalogueFile, error.what());
}

void Catalogue::check() const {
    for (const PaymentItem& item : availableItems)
        if (const char* fault = faultOf(item)) throw ContentError(catalogueFile, item.packageId + ": " + fault + '.');
    // Rewards and promotions may name any package.
    for (const PackageKind& kind : packageKinds)
        if (std::ranges::count(availableItems, QString(kind.id), &PaymentItem::packageId) != 1)
            throw ContentError(catalogueFile, QString(kind.id) + ": it must be listed exactly once.");
}

}
