#pragma once

#include "rewards/shop/PaymentItem.h"

namespace Quillmere {

/// An item of the catalogue with what the store says about it. Texts that do not apply are empty.
struct ProductInfo {
    const PaymentItem& Item;
    /// The store's data. No value for a gift, and before the store is ready.
    std::optional<StoreProduct> Product = {};

    const QString& ID() const { return Item.packageId; }
    PaymentPackage Package() const;
    bool IsStarterPack() const { return Package() == PaymentPackage::DiamondStarter; }
    bool IsPremiumForever() const { return Package() == PaymentPackage::PremiumForever; }

    /// The store's title without the game's name in brackets.
    QString Name() const;
    QString Price() const;
    QString Value() const { return QString::number(Item.bonusValue); }
    /// The bonus as text, such as "+20".
    QString BonusValue() const;
    /// The bonus in per cent as text, such as "+20%".
    QString Discount() const;

    bool operator==(const ProductInfo& other) const { return ID() == other.ID(); }
};

}
