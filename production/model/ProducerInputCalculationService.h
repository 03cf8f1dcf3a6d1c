#pragma once

namespace Quillmere {

class ConfigService;
class ProducerData;
class ProducerTemplateRepository;

class ProducerInputCalculationService {
public:
    ProducerInputCalculationService(const ProducerTemplateRepository& templates, const ConfigService& config)
        : _templates(templates), _config(config) {}

    /// Updates the amounts of each input that the producer requests at its output level.
    void CalculateProductInput(ProducerData& producer) const;

private:
    const ProducerTemplateRepository& _templates;
    const ConfigService& _config;
};

}
