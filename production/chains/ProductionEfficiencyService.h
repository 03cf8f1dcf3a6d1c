#pragma once

namespace Quillmere {

class ConfigService;
class MessagingService;
class ProducerData;
class ProducerTemplateRepository;

/// A producer makes less when it doesn't get all that it asks for.
class ProductionEfficiencyService {
public:
    ProductionEfficiencyService(const ProducerTemplateRepository& templates, const MessagingService& messager,
                                const ConfigService& config)
        : _templates(templates), _messager(messager), _config(config) {}

    /// The mean over what arrives of each input.
    void CalculateProducerEfficiency(ProducerData& data) const;
    /// What the producer's efficiency would be at another output level, which asks for other amounts of its inputs.
    float EfficiencyAtOutputLevel(const ProducerData& data, int outputLevel) const;
    /// Shares what the producer delivers among all who ask for it, each in proportion to its request.
    void CalculateOutputDistributionOfProducerAlongPaths(const ProducerData& data) const;

private:
    struct Delivery {
        float constant;
        float byTapping;
    };

    /// The share that each customer gets of its request.
    Delivery deliver(const ProducerData& supplier, double requested) const;

    const ProducerTemplateRepository& _templates;
    const MessagingService& _messager;
    const ConfigService& _config;
};

}
