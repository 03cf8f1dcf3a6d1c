/*
 * Declares a shared base for popups that preview a plan, and one popup for each of the two
 * managers. The base turns the purchases into a list for QML and leaves the wording of each gain
 * to the derived class through gain. Each Construct takes the plan and the services it needs.
 */
#pragma once

#include "production/workers/LimitedUsePopup.h"

#include <QVariantList>

namespace Quillmere {

class CurrencyFormattingService;
class MessagingService;
struct ManagerPlan;

/// The popup that shows a manager's plan before it is applied.
class ManagerPlanPopup : public UseManagerPopup {
    Q_OBJECT
    QML_ANONYMOUS
    /// The producers that gain by the plan (`producerType`) and how much (`gain`), the smallest gain first.
    Q_PROPERTY(QVariantList entries MEMBER _entries NOTIFY planned)
    Q_PROPERTY(QString costs MEMBER _costs NOTIFY planned)

signals:
    // Notifies QML of both properties at once, so both must be set before it is emitted.
    void planned();

protected:
    void show(const ManagerPlan& plan);
    // Sends no signal itself; the text reaches QML with the signal from show, which has to follow.
    void showCosts(const QString& costs) { _costs = costs; }
    virtual QString gain(int levels, double price) const = 0;

private:
    QVariantList _entries;
    QString _costs;
};

class DistributeWorkersOfTownPopupViewModel : public ManagerPlanPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const ManagerUse& use, const ManagerPlan& plan, const DailyUses& dailyUses,
                   const ConfigService& config, const CurrencyFormattingService& format);

protected:
    INJECT(DistributeWorkersOfTownPopupViewModel)
    QString gain(int levels, double price) const override;
};

class TownMultiBuildPopupViewModel : public ManagerPlanPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const ManagerUse& use, const ManagerPlan& plan, const DailyUses& dailyUses,
                   const ConfigService& config, const CurrencyFormattingService& format,
                   const MessagingService& messages);

protected:
    INJECT(TownMultiBuildPopupViewModel)
    void started() override;
    void tornDown() override;
    QString gain(int levels, double price) const override;

private:
    // Not owned, and null until Construct has run.
    const MessagingService* _messages = nullptr;
};

}
