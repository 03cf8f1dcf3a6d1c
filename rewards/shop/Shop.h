#pragma once

#include "engine/events/Guard.h"
#include "rewards/shop/ProductInfo.h"

namespace Quillmere {

/// Sells packages and gives them as gifts. Their contents are granted by GrantPurchase.
class Shop : public Listener {
public:
    /// An event that logs an exception of a listener and then calls the next one.
    class PaymentEvent {
    public:
        template<class Function>
        void add(const Listener& owner, Function function) {
            _event.add(owner, [function](const StoreProduct& product) { guarded([&] { function(product); }); });
        }
        template<class T, class Member>
        void add(T* listener, Member member) {
            add(*listener, std::bind_front(member, listener));
        }
        void operator()(const StoreProduct& product) const { _event(product); }

    private:
        Event<const StoreProduct&> _event;
    };

    Shop(const Catalogue& catalogue, Store& store);

    /// Throws for a package that is not sold.
    static QString PackageToID(PaymentPackage package) { return PackageKind::of(package).id; }

    bool IsInitialized() const { return _store.isReady(); }
    bool ChargesMoney() const { return _store.chargesMoney(); }

    /// All packages in the order of the catalogue.
    std::vector<ProductInfo> ProductInfos() const;
    /// Throws for an id that is not in the catalogue.
    ProductInfo ProductInfoOf(const QString& packageId) const;

    void Purchase(const QString& packageId);
    /// Purchases a package by its index in the catalogue. An invalid index is ignored.
    void Purchase(int index);
    /// Grants without a payment, VIP points or a save.
    void GiftPackage(const QString& packageId) const;

    /// Raised once for each transaction, after it was granted.
    PaymentEvent OnPayment;
    Event<const ProductInfo&> OnGift;
    Event<>& OnInitialized;
    Event<const StoreProduct&>& OnPurchase;
    Event<const StoreProduct&>& OnRestore;
    Event<>& OnCanceled;
    Event<const QString&>& OnError;

private:
    const std::vector<PaymentItem>& _availableItems;
    Store& _store;
};

}
