#include "world/testing/TestWorld.h"

#include "engine/data/GeneralForm.h"
#include "production/workers/ManagerInstaller.h"
#include "rewards/bonuses/BonusInstaller.h"
#include "rewards/inventory/InventoryInstaller.h"
#include "world/towns/TownInstaller.h"

namespace Quillmere {

TestWorld::TestWorld(const LocalData& document) : TestKingdom(document) {
    addProducer(ProducerType::Farm, {}, ProductType::Wheat);
    addProducer(ProducerType::Mill, {ProductType::Wheat}, ProductType::Flour);
    addProducer(ProducerType::Bakery, {ProductType::Flour}, ProductType::BakeryProduct);
    templates.regions.Templates[RegionName::GrasRegion].RegionContent = RegionName::GrasRegion;
    addTown("Town1", {"Town2"});
    addTown("Town2", {"Town1"});
    townConfig().building.buildOnStart = true;
    gates.unlockConditions.set(UnlockConditionType::BuildMaterial, std::nullopt);
}

TestWorld::~TestWorld() { frames.remove(services); }

void TestWorld::addProducer(ProducerType type, std::vector<ProductType> inputs, ProductType output) {
    ProducerTemplate& producer = templates.producers.Templates[type];
    producer.InputProducts = std::move(inputs);
    producer.OutputProduct = output;
}

void TestWorld::addTown(const QString& id, const QStringList& partners) {
    TownTemplate& town = templates.towns.Templates[id];
    town.LayoutTemplate.Type = TownContentSceneName::GrasSettingTownLayout1;
    town.LayoutTemplate.ProducerTypes = {ProducerType::Bakery, ProducerType::Farm, ProducerType::Mill};
    town.TradePartners = {id, partners};
    templates.regions.Templates[RegionName::GrasRegion].TownLocationIDs << id;
    config.kingdom.regions[1].towns[id];
}

void TestWorld::useShippedContent() {
    templates = WorldTemplates::read();
    config = fromJson<Config>(ShippedFolder().read("config.json"));
}

void TestWorld::begin() {
    install();
    get<KingdomCreationService>().CreateKingdom();
    frames.add(services);
}

void TestWorld::install() {
    services.instance(time);
    services.instance(frames);
    services.instance(frames.routines());
    services.instance(kingdom);
    services.instance(regions);
    services.instance(towns);
    services.instance(producers);
    services.instance(bossTowns);
    services.instance(managerUses);
    services.instance(inventory);
    services.instance(templates.towns);
    services.instance(templates.regions);
    services.instance(templates.producers);
    services.instance(templates.inventoryItems);
    services.single<TownTemplateRepository>();
    services.single<RegionTemplateRepository>();
    services.single<ProducerTemplateRepository>();
    services.instance(gates);
    services.instance(conditionKinds);
    services.single<ConditionsData>();
    services.single<UnlockConditionsTemplateRepository>();
    services.instance(messager);
    services.instance(configService);
    installProduction(services);
    installManagers(services);
    installTowns(services);
    installBonuses(services);
    installInventory(services);
}

void TestWorld::buildAll(int townLevel, int outputLevel, int workerLevel) {
    for (TownData* town : kingdom.Data().GetTownDatas()) {
        kingdom.Data().TownBuildCurrencyAmount = 1e9;
        get<RegionTownsService>().StartBuildingTown(*town);
        get<RegionTownsService>().FinishBuildingTownWithDiamonds(*town);
        while (town->Level < townLevel)
            get<SoftCurrencyService>().AddCurrency(*town, SoftCurrency::Glory,
                                                   configService.TownLayoutGloryToLevel(*town, town->Level));
        for (ProducerData* producer : town->GetProducerDatas()) {
            town->SetCurrency(SoftCurrency::Money, 1e15);
            town->SetCurrency(SoftCurrency::Worker, 1e9);
            get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*producer, outputLevel);
            get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(*producer, workerLevel);
        }
    }
}

}
