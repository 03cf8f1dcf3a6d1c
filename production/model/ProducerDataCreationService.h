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

/// Makes the records of producers, and sees to it that whatever follows from a record is recomputed when it changes.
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
    /// For a new record or a loaded one: its levels and all that follows from them.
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
