#pragma once

#include "production/workers/LimitedUsePopup.h"
#include "rewards/timewarps/TimeWarp.h"

namespace Quillmere {

class CurrencyFormattingService;

/// The gains of a time warp as texts, for looks.
struct TimeWarpFigures {
    Q_GADGET
    Q_PROPERTY(bool wholeRegion MEMBER wholeRegion)
    Q_PROPERTY(QString place MEMBER place)
    Q_PROPERTY(QString hours MEMBER hours)
    Q_PROPERTY(QString towns MEMBER towns)
    Q_PROPERTY(QString money MEMBER money)
    Q_PROPERTY(QString glory MEMBER glory)
public:
    TimeWarpFigures() = default;
    TimeWarpFigures(const TimeWarp& warp, const CurrencyFormattingService& format);
    bool operator==(const TimeWarpFigures&) const = default;

    bool wholeRegion = false;
    QString place; ///< the key of the town's or region's name
    QString hours;
    QString towns;
    QString money;
    QString glory;
};

/// The popup before a time warp.
class TimeWarpPopup : public UsePowerUpPopup {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::TimeWarpFigures warp MEMBER _warp NOTIFY constructed)
public:
    void Construct(const TimeWarpUse& use, const DailyUses& dailyUses, MessagingService& messages,
                   const CurrencyFormattingService& format);

signals:
    void constructed();

protected:
    INJECT(TimeWarpPopup)
    void started() override;
    void tornDown() override;

private:
    InventoryItemType _item = InventoryItemType::Unset;
    const MessagingService* _messages = nullptr;
    TimeWarpFigures _warp;
};

/// The popup after a time warp. It pays the gains, however it is closed.
class AfterTimeWarpPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::TimeWarpFigures warp MEMBER _warp NOTIFY constructed)
public:
    void Construct(const TimeWarpGain& gain, const MessagingService& messages, const CurrencyFormattingService& format);

    void close() override;

signals:
    void constructed();
    void collected();

protected:
    INJECT(AfterTimeWarpPopup)

private:
    std::function<void()> _submitAction;
    const MessagingService* _messages = nullptr;
    TimeWarpFigures _warp;
};

}
