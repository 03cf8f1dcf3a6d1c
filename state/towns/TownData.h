#pragma once

#include "core/kinds/SoftCurrency.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownSideRecords.h"
#include "state/towns/ViewRecords.h"

namespace Quillmere {

class ProductionChainData;
class RegionData;

/// A town, built or not. Its side records and its producers are saved by repositories of their own.
class TownData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "TownDatas";
    static constexpr RecordLayout Layout{"TownData", 2};
    /// Currencies have two each: their name with "Added" and with "Spent".
    struct ObservableOptions {
        static inline const QString TownLevel = QStringLiteral("TownLevel");
        static inline const QString MoneyAdded = QStringLiteral("MoneyAdded");
        static inline const QString WorkerAdded = QStringLiteral("WorkerAdded");
        static inline const QString GloryAdded = QStringLiteral("GloryAdded");
        static inline const QString MoneySpent = QStringLiteral("MoneySpent");
        static inline const QString WorkerSpent = QStringLiteral("WorkerSpent");
        static inline const QString GlorySpent = QStringLiteral("GlorySpent");
        static inline const QString TradeBonusFromOtherTowns = QStringLiteral("TradeBonusFromOtherTowns");
        static inline const QString TownHallUnlockedChange = QStringLiteral("TownHallUnlockedChange");
        static inline const QString MultiBuildUnlocked = QStringLiteral("MultiBuildUnlocked");
        static inline const QString DistributeWorkersUnlocked = QStringLiteral("DistributeWorkersUnlocked");
    };
    using CurrencyAmounts = OrderedMap<SoftCurrency, double>;

    /// An empty record, to be filled from its stored form. Its side records and producers are linked later.
    TownData();
    /// A new town with new side records.
    explicit TownData(const QString& locationId);

    /// Unique in the kingdom, and the key of all that belongs to the town.
    QString LocationID;
    RegionData* DataParent = nullptr;
    /// -1 while the town is not built.
    Observable<int> Level{this, ObservableOptions::TownLevel};

    double GetCurrency(SoftCurrency currency) const;
    void SetCurrency(SoftCurrency currency, double amount);
    CurrencyAmounts Currencies = NoCurrencies;
    CurrencyAmounts TotalEarnedCurrencies = NoCurrencies;
    CurrencyAmounts TotalSpentCurrencies = NoCurrencies;

    Observable<bool> TownHallUnlocked{this, ObservableOptions::TownHallUnlockedChange};
    /// Whether the manager who maximises the town's efficiency is unlocked.
    Observable<bool> MultiBuildUnlocked{this, ObservableOptions::MultiBuildUnlocked};
    /// Whether the manager who distributes workers is unlocked.
    bool DistributeWorkersUnlocked() const { return WorkerManagerData->Recruited; }
    void SetDistributeWorkersUnlocked(bool unlocked);

    OrderedMap<int, std::shared_ptr<ProducerData>> Producers;
    /// Throws when the town has a producer of this type already.
    void AddProducerData(const std::shared_ptr<ProducerData>& producer);
    std::vector<ProducerData*> GetProducerDatas() const;
    /// Null when there is no such producer.
    ProducerData* GetProducerDataOfLocation(ProducerType type) const;
    /// Null when no producer of the town makes the product, which is also logged for developers.
    ProducerData* GetProducerOf(ProductType product) const;
    void SetProductToProducer(ProductType product, ProducerData& producer) { _makers.set(product, &producer); }
    std::shared_ptr<ProductionChainData> ProductionChain;

    /// The bonus on the town's income from the open trade roads that lead to it.
    Observable<float> TradeBonusFromOtherTowns{this, ObservableOptions::TradeBonusFromOtherTowns};
    double MoneyProductionPerSecond = 0;
    double GloryProductionPerSecond = 0;
    double GetCurrencyProductionPerSecond(SoftCurrency currency) const;

    std::shared_ptr<Quillmere::CameraSaveData> CameraSaveData;
    std::shared_ptr<Quillmere::ObjectSelectionData> ObjectSelectionData;
    std::shared_ptr<Quillmere::TownBuildData> TownBuildData;
    std::shared_ptr<TownLevelUpBonusData> LevelUpBonusData;
    std::shared_ptr<OfflineTimeData> OfflineTimeEarnings;
    std::shared_ptr<Quillmere::WorkerManagerData> WorkerManagerData;

    void describe(Members& members);

private:
    static inline const CurrencyAmounts NoCurrencies = {
        {SoftCurrency::Glory, 0}, {SoftCurrency::Money, 0}, {SoftCurrency::Worker, 0}};

    OrderedMap<ProductType, ProducerData*> _makers;
};

}
