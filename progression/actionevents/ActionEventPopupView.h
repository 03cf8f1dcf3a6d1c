#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ActionEvent;
class ActionEventsService;
class ConfigService;
class PremiumTimeService;
class TimeFormattingService;

/// The popup in which the player starts an event, and can extend it before. Closing it shows the notification again. It
/// closes by itself when its event is no longer offered. Its look holds a BonusButton.
class ActionEventPopupView : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY changed)
    Q_PROPERTY(QString duration MEMBER _duration NOTIFY changed)
    /// The extension by the bonus, such as "+100%".
    Q_PROPERTY(QString bonus MEMBER _bonus NOTIFY changed)
    Q_PROPERTY(bool bonusOffered MEMBER _bonusOffered NOTIFY changed)
public:
    struct ConstructionData {
        std::shared_ptr<ActionEvent> ActionEventsData;
    };

    void Construct(const ConstructionData& data, ActionEventsService& events, const TimeFormattingService& format,
                   const ConfigService& config, const PremiumTimeService& premium, AsyncProcessor& processor);

    Q_INVOKABLE void startEvent();
    void close() override;

signals:
    void changed();

protected:
    INJECT(ActionEventPopupView)
    void started() override;
    void frame(double seconds) override;

private:
    void prepareBonusButton();
    void show();

    std::shared_ptr<ActionEvent> _event;
    ActionEventsService* _events = nullptr;
    const TimeFormattingService* _format = nullptr;
    const ConfigService* _config = nullptr;
    const PremiumTimeService* _premium = nullptr;
    AsyncProcessor* _processor = nullptr;

    int _producerType = 0;
    QString _duration;
    QString _bonus;
    bool _bonusOffered = true;
};

}
