#pragma once

#include "core/kinds/PaymentPackage.h"
#include "engine/platform/Store.h"
#include "rewards/shop/Transactions.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class Localizer;

/// Replaces the store where there is none. It charges and sends nothing, but its payments are handled like real ones.
class TrialStore : public Store {
public:
    static constexpr auto File = "open-payments.json";

    TrialStore(const DataFolder& folder, const Localizer& localizer, Routines& routines)
        : _payments(folder, File), _localizer(localizer), _routines(routines) {}

    void start(const std::vector<Listing>& catalogue) override;
    bool isReady() const override { return _ready; }
    std::optional<StoreProduct> product(const QString& id) const override;
    void buy(const QString& id) override;
    std::vector<StoreProduct> openPayments() const override;
    void confirm(const QString& transactionId) override { _payments.close(transactionId); }
    bool chargesMoney() const override { return false; }

    /// Raised when the player must be asked whether to take this product.
    Event<const QString&> asking;
    /// The player's answers: to take the product, or to cancel.
    void take(const QString& id);
    void cancel() const { cancelled(); }

private:
    Routine getReady();
    StoreProduct payment(const QString& id, const QString& transactionId) const;

    OpenTransactions _payments;
    const Localizer& _localizer;
    RoutineOwner _routines;
    QStringList _ids;
    bool _ready = false;
};

/// The popup of the trial store, which asks whether the player takes a package.
class TrialPurchase : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::PaymentPackage paymentPackage MEMBER _package NOTIFY constructed)
public:
    /// Shows the popup whenever the trial store asks.
    struct Presenter : Listener {
        Presenter(Container& game, TrialStore* store);

        Ref<TrialPurchase> sheet;
    };

    void Construct(TrialStore& store, const StoreProduct& product);

    Q_INVOKABLE void take();
    void close() override;

signals:
    void constructed();

protected:
    INJECT(TrialPurchase)

private:
    TrialStore* _store = nullptr;
    QString _id;
    PaymentPackage _package = PaymentPackage::Unset;
};

}
