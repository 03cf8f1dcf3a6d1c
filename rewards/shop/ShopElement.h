#pragma once

#include "engine/scene/Component.h"
#include "rewards/shop/PaymentItem.h"

#include <QVariantList>

namespace Quillmere {

class ConfigService;
class Localizer;
class Shop;
class VIPAccount;
struct ProductInfo;

/// The texts on a package's tile. Texts that do not apply are empty.
class ShopElement : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::PaymentPackage paymentPackage MEMBER _package NOTIFY packageChanged)
    Q_PROPERTY(Quillmere::PaymentType type MEMBER _type NOTIFY described)
    Q_PROPERTY(QString name MEMBER _name NOTIFY described)
    Q_PROPERTY(QString price MEMBER _price NOTIFY described)
    Q_PROPERTY(QString picture MEMBER _picture NOTIFY described)
    /// The icon of the package's contents.
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY described)
    /// Diamonds, days or cards, as the player reads it.
    Q_PROPERTY(QString amount MEMBER _amount NOTIFY described)
    Q_PROPERTY(QString bonus MEMBER _bonus NOTIFY described)
    Q_PROPERTY(QString discount MEMBER _discount NOTIFY described)
    Q_PROPERTY(QString ribbon MEMBER _ribbon NOTIFY described)
    /// The additional power-ups. Each has an `icon`, a `nameKey` and a `count`.
    Q_PROPERTY(QVariantList bonusItems MEMBER _bonusItems NOTIFY described)
    /// The text of its back.
    Q_PROPERTY(QString info MEMBER _info NOTIFY described)
    Q_PROPERTY(int vipPoints MEMBER _vipPoints NOTIFY vipChanged)
    /// The VIP level that the player reaches by this purchase; 0 when the level does not change.
    Q_PROPERTY(int vipLevelReached MEMBER _vipLevelReached NOTIFY vipChanged)
public:
    ShopElement();

    void Construct(Shop& shop, VIPAccount& vip, const ConfigService& config, const Localizer& localizer);

    Q_INVOKABLE void purchase();

signals:
    void packageChanged();
    void described();
    void vipChanged();

protected:
    INJECT(ShopElement)

private:
    void describe();
    void showVIP();
    QString amountText(const ProductInfo& info) const;
    QString getInfoText(const ProductInfo& info) const;

    Shop* _shop = nullptr;
    const VIPAccount* _vip = nullptr;
    const ConfigService* _config = nullptr;
    const Localizer* _localizer = nullptr;
    PaymentPackage _package = PaymentPackage::Unset;
    PaymentType _type = PaymentType::DiamondPack;
    QString _name, _price, _picture, _icon, _amount, _bonus, _discount, _ribbon, _info;
    QVariantList _bonusItems;
    int _vipPoints = 0;
    int _vipLevelReached = 0;
};

}
