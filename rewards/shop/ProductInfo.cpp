#include "rewards/shop/ProductInfo.h"

#include "engine/device/Log.h"

namespace Quillmere {

PaymentPackage ProductInfo::Package() const {
    const PackageKind* kind = PackageKind::withId(ID());
    return kind ? kind->package : PaymentPackage::Unset;
}

QString ProductInfo::Name() const {
    if (!Product) return {};
    Log::info("ProductInfo:Name.get " + Product->title);
    const qsizetype bracket = Product->title.indexOf('(');
    return bracket > 0 ? Product->title.left(bracket - 1) : Product->title;
}

QString ProductInfo::Price() const {
    return Product ? (Product->currency + ' ' + Product->price).trimmed() : QString();
}

QString ProductInfo::BonusValue() const {
    return Item.bonusValue > Item.value ? QStringLiteral("+%1").arg(Item.bonusValue - Item.value) : QString();
}

QString ProductInfo::Discount() const {
    return Item.Discount() > 0 ? QStringLiteral("+%1%").arg(Item.Discount()) : QString();
}

}
