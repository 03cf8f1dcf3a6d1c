#pragma once

#include "production/workers/LimitedUsePopup.h"

namespace Quillmere {

class TimeFormattingService;

struct EventfulDaysUse : PowerUpUse {
    float Seconds;
    bool UsingInTown;
};

/// The popup before the use of eventful days.
class UseEventfulDaysPopup : public UsePowerUpPopup {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString time MEMBER _time NOTIFY constructed)
    Q_PROPERTY(bool inTown MEMBER _inTown NOTIFY constructed)
public:
    void Construct(const EventfulDaysUse& use, const DailyUses& dailyUses, const MessagingService& messages,
                   const TimeFormattingService& format);

signals:
    void constructed();

protected:
    INJECT(UseEventfulDaysPopup)

private:
    QString _time;
    bool _inTown = true;
};

}
