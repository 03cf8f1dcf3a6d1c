#pragma once

namespace Quillmere {

class ConfigService;
class MessagingService;
class ProducerData;
class SoftCurrencyService;

/// Sells levels to producers for their town's money and workers. A purchase that the town cannot pay as a whole
/// changes nothing and gives false; so does one with a level that has no price.
class ProducerUpgradeService {
public:
    ProducerUpgradeService(const SoftCurrencyService& currencies, const MessagingService& messager,
                           const ConfigService& config)
        : _currencies(currencies), _messager(messager), _config(config) {}

    bool UpgradeOutputLevelOfProducer(ProducerData& producer) const {
        return MultipleOutputUpgradesForProducer(producer, 1);
    }
    bool MultipleOutputUpgradesForProducer(ProducerData& producer, int upgradeCount) const;
    bool UpgradeWorkerLevelOfProducer(ProducerData& producer) const {
        return MultipleWorkerUpgradesForProducer(producer, 1);
    }
    bool MultipleWorkerUpgradesForProducer(ProducerData& producer, int upgradeCount) const;

    /// Looks up what the next output level costs, and whether the town has that much.
    void CheckOutputLevelUpgradeCosts(ProducerData& producer) const;
    /// Compares only the known price with the money, for every payment asks all producers of the town.
    void CheckOutputLevelUpgradePossible(ProducerData& producer) const;

private:
    const SoftCurrencyService& _currencies;
    const MessagingService& _messager;
    const ConfigService& _config;
};

}
