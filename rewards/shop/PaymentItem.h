#pragma once

#include "core/kinds/InventoryItemType.h"
#include "core/kinds/PaymentPackage.h"
#include "engine/data/Describe.h"
#include "engine/platform/Store.h"
#include "engine/storage/Folder.h"

#include <span>

namespace Quillmere {

inline namespace PaymentTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(PaymentType)

/// The kinds of contents of a catalogue item.
enum class PaymentType { DiamondPack = 0, PremiumTime = 1, DailyBonusCard = 2 };
Q_ENUM_NS(PaymentType)

}

/// Power-ups that come with a package.
struct BonusItem {
    InventoryItemType item = InventoryItemType::Unset;
    int count = 0;

    DESCRIBE(item, count)
};

/// One item of the catalogue.
struct PaymentItem {
    PaymentType paymentType = PaymentType::DiamondPack;
    QString packageId;
    /// A picture of content/pictures/shop/.
    QString icon;
    Store::ProductType productType = Store::ProductType::Consumable;
    /// The amount without the bonus; it is only shown.
    int value = 0;
    /// The granted amount: diamonds, seconds of premium, or cards.
    int bonusValue = 0;
    std::vector<BonusItem> bonusItems;
    QString sleeveTextLocalizeKey;
    int vipValue = 0;

    /// Per cent on top of `value`.
    int Discount() const;

    DESCRIBE(paymentType, packageId, icon, productType, value, bonusValue, bonusItems, sleeveTextLocalizeKey, vipValue)
};

/// A package with its id in the store, and the kind of tile that shows it.
struct PackageKind {
    PaymentPackage package;
    const char* id;
    PaymentType type;

    /// The icon of its contents.
    const char* icon() const;

    static std::span<const PackageKind> all();
    /// Throws for a package that is not sold.
    static const PackageKind& of(PaymentPackage package);
    /// None for an unknown id.
    static const PackageKind* withId(const QString& id);
};

/// The items that the shop sells.
struct Catalogue {
    std::vector<PaymentItem> availableItems;

    /// Reads "shop.json". Throws a ContentError when it is invalid.
    static Catalogue read(const Folder& folder = ShippedFolder());
    void check() const;

    DESCRIBE(availableItems)
};

}
