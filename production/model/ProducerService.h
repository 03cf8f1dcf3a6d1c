#pragma once

namespace Quillmere {

class MessagingService;
class ProducerData;
class SoftCurrencyService;

class ProducerService {
public:
    ProducerService(const MessagingService& messages, const SoftCurrencyService& currencies)
        : _messages(messages), _currencies(currencies) {}

    /// Lets the producer work for the time of a frame, and pays its town for the ticks that it finishes.
    void HandleProducerProduction(ProducerData& producer, float deltaTime) const;
    /// Turns the producer into an empty plot again. Its workers are not returned to the town.
    void Reset(ProducerData& producer) const;

private:
    void addCurrencyOnTick(ProducerData& producer, double ticks) const;

    const MessagingService& _messages;
    const SoftCurrencyService& _currencies;
};

}
