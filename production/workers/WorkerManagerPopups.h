#pragma once

#include "production/workers/LimitedUsePopup.h"

namespace Quillmere {

class TimeFormattingService;
class WorkerManagerData;

/// The popup that offers to make all workers faster for some hours.
class UseWorkerManagerPopup : public UseManagerPopup {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString hours MEMBER _hours NOTIFY constructed)
    Q_PROPERTY(QString percent MEMBER _percent NOTIFY constructed)
public:
    void Construct(const ManagerUse& use, const DailyUses& dailyUses, const ConfigService& config);

signals:
    void constructed();

protected:
    INJECT(UseWorkerManagerPopup)

private:
    QString _hours;
    QString _percent;
};

/// The popup that shows how long the manager's bonus still runs.
class WorkerManagerAlreadyInUsePopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString timeLeft MEMBER _timeLeft NOTIFY timeLeftChanged)
public:
    void Construct(const WorkerManagerData& manager, const TimeFormattingService& format);

signals:
    void timeLeftChanged();

protected:
    INJECT(WorkerManagerAlreadyInUsePopup)
    void started() override { frame(0); }
    void frame(double seconds) override;

private:
    const WorkerManagerData* _manager = nullptr;
    const TimeFormattingService* _format = nullptr;
    QString _timeLeft;
};

}
