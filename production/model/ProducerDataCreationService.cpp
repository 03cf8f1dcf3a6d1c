#include "production/model/ProducerDataCreationService.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/data/EnumNames.h"
#include "production/chains/ProductionEfficiencyService.h"
#include "production/model/ProducerInputCalculationService.h"
#include "production/model/ProducerLevelService.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionBonusService.h"
#include "production/model/TownService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

namespace Quillmere {

/// Recomputes one producer.
class ProducerDataCreationService::Recalculation : public Listener {
public:
    Recalculation(const ProducerDataCreationService& services, ProducerData& producer)
        : _services(services), _producer(producer) {
        using Producer = ProducerData::ObservableOptions;
        using Town = TownData::ObservableOptions;
        struct Reaction {
            ObservableObject& record;
            const QString& option;
            void (Recalculation::*react)();
        };
        TownData& town = *producer.DataParent;
        // The reactions to one option run in this order.
        const Reaction reactions[] = {
            {producer, Producer::OutputLevel, &Recalculation::calculateLabour},
            {producer, Producer::OutputLevel, &Recalculation::calculateOutput},
            {producer, Producer::OutputLevel, &Recalculation::calculateInput},
            {producer, Producer::OutputLevel, &Recalculation::calculateEfficiency},
            {producer, Producer::WorkerLevel, &Recalculation::calculateOutput},
            {producer, Producer::WorkerLevel, &Recalculation::calculateInput},
            {producer, Producer::WorkerLevel, &Recalculation::calculateEfficiency},
            {producer, Producer::TapFactor, &Recalculation::calculateOutput},
            {producer, Producer::TotalProductionEfficiency, &Recalculation::calculateOutput},
            {town, Town::TradeBonusFromOtherTowns, &Recalculation::calculateOutput},
            {town, Town::MoneyAdded, &Recalculation::checkUpgradePossible},
            {town, Town::MoneySpent, &Recalculation::checkUpgradePossible},
            {producer, Producer::OutputLevel, &Recalculation::checkUpgradeCosts},
            {producer, Producer::PrecursorProducersAreBuilt, &Recalculation::checkUpgradePossible},
            {producer, Producer::ConstantMoneyPerTick, &Recalculation::calculateTown},
            {producer, Producer::ConstantGloryPerTick, &Recalculation::calculateTown},
            {producer, Producer::LabourNeededPerTick, &Recalculation::calculateTown},
            {producer, Producer::ConstantLabourPerSecond, &Recalculation::calculateTown},
        };
        for (const Reaction& reaction : reactions)
            reaction.record.addObserver(reaction.option, this, reaction.react);
    }

    void calculateOutput() { _services._output.CalculateCurrencyOutput(_producer); }

private:
    void calculateLabour() { _services._levels.CalculateLabourForLevel(_producer); }
    void calculateInput() { _services._input.CalculateProductInput(_producer); }
    void calculateEfficiency() { _services._efficiency.CalculateProducerEfficiency(_producer); }
    void checkUpgradeCosts() { _services._upgrades.CheckOutputLevelUpgradeCosts(_producer); }
    void checkUpgradePossible() { _services._upgrades.CheckOutputLevelUpgradePossible(_producer); }
    void calculateTown() { _services._towns.CalculateProductionPerSecond(*_producer.DataParent); }

    const ProducerDataCreationService& _services;
    ProducerData& _producer;
};

ProducerDataCreationService::ProducerDataCreationService(
    ProducerDatasRepository& repository, const ProducerOutputCalculationService& output,
    const ProductionEfficiencyService& efficiency, const ProducerTemplateRepository& templates,
    const ProducerInputCalculationService& input, const ProducerLevelService& levels,
    const ProducerUpgradeService& upgrades, ProductionBonusService& productionBonus, const TownService& towns)
    : _repository(repository),
      _output(output),
      _efficiency(efficiency),
      _templates(templates),
      _input(input),
      _levels(levels),
      _upgrades(upgrades),
      _towns(towns) {
    productionBonus.OnBonusValueChanged.add(*this, [this] {
        for (const auto& recalculation : _recalculations)
            recalculation->calculateOutput();
    });
}

ProducerDataCreationService::~ProducerDataCreationService() = default;

ProducerData& ProducerDataCreationService::Create(TownData& town, ProducerType type) {
    auto producer = std::make_shared<ProducerData>(type);
    _repository.AddProducerData(town.LocationID, type, producer);
    town.AddProducerData(producer);
    InitData(town, *producer);
    return *producer;
}

void ProducerDataCreationService::InitData(TownData& town, ProducerData& producer) {
    const ProducerTemplate& kind = *_templates.GetTemplateOfLocation(producer.ProducerTypeID);
    producer.DataParent = &town;
    for (ProductType input : kind.InputProducts)
        producer.AddObservableOption(ProducerData::ObservableOptions::InputRequestAmount + enumName(input));
    _recalculations.push_back(std::make_unique<Recalculation>(*this, producer));
    _levels.InitProducerLevels(producer);
    _input.CalculateProductInput(producer);
    town.SetProductToProducer(kind.OutputProduct, producer);
    _upgrades.CheckOutputLevelUpgradeCosts(producer);
}

}
