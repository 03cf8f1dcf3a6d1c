#pragma once

#include "engine/scene/Component.h"
#include "ui/flights/Flights.h"

namespace Quillmere {

class ActionEvent;
class ActionEventsRepository;
class CurrencyFormattingService;
class HardCurrencyService;
class Random;
class TimeFormattingService;
class TownData;

/// The event that runs in the open town: shows its time and its gains, and answers the taps on its producer.
/// When the event is over, the last texts stay for a look that fades out.
class ActionEventViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* moneyFlight MEMBER _moneyFlight)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* gloryFlight MEMBER _gloryFlight)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* diamondFlight MEMBER _diamondFlight)
    Q_PROPERTY(bool running MEMBER _running NOTIFY displayChanged)
    /// The event runs and its producer is selected.
    Q_PROPERTY(bool showsGains MEMBER _showsGains NOTIFY displayChanged)
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY displayChanged)
    Q_PROPERTY(QString countdown MEMBER _countdown NOTIFY timeChanged)
    /// The remaining share of its duration, from 1 to 0.
    Q_PROPERTY(double shareLeft MEMBER _shareLeft NOTIFY timeChanged)
    Q_PROPERTY(QString money MEMBER _money NOTIFY gainsChanged)
    Q_PROPERTY(QString glory MEMBER _glory NOTIFY gainsChanged)
    Q_PROPERTY(QString diamonds MEMBER _diamonds NOTIFY gainsChanged)
public:
    void Construct(TownData& town, ActionEventsRepository& repository, const HardCurrencyService& hardCurrency,
                   Random& random, const TimeFormattingService& timeFormat, const CurrencyFormattingService& format,
                   const Flights& flights);

signals:
    void displayChanged();
    void timeChanged();
    void gainsChanged();
    void tapped();
    void diamondDropped();

protected:
    INJECT(ActionEventViewModel)
    void started() override;
    void frame(double seconds) override;

private:
    void follow();
    void showDisplay();
    void showTime();
    void showGains();
    bool isCounting() const;
    void countTick();
    void answerTap();
    void fly(const UIParticleAnimationTemplate* flight, UIActionKey answer) const;

    TownData* _town = nullptr;
    ActionEventsRepository* _repository = nullptr;
    const HardCurrencyService* _hardCurrency = nullptr;
    Random* _random = nullptr;
    const TimeFormattingService* _timeFormat = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    const Flights* _flights = nullptr;

    /// The current event, or null when it belongs to another town.
    std::shared_ptr<ActionEvent> _event;
    std::vector<Subscription> _following;

    UIParticleAnimationTemplate* _moneyFlight = nullptr;
    UIParticleAnimationTemplate* _gloryFlight = nullptr;
    UIParticleAnimationTemplate* _diamondFlight = nullptr;
    bool _running = false;
    bool _showsGains = false;
    int _producerType = 0;
    QString _countdown;
    double _shareLeft = 0;
    QString _money;
    QString _glory;
    QString _diamonds;
};

}
