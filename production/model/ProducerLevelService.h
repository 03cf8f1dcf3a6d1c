#pragma once

namespace Quillmere {

class ConfigService;
class KingdomData;
class KingdomDataRepository;
class MessagingService;
class ProducerData;

/// What follows from the levels of producers, and the levels from what was once spent on them.
class ProducerLevelService {
public:
    ProducerLevelService(KingdomDataRepository& kingdom, const MessagingService& messager, const ConfigService& config);

    /// Buys the levels back, at today's prices, from the money and the workers that the producer has cost.
    /// What is left over returns to the town.
    void InitProducerLevels(ProducerData& producer) const;
    void CalculateLabourForLevel(ProducerData& producer) const;

    /// In all towns.
    double ProducersBuilt() const;
    /// In the towns that are built.
    double CurrentMaxProducerOutputLevel() const;

private:
    const KingdomData& _kingdom;
    const MessagingService& _messager;
    const ConfigService& _config;
};

}
