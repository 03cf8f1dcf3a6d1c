#include "rewards/shop/GrantPurchase.h"

#include "core/configuration/Config.h"
#include "rewards/shop/PackageGranter.h"
#include "rewards/shop/Shop.h"
#include "rewards/shop/Transactions.h"
#include "rewards/shop/VIPAccount.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <limits>

namespace Quillmere {

GrantPurchase::GrantPurchase(Shop& shop, Store& store, Transactions& transactions, const PackageGranter& packages,
                             VIPAccount& vip, KingdomDataRepository& kingdom, const ConfigService& config)
    : _shop(shop),
      _store(store),
      _transactions(transactions),
      _packages(packages),
      _vip(vip),
      _user(kingdom.Data().UserData),
      _config(config) {
    shop.OnGift.add(*this, [this](const ProductInfo& gift) { _packages.grant(gift); });
    store.paid.add(this, &GrantPurchase::grantPayment);
    store.ready.add(this, &GrantPurchase::GrantOpenPayments);
}

void GrantPurchase::GrantOpenPayments() {
    if (!_store.isReady()) return;
    for (const StoreProduct& product : _store.openPayments())
        grantPayment(product);
}

/// Grants a payment. One that fails is logged and stays open, so that a later version of the game can grant it.
void GrantPurchase::grantPayment(const StoreProduct& product) {
    const auto grantAll = [&] {
        const ProductInfo info = _shop.ProductInfoOf(product.id);
        _packages.grant(info);
        _user.StarterPackPurchased |= info.IsStarterPack();
        _user.IsPremiumForeverPurchased |= info.IsPremiumForever();
        guarded([&] { grantVIPPoints(info); });
    };
    const auto confirm = [this, id = product.transactionId] { _store.confirm(id); };
    guarded([&] {
        if (_transactions.settle(product.transactionId, grantAll, confirm)) _shop.OnPayment(product);
    });
}

void GrantPurchase::grantVIPPoints(const ProductInfo& info) const {
    const int* points = _config.Config().vipConfig.vIPPointsForPackages.find(info.ID());
    if (!points) return Log::warning("No VIP points are configured for " + info.ID());
    _vip.SetPoints(int(std::min<qint64>(qint64(_vip.Points()) + *points, std::numeric_limits<int>::max())));
}

}
