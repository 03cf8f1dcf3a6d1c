#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class EventfulDaysService;
class TimeFormattingService;

/// The countdown of the eventful days, for looks.
class EventfulDaysTimer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool running MEMBER _running NOTIFY changed)
    Q_PROPERTY(QString timeLeft MEMBER _timeLeft NOTIFY changed)
public:
    void Construct(EventfulDaysService& eventfulDays, const TimeFormattingService& format);

signals:
    void changed();
    /// Emitted when the eventful days were started or extended.
    void extended();

protected:
    INJECT(EventfulDaysTimer)
    void started() override { frame(0); }
    void frame(double seconds) override;

private:
    const EventfulDaysService* _eventfulDays = nullptr;
    const TimeFormattingService* _format = nullptr;
    bool _running = false;
    QString _timeLeft;
};

}
