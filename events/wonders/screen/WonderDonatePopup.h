#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class WonderRepository;
class WonderService;

/// The donation of one button of the popup.
struct DonationOffer {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(double amount MEMBER amount)
    Q_PROPERTY(bool affordable MEMBER affordable)
public:
    double amount = 0;
    bool affordable = false;

    bool operator==(const DonationOffer&) const = default;

    /// Makes an offer for each bound: as much of the stock as possible up to this bound, but more than the bound
    /// before.
    static QList<DonationOffer> Of(const std::vector<double>& bounds, double stock);
};

/// Offers a few sizes of donation, as long as the season runs.
class WonderDonatePopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<Quillmere::DonationOffer> offers MEMBER _offers NOTIFY changed)
    Q_PROPERTY(bool usesLeft MEMBER _usesLeft NOTIFY changed)
    /// Whether a donation is being sent.
    Q_PROPERTY(bool saving MEMBER _saving NOTIFY changed)
public:
    void Construct(WonderRepository& wonders, WonderService& service, KingdomDataRepository& kingdom);

    Q_INVOKABLE void donate(int index);
    void close() override;

signals:
    void changed();
    void donated(int index, double amount);
    void failed();

protected:
    INJECT(WonderDonatePopup)
    void created() override { show(); }
    void frame(double seconds) override;
    void back() override { StartOutAnimation(); }

private:
    void show();
    Routine give(int index, double amount);

    WonderRepository* _wonders = nullptr;
    WonderService* _service = nullptr;
    KingdomData* _kingdom = nullptr;
    int _seasonID = 0;
    QList<DonationOffer> _offers;
    bool _usesLeft = false;
    bool _saving = false;
};

}
