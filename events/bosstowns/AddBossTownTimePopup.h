#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class BossTownData;
class BossTownService;
class ConfigService;
struct BossTownTemplates;

/// The popup that sells more time for the run in a boss town, or for the next run. An offer for the current run closes
/// when the run ends.
class AddBossTownTimePopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString textKey MEMBER _textKey NOTIFY changed)
    Q_PROPERTY(QString hours MEMBER _hours NOTIFY changed)
    Q_PROPERTY(double costs MEMBER _costs NOTIFY changed)
    Q_PROPERTY(QString trackingId MEMBER _trackingId NOTIFY changed)
public:
    void Construct(BossTownData& bossTown, const ConfigService& config, const BossTownService& service,
                   const BossTownTemplates& templates);

    /// Called when the price has been paid.
    Q_INVOKABLE void take();

signals:
    void changed();

protected:
    INJECT(AddBossTownTimePopup)

private:
    void closeAfterRun();

    BossTownData* _bossTown = nullptr;
    QString _trackingId;
    const BossTownService* _service = nullptr;
    double _seconds = 0;
    QString _textKey;
    QString _hours;
    double _costs = 0;
};

}
