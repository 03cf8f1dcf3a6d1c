#pragma once

#include "production/currencies/DiamondCostsButton.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ActionEvent;
class ActionEventsService;
class ConfigService;
class PremiumTimeService;
class TimeFormattingService;

/// Lets the player start an event, and make it longer first. Closing it brings the notification back.
/// It closes by itself when its event is no longer offered.
class ActionEventPopupView : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::DiamondCostsButton* priceButton MEMBER _priceButton)
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY changed)
    Q_PROPERTY(QString duration MEMBER _duration NOTIFY changed)
    /// How much longer the bonus makes it, such as "+100%".
    Q_PROPERTY(QString bonus MEMBER _bonus NOTIFY changed)
    Q_PROPERTY(Quillmere::ActionEventPopupView::BonusOffer bonusOffer MEMBER _bonusOffer NOTIFY changed)
public:
    enum BonusOffer { Granted, ForAdvert, ForDiamonds };
    Q_ENUM(BonusOffer)

    struct ConstructionData {
        std::shared_ptr<ActionEvent> ActionEventsData;
    };

    void Construct(const ConstructionData& data, ActionEventsService& events, const TimeFormattingService& format,
                   const ConfigService& config, const PremiumTimeService& premium, AsyncProcessor& processor);

    /// The advert was watched, or the diamonds were paid.
    Q_INVOKABLE void grantBonus();
    Q_INVOKABLE void startEvent();
    void close() override;

signals:
    void changed();

protected:
    INJECT(ActionEventPopupView)
    void started() override;
    void frame(double seconds) override;

private:
    BonusOffer currentOffer() const;
    void show();

    std::shared_ptr<ActionEvent> _event;
    ActionEventsService* _events = nullptr;
    const TimeFormattingService* _format = nullptr;
    const ConfigService* _config = nullptr;
    const PremiumTimeService* _premium = nullptr;
    AsyncProcessor* _processor = nullptr;

    DiamondCostsButton* _priceButton = nullptr;
    int _producerType = 0;
    QString _duration;
    QString _bonus;
    BonusOffer _bonusOffer = Granted;
};

}
