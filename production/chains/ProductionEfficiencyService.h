#pragma once

namespace Quillmere {

class ConfigService;
class MessagingService;
class ProducerData;
class ProducerTemplateRepository;

/// Computes the efficiency of producers, which falls when they get less than they request.
class ProductionEfficiencyService {
public:
    ProductionEfficiencyService(const ProducerTemplateRepository& templates, const MessagingService& messages,
                                const ConfigService& config)
        : _templates(templates), _messages(messages), _config(config) {}

    /// Sets the producer's efficiency to the mean of the delivered shares of its inputs.
    void CalculateProducerEfficiency(ProducerData& data) const;
    /// The efficiency that the producer would have at another output level, at which it requests other amounts.
    float EfficiencyAtOutputLevel(const ProducerData& data, int outputLevel) const;
    /// Distributes the producer's output among its customers, in proportion to their requests.
    void CalculateOutputDistributionOfProducerAlongPaths(const ProducerData& data) const;

private:
    struct Delivery {
        float constant;
        float byTapping;
    };

    /// The share of its request that each customer gets.
    Delivery deliver(const ProducerData& supplier, double requested) const;

    const ProducerTemplateRepository& _templates;
    const MessagingService& _messages;
    const ConfigService& _config;
};

}
