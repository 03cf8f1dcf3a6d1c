#pragma once

#include "online/tracking/AttributionTracker.h"
#include "rewards/shop/Shop.h"

namespace Quillmere {

/// Tracks every payment for a package of the catalogue. It is not bound without a tracker, as in tests and the
/// simulation.
class PurchaseTracking : public Listener {
public:
    PurchaseTracking(Shop& shop, AttributionTracker* tracker) : _shop(shop), _tracker(tracker) {
        if (tracker) shop.OnPayment.add(this, &PurchaseTracking::TrackPurchase);
    }

private:
    void TrackPurchase(const StoreProduct& paid) const {
        const std::vector<ProductInfo> infos = _shop.ProductInfos();
        const auto info = std::ranges::find(infos, paid.id, &ProductInfo::ID);
        if (info == infos.end() || !info->Product) return;
        _tracker->Track(
            PurchaseAttributionTrackable{{info->Product->amount, info->Product->currency, paid.transactionId}});
    }

    const Shop& _shop;
    AttributionTracker* _tracker;
};

}
