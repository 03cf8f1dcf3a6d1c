#pragma once

#include "state/towns/TownSideRecords.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ConfigService;
class CurrencyFormattingService;
class HeldCounters;
class OfflineTimeService;
class PremiumTimeService;
class TimeFormattingService;
class TownData;

/// The popup with a town's earnings during the player's absence, which are paid when it closes. An advert increases
/// them.
class OfflineTimePopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString time MEMBER _time NOTIFY changed)
    Q_PROPERTY(QString money MEMBER _money NOTIFY changed)
    Q_PROPERTY(QString glory MEMBER _glory NOTIFY changed)
    Q_PROPERTY(bool boosted READ IsAdBonus NOTIFY changed)
    Q_PROPERTY(QString boostText MEMBER _boostText NOTIFY changed)
    Q_PROPERTY(QString factorText MEMBER _factorText NOTIFY changed)
    Q_PROPERTY(double boostCosts MEMBER _boostCosts NOTIFY changed)
public:
    void Construct(TownData& town, OfflineTimeService& offlineTime, const PremiumTimeService& premium,
                   const ConfigService& config, const CurrencyFormattingService& format,
                   const TimeFormattingService& timeFormat, HeldCounters& counters);

    bool IsAdBonus() const { return _given.has_value(); }
    /// Pays the increased earnings at once, for the game may end before the popup closes. The displayed counters are
    /// updated when the player collects them.
    Q_INVOKABLE void boost();
    /// Pays the town, however the popup is closed.
    void close() override;

signals:
    void changed();
    void collected();

protected:
    INJECT(OfflineTimePopupViewModel)
    void created() override;
    void started() override { updateUI(); }
    void frame(double seconds) override;
    void tornDown() override;

private:
    void updateUI();
    double boostCosts() const;

    TownData* _town = nullptr;
    OfflineTimeService* _offlineTime = nullptr;
    const PremiumTimeService* _premium = nullptr;
    const ConfigService* _config = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    const TimeFormattingService* _timeFormat = nullptr;
    HeldCounters* _counters = nullptr;
    /// The earnings that the boost has already paid. No value before it was bought.
    std::optional<OfflineTimeData> _given;
    QString _time;
    QString _money;
    QString _glory;
    QString _boostText;
    QString _factorText;
    double _boostCosts = 0;
};

}
