/*
 * Keeps a town's currencies, its producers and its links to the side records. Changes of currency
 * are told under option names built from the currency's name. Producers are found in two ways: by
 * type in Producers, which owns them, and by product in _makers, which is filled separately.
 */
#include "state/towns/TownData.h"

#include "engine/data/EnumNames.h"
#include "engine/device/DevDebug.h"

namespace Quillmere {

// Currencies lie in a plain map, and the worker manager's flag in a side record, so no Observable
// member of the town stands for these options.
TownData::TownData() {
    for (const QString& option :
         {ObservableOptions::MoneyAdded, ObservableOptions::WorkerAdded, ObservableOptions::GloryAdded,
          ObservableOptions::MoneySpent, ObservableOptions::WorkerSpent, ObservableOptions::GlorySpent,
          ObservableOptions::DistributeWorkersUnlocked})
        AddObservableOption(option);
}

TownData::TownData(const QString& locationId) : TownData() {
    LocationID = locationId;
    Level = -1;
    // Inside the class the plain name means the member, so a type with the same name as its member
    // needs the namespace before it.
    CameraSaveData = std::make_shared<Quillmere::CameraSaveData>();
    ObjectSelectionData = std::make_shared<Quillmere::ObjectSelectionData>();
    TownBuildData = std::make_shared<Quillmere::TownBuildData>();
    LevelUpBonusData = std::make_shared<TownLevelUpBonusData>();
    OfflineTimeEarnings = std::make_shared<OfflineTimeData>();
    WorkerManagerData = std::make_shared<Quillmere::WorkerManagerData>();
}

// A currency without an entry counts as 0, and asking for it adds none.
double TownData::GetCurrency(SoftCurrency currency) const {
    const double* amount = Currencies.find(currency);
    return amount ? *amount : 0;
}

// The earned and spent totals are not touched here; a caller that needs them must update them
// itself.
void TownData::SetCurrency(SoftCurrency currency, double amount) {
    const double former = GetCurrency(currency);
    if (former == amount) return;
    Currencies.set(currency, amount);
    // Money going from 100 to 70 raises "MoneySpent", from 70 to 120 "MoneyAdded". The enum's
    // names must therefore match the options declared in the constructor.
    notifyObservers(enumName(currency) + (former > amount ? "Spent" : "Added"));
}

// Workers have no rate here, so they give 0.
double TownData::GetCurrencyProductionPerSecond(SoftCurrency currency) const {
    if (currency == SoftCurrency::Money) return MoneyProductionPerSecond;
    return currency == SoftCurrency::Glory ? GloryProductionPerSecond : 0;
}

// Needs WorkerManagerData to be linked, which the default constructor doesn't do.
void TownData::SetDistributeWorkersUnlocked(bool unlocked) {
    if (WorkerManagerData->Recruited == unlocked) return;
    WorkerManagerData->Recruited = unlocked;
    notifyObservers(ObservableOptions::DistributeWorkersUnlocked);
}

// The check comes before the insertion, so a throw leaves the town as it was. The product must be
// registered by SetProductToProducer() as well, or GetProducerOf() won't find the producer.
void TownData::AddProducerData(const std::shared_ptr<ProducerData>& producer) {
    const ProducerType type = producer->ProducerTypeID;
    if (GetProducerDataOfLocation(type))
        throw std::logic_error((LocationID + " has two producers " + enumName(type)).toStdString());
    Producers.set(int(type), producer);
}

// The pointers are borrowed: Producers keeps the ownership. The vector is a copy, so producers
// added later don't appear in it.
std::vector<ProducerData*> TownData::GetProducerDatas() const {
    std::vector<ProducerData*> producers;
    for (const auto& [type, producer] : Producers)
        producers.push_back(producer.get());
    return producers;
}

// Absence is a normal answer here and isn't logged; AddProducerData() relies on it.
ProducerData* TownData::GetProducerDataOfLocation(ProducerType type) const {
    const auto* producer = Producers.find(int(type));
    return producer ? producer->get() : nullptr;
}

ProducerData* TownData::GetProducerOf(ProductType product) const {
    if (ProducerData* const* maker = _makers.find(product)) return *maker;
    DevDebug::Log(QStringLiteral("There is no producer of Product %1 in town %2").arg(enumName(product), LocationID));
    return nullptr;
}

void TownData::describe(Members& members) {
    members("LocationID", LocationID);
    members("Currencies", Currencies);
    members("TotalEarnedCurrencies", TotalEarnedCurrencies);
    members("TotalSpentCurrencies", TotalSpentCurrencies);
    members("TownHallUnlocked", TownHallUnlocked);
    members("MultiBuildUnlocked", MultiBuildUnlocked);
    members("Level", Level);
    // The current layout is 2, so this serves older records. The side record must be made first,
    // because the flag is stored in it and the pointer is null in an empty town.
    if (members.layout < 2) {
        // In later layouts the worker manager has a record of its own.
        WorkerManagerData = std::make_shared<Quillmere::WorkerManagerData>();
        members("DistributeWorkersUnlocked", WorkerManagerData->Recruited);
    }
}

}
