/*
 * Fills the properties of one package tile from the catalogue, the store, the localizer and the
 * VIP configuration. A new package or a store that becomes ready runs describe, which rewrites the
 * texts, emits described and ends in showVIP; a change of VIP points runs showVIP alone. While the
 * package is Unset, both leave the properties as they are.
 */
#include "rewards/shop/ShopElement.h"

#include "core/configuration/Config.h"
#include "engine/data/EnumNames.h"
#include "rewards/displays/RewardTemplate.h"
#include "rewards/shop/Shop.h"
#include "rewards/shop/VIPAccount.h"
#include "state/ConfigService.h"
#include "ui/texts/Localizer.h"

#include <limits>

namespace Quillmere {

ShopElement::ShopElement() {
    // QML may set the package before Construct has run, which is why describe checks for a missing
    // shop. The guard keeps an exception, as for an id outside the catalogue, from leaving the
    // slot.
    connect(this, &ShopElement::packageChanged, this, [this] { guarded([this] { describe(); }); });
}

void ShopElement::Construct(Shop& shop, VIPAccount& vip, const ConfigService& config, const Localizer& localizer) {
    _shop = &shop;
    _vip = &vip;
    _config = &config;
    _localizer = &localizer;
    shop.OnInitialized.add(this, &ShopElement::describe);
    vip.OnPointsChange.add(this, &ShopElement::showVIP);
    // Covers a package that was set before construction, whose signal found no shop yet.
    describe();
}

void ShopElement::purchase() { _shop->Purchase(Shop::PackageToID(_package)); }

void ShopElement::describe() {
    if (!_shop || _package == PaymentPackage::Unset) return;
    const ProductInfo info = _shop->ProductInfoOf(Shop::PackageToID(_package));
    const PaymentItem& item = info.Item;
    // Must be set before amountText and getInfoText are called, because both choose their text by
    // it.
    _type = item.paymentType;
    _name = info.Name();
    _price = info.Price();
    _picture = item.icon;
    _icon = PackageKind::of(_package).icon();
    _amount = amountText(info);
    _bonus = info.BonusValue();
    _discount = info.Discount();
    _ribbon = item.sleeveTextLocalizeKey.isEmpty() ? QString() : _localizer->Localize(item.sleeveTextLocalizeKey);
    _bonusItems.clear();
    for (const BonusItem& bonus : item.bonusItems)
        _bonusItems << QVariantMap{{"icon", RewardTemplate::Of(enumName(bonus.item)).RewardImage},
                                   {"nameKey", "powerup." + enumName(bonus.item)},
                                   {"count", bonus.count}};
    _info = getInfoText(info);
    emit described();
    showVIP();
}

void ShopElement::showVIP() {
    if (_package == PaymentPackage::Unset) return;
    const int* points = _config->Config().vipConfig.vIPPointsForPackages.find(Shop::PackageToID(_package));
    _vipPoints = points ? *points : 0;
    // Adds in 64 bits and caps the sum at the largest int, so that a huge number of points cannot
    // overflow.
    const qint64 sum = std::min<qint64>(qint64(_vip->Points()) + _vipPoints, std::numeric_limits<int>::max());
    const int reached = _vip->GetLevelForPoints(int(sum));
    _vipLevelReached = reached > _vip->GetLevelForPoints(_vip->Points()) ? reached : 0;
    emit vipChanged();
}

QString ShopElement::amountText(const ProductInfo& info) const {
    constexpr int secondsOfDay = 24 * 60 * 60;
    if (_type != PaymentType::PremiumTime) return info.Value();
    if (info.IsPremiumForever()) return _localizer->Localize("shop.premium.forever");
    // Integer division drops a part of a day: 604800 seconds give 7.
    return _localizer->Localize("shop.premium.days", {QString::number(info.Item.bonusValue / secondsOfDay)});
}

QString ShopElement::getInfoText(const ProductInfo& info) const {
    if (_type == PaymentType::PremiumTime) return _localizer->Localize("shop.premium.back");
    if (_type == PaymentType::DailyBonusCard) return _localizer->Localize("shop.dailyBonus.back");
    QString text = _localizer->Localize("shop.diamonds", {info.Value()}) + '\n';
    for (const BonusItem& bonus : info.Item.bonusItems) {
        const QString name = _localizer->Localize("powerup." + enumName(bonus.item));
        text += _localizer->Localize("shop.bonus", {QString::number(bonus.count), name}) + '\n';
    }
    return text;
}

}
