#pragma once

#include "core/kinds/ProducerType.h"
#include "core/kinds/ProductType.h"
#include "core/observable/Observable.h"
#include "engine/time/DateTime.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

class TownData;

/// A producer of a town. Only what was paid for it and its unfinished work are saved; its levels and all that follows
/// from them are computed at every start. Most rates have a constant part and one that tapping adds for a while.
class ProducerData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "ProducerDatas";
    static constexpr RecordLayout Layout{"ProducerData", 1};
    struct ObservableOptions {
        static inline const QString OutputLevel = QStringLiteral("ProducerLevel");
        static inline const QString WorkerLevel = QStringLiteral("WorkerCount");
        static inline const QString MoneySpent = QStringLiteral("MoneySpent");
        static inline const QString WorkersSpent = QStringLiteral("WorkersSpent");
        static inline const QString CurrentLabour = QStringLiteral("CurrentLabour");
        static inline const QString LabourNeededPerTick = QStringLiteral("LabourNeededPerTick");
        static inline const QString ConstantLabourPerSecond = QStringLiteral("ConstantLabourPerSecond");
        static inline const QString TotalLabourPerSecond = QStringLiteral("TotalLabourPerSecond");
        static inline const QString ConstantMoneyPerTick = QStringLiteral("ConstantMoneyPerTick");
        static inline const QString TotalMoneyPerTick = QStringLiteral("TotalMoneyPerTick");
        static inline const QString ConstantGloryPerTick = QStringLiteral("ConstantGloryPerTick");
        static inline const QString TotalGloryPerTick = QStringLiteral("TotalGloryPerTick");
        static inline const QString TotalProductOutput = QStringLiteral("TotalProductOutput");
        static inline const QString TotalProductionEfficiency = QStringLiteral("TotalProductionEfficiency");
        static inline const QString TapFactor = QStringLiteral("TapFactor");
        static inline const QString PrecursorProducersAreBuilt = QStringLiteral("PrecursorProducersAreBuilt");
        static inline const QString OutputLevelUpgradePossible = QStringLiteral("OutputLevelUpgradePossible");
        /// The beginning of an option's name, followed by the name of the product. These options are declared by the
        /// code that knows the producer's inputs.
        static inline const QString InputRequestAmount = QStringLiteral("InputRequestAmount");
    };

    /// An empty record, to be filled from its stored form.
    ProducerData();
    explicit ProducerData(ProducerType type);

    /// Raised once in each frame in which production ticks have finished.
    Event<> OnTickFinished;
    Event<> OnTapped;

    ProducerType ProducerTypeID = ProducerType::Undefined;
    TownData* DataParent = nullptr;

    Observable<int> OutputLevel{this, ObservableOptions::OutputLevel};
    Observable<int> WorkerLevel{this, ObservableOptions::WorkerLevel};

    /// The money and workers spent on the levels so far.
    Observable<double> MoneySpent{this, ObservableOptions::MoneySpent};
    Observable<double> WorkersSpent{this, ObservableOptions::WorkersSpent};
    void AddMoneySpent(double amount) { MoneySpent += amount; }
    void ResetMoneySpent() { MoneySpent = 0; }
    void AddWorkersSpent(double amount) { WorkersSpent += amount; }
    /// Removes all workers, and returns how many whole ones there were.
    qint64 RemoveWorkers();

    /// Gathered for the next tick.
    Observable<double> CurrentLabour{this, ObservableOptions::CurrentLabour};
    Observable<double> LabourNeededPerTick{this, ObservableOptions::LabourNeededPerTick, 10};

    double ConstantLabourPerSecond() const { return _labour.constant; }
    double TotalLabourPerSecond() const { return _labour.total(); }
    void SetLabourPerSecond(double constant, double temporary);

    double ConstantMoneyPerTick() const { return _money.constant; }
    double TempMoneyPerTick() const { return _money.temporary; }
    double TotalMoneyPerTick() const { return _money.total(); }
    void SetMoneyPerTick(double constant, double temporary);

    double ConstantGloryPerTick() const { return _glory.constant; }
    double TempGloryPerTick() const { return _glory.temporary; }
    double TotalGloryPerTick() const { return _glory.total(); }
    void SetGloryPerTick(double constant, double temporary);

    /// How much of its product is offered to the producers that it feeds.
    double ProductOutput() const { return _output.constant; }
    double TempProductOutput() const { return _output.temporary; }
    double TotalProductOutput() const { return _output.total(); }
    void SetProductOutput(double constant, double temporary);

    float ProductionEfficiency() const { return _efficiency.constant; }
    float TotalProductionEfficiency() const { return _efficiency.total(); }
    void SetProductionEfficiency(float constant, float temporary);

    /// From 0 to 1.
    Observable<float> TapFactor{this, ObservableOptions::TapFactor};
    DateTime LastTimeTapped;

    /// Whether all producers that supply this one are built.
    Observable<bool> PrecursorProducersAreBuilt{this, ObservableOptions::PrecursorProducersAreBuilt, true};
    Observable<bool> OutputLevelUpgradePossible{this, ObservableOptions::OutputLevelUpgradePossible};
    /// The price of its next output level.
    double CurrentProducerCosts = 0;

    /// 0 for a product that it doesn't need, which is told to developers.
    double GetRequestAmountOf(ProductType product) const;
    void SetRequestAmountOf(ProductType product, double amount);

    void describe(Members& members);

private:
    template<class Number>
    struct Rate {
        Number constant = 0;
        Number temporary = 0;

        Number total() const { return constant + temporary; }
        bool operator==(const Rate&) const = default;
    };

    void setRate(Rate<double>& rate, Rate<double> value, const QString& constantOption, const QString& totalOption);

    Rate<double> _labour;
    Rate<double> _money;
    Rate<double> _glory;
    Rate<double> _output;
    Rate<float> _efficiency;
    OrderedMap<ProductType, double> _requests;
};

/// The producers of a town by the number of their ProducerType, which also identifies the building space.
using ProducersOfTown = OrderedMap<int, std::shared_ptr<ProducerData>>;

/// The producers by the location id of their town.
class ProducerDatasRepository : public GenericDataRepository<OrderedMap<QString, ProducersOfTown>> {
public:
    explicit ProducerDatasRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, ProducerData::SerializationKey) {}

    void AddProducerData(const QString& townId, ProducerType type, std::shared_ptr<ProducerData> producer) {
        Data()[townId].set(int(type), std::move(producer));
    }
};

}
