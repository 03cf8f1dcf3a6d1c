#pragma once

#include "engine/events/Guard.h"
#include "rewards/shop/ProductInfo.h"

namespace Quillmere {

/// The packages that the player can buy or be given. GrantPurchase turns them into what they hold.
class Shop : public Listener {
public:
    /// An event whose listeners cannot stop each other: an exception is logged, and the next one is called.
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

    /// In the catalogue's order.
    std::vector<ProductInfo> ProductInfos() const;
    /// Throws for an id that is not in the catalogue.
    ProductInfo ProductInfoOf(const QString& packageId) const;

    void Purchase(const QString& packageId);
    /// By its place in the catalogue. Nothing happens for a place outside of it.
    void Purchase(int index);
    /// Grants without a payment, VIP points or a save.
    void GiftPackage(const QString& packageId) const;

    /// Once for each transaction, after it was granted.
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
