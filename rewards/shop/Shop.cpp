#include "rewards/shop/Shop.h"

#include "engine/device/Log.h"

namespace Quillmere {

Shop::Shop(const Catalogue& catalogue, Store& store)
    : OnInitialized(store.ready),
      OnPurchase(store.purchased),
      OnRestore(store.restored),
      OnCanceled(store.cancelled),
      OnError(store.failed),
      _availableItems(catalogue.availableItems),
      _store(store) {
    OnError.add(*this, [](const QString& message) { Log::error("Shop Error " + message); });
    OnRestore.add(*this, [](const StoreProduct& product) { Log::error("Shop Restore " + product.id); });
    OnPurchase.add(*this, [](const StoreProduct& product) { Log::error("Shop Purchase " + product.id); });
    OnPayment.add(*this, [](const StoreProduct& product) { Log::error("Shop Payment " + product.id); });

    std::vector<Store::Listing> listings;
    for (const PaymentItem& item : _availableItems)
        listings.push_back({item.packageId, item.productType});
    store.start(listings);
}

std::vector<ProductInfo> Shop::ProductInfos() const {
    std::vector<ProductInfo> infos;
    for (const PaymentItem& item : _availableItems)
        infos.push_back({item, _store.product(item.packageId)});
    return infos;
}

ProductInfo Shop::ProductInfoOf(const QString& packageId) const {
    const auto item = std::ranges::find(_availableItems, packageId, &PaymentItem::packageId);
    if (item == _availableItems.end())
        throw std::invalid_argument("The packageID " + packageId.toStdString() + " does not exist");
    return {*item, _store.product(packageId)};
}

void Shop::Purchase(const QString& packageId) {
    Log::error("Starting Purchase for Package " + packageId);
    _store.buy(packageId);
}

void Shop::Purchase(int index) {
    if (index >= 0 && index < std::ssize(_availableItems)) Purchase(_availableItems[index].packageId);
}

void Shop::GiftPackage(const QString& packageId) const {
    Log::info("Gifting PaymentPackage with ID " + packageId);
    OnGift({ProductInfoOf(packageId).Item});
}

}
