#pragma once

namespace Quillmere {

class ConfigService;
class MessagingService;
class ProducerData;
class SoftCurrencyService;

/// Sells levels to producers for their town's money and workers. A purchase that the town cannot pay completely, or
/// that includes a level without a price, changes nothing and returns false.
class ProducerUpgradeService {
public:
    ProducerUpgradeService(const SoftCurrencyService& currencies, const MessagingService& messages,
                           const ConfigService& config)
        : _currencies(currencies), _messages(messages), _config(config) {}

    bool UpgradeOutputLevelOfProducer(ProducerData& producer) const {
        return MultipleOutputUpgradesForProducer(producer, 1);
    }
    bool MultipleOutputUpgradesForProducer(ProducerData& producer, int upgradeCount) const;
    bool UpgradeWorkerLevelOfProducer(ProducerData& producer) const {
        return MultipleWorkerUpgradesForProducer(producer, 1);
    }
    bool MultipleWorkerUpgradesForProducer(ProducerData& producer, int upgradeCount) const;

    /// Updates the price of the next output level, and whether the town can pay it.
    void CheckOutputLevelUpgradeCosts(ProducerData& producer) const;
    /// Compares the known price with the town's money. It does not compute the price again, for every payment calls
    /// this for all producers of the town.
    void CheckOutputLevelUpgradePossible(ProducerData& producer) const;

private:
    const SoftCurrencyService& _currencies;
    const MessagingService& _messages;
    const ConfigService& _config;
};

}
