#pragma once

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/configuration/Config.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "engine/data/GeneralForm.h"
#include "engine/frame/Frames.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionInstaller.h"
#include "production/model/SoftCurrencyService.h"
#include "rewards/bonuses/BonusInstaller.h"
#include "state/ConfigService.h"
#include "state/testing/TestKingdom.h"
#include "world/towns/KingdomCreationService.h"
#include "world/towns/RegionTownsService.h"
#include "world/towns/TownInstaller.h"

namespace Quillmere {

/// The rules at work on a kingdom, without a window. Templates and configuration can be changed until it begins.
///
/// They start with two towns that trade with each other. "Town1" is built; its farm feeds the mill, which feeds the
/// bakery. All formulas are the defaults.
class TestWorld : public TestKingdom {
public:
    explicit TestWorld(const LocalData& document = {}) : TestKingdom(document) {
        addProducer(ProducerType::Farm, {}, ProductType::Wheat);
        addProducer(ProducerType::Mill, {ProductType::Wheat}, ProductType::Flour);
        addProducer(ProducerType::Bakery, {ProductType::Flour}, ProductType::BakeryProduct);
        templates.regions.Templates[RegionName::GrasRegion].RegionContent = RegionName::GrasRegion;
        addTown("Town1", {"Town2"});
        addTown("Town2", {"Town1"});
        townConfig().building.buildOnStart = true;
        gates.unlockConditions.set(UnlockConditionType::BuildMaterial, std::nullopt);
    }
    ~TestWorld() { frames.remove(services); }

    void addProducer(ProducerType type, std::vector<ProductType> inputs, ProductType output) {
        ProducerTemplate& producer = templates.producers.Templates[type];
        producer.InputProducts = std::move(inputs);
        producer.OutputProduct = output;
    }
    void addTown(const QString& id, const QStringList& partners) {
        TownTemplate& town = templates.towns.Templates[id];
        town.LayoutTemplate.ProducerTypes = {ProducerType::Bakery, ProducerType::Farm, ProducerType::Mill};
        town.TradePartners = {id, partners};
        templates.regions.Templates[RegionName::GrasRegion].TownLocationIDs << id;
        config.kingdom.regions[1].towns[id];
    }

    TownConfig& townConfig(const char* town = "Town1") { return config.kingdom.regions[1].towns[town]; }
    ProducerConfig& producerConfig(ProducerType type) { return townConfig().producers[type]; }

    void useShippedContent() {
        templates = WorldTemplates::read();
        config = fromJson<Config>(ShippedFolder().read("config.json"));
    }

    void begin() {
        install();
        get<KingdomCreationService>().CreateKingdom();
        frames.add(services);
    }
    /// The services alone.
    void install() {
        services.instance(time);
        services.instance(frames);
        services.instance(frames.routines());
        services.instance(kingdom);
        services.instance(regions);
        services.instance(towns);
        services.instance(producers);
        services.instance(bossTowns);
        services.instance(templates.towns);
        services.instance(templates.regions);
        services.instance(templates.producers);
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
        installTowns(services);
        installBonuses(services);
    }

    /// Builds every town and every producer, and brings them to these levels.
    void buildAll(int townLevel, int outputLevel, int workerLevel) {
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

    template<class Service>
    Service& get() {
        return services.get<Service>();
    }
    TownData& town(const char* id = "Town1") { return *kingdom.Data().GetTownDataOfLocation(id); }
    ProducerData& producer(ProducerType type) { return *town().GetProducerDataOfLocation(type); }

    void frame(double seconds) {
        clock.now += seconds;
        time.Tick();
        frames.run(seconds);
    }

    /// The document that a save would upload.
    const LocalData& save() {
        for (SavedData* repository : std::initializer_list<SavedData*>{
                 &kingdom, &regions, &towns, &producers, &selections, &cameras, &offlineTimes, &constructions,
                 &levelUpBonuses, &workerManagers, &bossTowns})
            repository->SaveData();
        return saves.Document();
    }

    WorldTemplates templates;
    Config config;
    ConditionTemplates gates;
    ConditionKinds conditionKinds;
    ConfigService configService{[this] { return config; }};
    MessagingService messager;
    Frames frames{clock};
    Container services;
};

}
