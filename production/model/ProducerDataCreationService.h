#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/events/Listener.h"

#include <memory>
#include <vector>

namespace Quillmere {

class ProducerData;
class ProducerDatasRepository;
class ProducerInputCalculationService;
class ProducerLevelService;
class ProducerOutputCalculationService;
class ProducerTemplateRepository;
class ProducerUpgradeService;
class ProductionBonusService;
class ProductionEfficiencyService;
class TownData;
class TownService;

/// Makes the records of producers, and recomputes dependent values when a record changes.
class ProducerDataCreationService : public Listener {
public:
    ProducerDataCreationService(ProducerDatasRepository& repository, const ProducerOutputCalculationService& output,
                                const ProductionEfficiencyService& efficiency,
                                const ProducerTemplateRepository& templates,
                                const ProducerInputCalculationService& input, const ProducerLevelService& levels,
                                const ProducerUpgradeService& upgrades, ProductionBonusService& productionBonus,
                                const TownService& towns);
    ~ProducerDataCreationService();

    ProducerData& Create(TownData& town, ProducerType type);
    /// Initialises a new or loaded record: its levels and all values that depend on them.
    void InitData(TownData& town, ProducerData& producer);

private:
    class Recalculation;

    ProducerDatasRepository& _repository;
    const ProducerOutputCalculationService& _output;
    const ProductionEfficiencyService& _efficiency;
    const ProducerTemplateRepository& _templates;
    const ProducerInputCalculationService& _input;
    const ProducerLevelService& _levels;
    const ProducerUpgradeService& _upgrades;
    const TownService& _towns;
    std::vector<std::unique_ptr<Recalculation>> _recalculations;
};

}
