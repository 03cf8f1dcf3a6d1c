/*
 * Plays the part of a store without charging: buy raises asking, the popup answers with take or
 * cancel, and take records the payment before it raises paid. The payment stays open until confirm
 * removes it, so a later run can still grant it.
 */
#include "rewards/shop/TrialStore.h"

#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "engine/storage/Folder.h"
#include "rewards/shop/PaymentItem.h"
#include "ui/popups/PopupHandler.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

void TrialStore::start(const std::vector<Listing>& catalogue) {
    for (const Listing& listing : catalogue)
        _ids << listing.id;
    _routines.start(getReady());
}

Routine TrialStore::getReady() {
    // Lets start return before ready is raised. The flag is set first because product returns
    // nothing without it.
    co_await nextFrame();
    _ready = true;
    ready();
}

std::optional<StoreProduct> TrialStore::product(const QString& id) const {
    const PackageKind* kind = PackageKind::withId(id);
    if (!_ready || !kind || !_ids.contains(id)) return {};
    return StoreProduct{id, _localizer.Localize("shop.package." + enumName(kind->package)),
                        _localizer.Localize("shop.trial.price")};
}

void TrialStore::buy(const QString& id) { product(id) ? asking(id) : failed("The store does not sell " + id); }

void TrialStore::take(const QString& id) {
    QString transactionId;
    try {
        // The payment must be on disk before paid is raised; if writing fails, failed is raised
        // and nothing is granted.
        transactionId = _payments.open(id);
    } catch (const FileError& error) {
        return failed(error.what());
    }
    paid(payment(id, transactionId));
}

std::vector<StoreProduct> TrialStore::openPayments() const {
    std::vector<StoreProduct> open;
    for (const auto& [transactionId, id] : _payments.all())
        open.push_back(payment(id, transactionId));
    return open;
}

StoreProduct TrialStore::payment(const QString& id, const QString& transactionId) const {
    // An unknown id, or a store that is not ready yet, still yields a product with its id, so no
    // open payment is dropped.
    StoreProduct paidFor = product(id).value_or(StoreProduct{id});
    paidFor.transactionId = transactionId;
    return paidFor;
}

TrialPurchase::Presenter::Presenter(Container& game, TrialStore* store) {
    if (!store) return;
    store->asking.add(*this, [this, &game](const QString& id) {
        if (sheet) sheet->close();
        sheet = &create<TrialPurchase>(game, "TrialPurchaseLook.qml", nullptr, StoreProduct{id});
        game.get<PopupHandler>().RequestDisplayPopup(*sheet);
    });
}

void TrialPurchase::Construct(TrialStore& store, const StoreProduct& product) {
    _store = &store;
    _id = product.id;
    // Needs a known id; buy raises asking only after product has found its kind.
    _package = PackageKind::withId(_id)->package;
    emit constructed();
}

void TrialPurchase::take() {
    // A second tap during the closing animation must not pay again.
    if (isClosing()) return;
    StartOutAnimation();
    _store->take(_id);
}

void TrialPurchase::close() {
    if (isClosing()) return;
    StartOutAnimation();
    _store->cancel();
}

}
