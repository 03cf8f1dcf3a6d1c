#pragma once

#include "engine/scene/Component.h"
#include "rewards/shop/PaymentItem.h"

#include <QVariantList>

namespace Quillmere {

class KingdomDataRepository;
class NavigationService;
class Shop;
class VIPAccount;
struct UserData;

/// The packages of one tab of the shop, in the order of their tiles.
class UIShop : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::PaymentType paymentType MEMBER _paymentType)
    /// A list of PaymentPackage, which is empty before the store is ready.
    Q_PROPERTY(QList<int> packages MEMBER _packages NOTIFY shown)
    Q_PROPERTY(Quillmere::PaymentPackage bestOffer MEMBER _bestOffer NOTIFY shown)
public:
    void Construct(Shop& shop, KingdomDataRepository& kingdom);

    void Show();

signals:
    void shown();

protected:
    INJECT(UIShop)

private:
    const Shop* _shop = nullptr;
    const UserData* _user = nullptr;
    PaymentType _paymentType = PaymentType::DiamondPack;
    QList<int> _packages;
    PaymentPackage _bestOffer = PaymentPackage::Unset;
};

/// Opens the tabs of the shop, and tells whether the shop charges money.
class ShopLink : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool trial MEMBER _trial NOTIFY constructed)
public:
    void Construct(NavigationService& navigation, const Shop& shop);

    Q_INVOKABLE void openPowerUps();
    Q_INVOKABLE void openDiamonds();
    Q_INVOKABLE void openPremium();
    Q_INVOKABLE void openDailyBonusCards();

signals:
    void constructed();

protected:
    INJECT(ShopLink)

private:
    NavigationService* _navigation = nullptr;
    bool _trial = false;
};

/// The player's way to the next VIP level.
class VIPProgress : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int level MEMBER _level NOTIFY changed)
    Q_PROPERTY(int points MEMBER _points NOTIFY changed)
    Q_PROPERTY(int target MEMBER _target NOTIFY changed)
    /// From 0 to 1.
    Q_PROPERTY(double progress MEMBER _progress NOTIFY changed)
    Q_PROPERTY(bool maximumReached MEMBER _maximumReached NOTIFY changed)
public:
    void Construct(VIPAccount& vip);

signals:
    void changed();

protected:
    INJECT(VIPProgress)

private:
    void update();

    const VIPAccount* _vip = nullptr;
    int _level = 0;
    int _points = 0;
    int _target = 0;
    double _progress = 0;
    bool _maximumReached = false;
};

}
