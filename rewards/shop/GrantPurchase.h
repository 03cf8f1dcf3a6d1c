#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class PackageGranter;
class Shop;
class Store;
class Transactions;
class VIPAccount;
struct ProductInfo;
struct StoreProduct;
struct UserData;

/// Grants the contents of packages that were paid for or given as gifts. It needs no open screen.
class GrantPurchase : public Listener {
public:
    GrantPurchase(Shop& shop, Store& store, Transactions& transactions, const PackageGranter& packages, VIPAccount& vip,
                  KingdomDataRepository& kingdom, const ConfigService& config);

    /// Grants payments that were made while no game was loaded.
    void GrantOpenPayments();

private:
    void grantPayment(const StoreProduct& product);
    void grantVIPPoints(const ProductInfo& info) const;

    Shop& _shop;
    Store& _store;
    Transactions& _transactions;
    const PackageGranter& _packages;
    VIPAccount& _vip;
    UserData& _user;
    const ConfigService& _config;
};

}
