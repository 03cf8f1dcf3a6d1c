#pragma once

#include "engine/events/Event.h"

#include <QString>
#include <optional>
#include <vector>

namespace Quillmere {

/// A product as the store describes it.
struct StoreProduct {
    QString id;
    QString title = {};
    QString price = {};
    QString currency = {};      ///< ISO 4217
    QString transactionId = {}; ///< only of a payment
    double amount = 0;          ///< the price as a number of that currency
};

/// The store of a platform. A payment stays open, also over restarts, until the game confirms it.
class Store {
    Q_GADGET
public:
    enum class ProductType { Consumable, NonConsumable, Subscription };
    Q_ENUM(ProductType)

    struct Listing {
        QString id;
        ProductType type;
    };

    virtual ~Store() = default;

    /// Raises `ready` in a later frame.
    virtual void start(const std::vector<Listing>& catalogue) = 0;
    virtual bool isReady() const = 0;
    /// None before the store is ready, and for a product that it does not sell.
    virtual std::optional<StoreProduct> product(const QString& id) const = 0;
    /// Ends with `paid`, `cancelled` or `failed`.
    virtual void buy(const QString& id) = 0;
    virtual std::vector<StoreProduct> openPayments() const = 0;
    /// Closes a payment, once the player has received the product and the game is saved.
    virtual void confirm(const QString& transactionId) = 0;
    virtual bool chargesMoney() const { return true; }

    Event<> ready, cancelled;
    Event<const StoreProduct&> paid, purchased, restored;
    Event<const QString&> failed;
};

}
