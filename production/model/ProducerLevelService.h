#pragma once

namespace Quillmere {

class ConfigService;
class KingdomData;
class KingdomDataRepository;
class MessagingService;
class ProducerData;

/// Computes values that depend on the levels of producers, and the levels themselves from the money and workers spent
/// on them.
class ProducerLevelService {
public:
    ProducerLevelService(KingdomDataRepository& kingdom, const MessagingService& messages, const ConfigService& config);

    /// Recomputes the levels, at current prices, from the money and the workers that the producer has cost. The rest
    /// returns to the town.
    void InitProducerLevels(ProducerData& producer) const;
    void CalculateLabourForLevel(ProducerData& producer) const;

    /// The number of built producers in all towns.
    double ProducersBuilt() const;
    /// The highest output level in all built towns.
    double CurrentMaxProducerOutputLevel() const;

private:
    const KingdomData& _kingdom;
    const MessagingService& _messages;
    const ConfigService& _config;
};

}
