#include "app/testing/TestWorld.h"

#include "app/GameProcess.h"
#include "app/GameRun.h"
#include "app/base/BaseInstaller.h"
#include "core/templates/ConfigCheck.h"
#include "engine/data/EnumNames.h"
#include "engine/data/GeneralForm.h"
#include "ui/screen/ScreenCenterPositionSetter.h"

namespace Quillmere {

TestWorld::TestWorld(const LocalData& document, QLocale::Language language)
    : TestKingdom(document), localizer(language) {
    get<DataSaveHandler>().AllowSave();
    addProducer(ProducerType::Farm, {}, ProductType::Wheat);
    addProducer(ProducerType::Mill, {ProductType::Wheat}, ProductType::Flour);
    addProducer(ProducerType::Bakery, {ProductType::Flour}, ProductType::BakeryProduct);
    templates.regions.Templates[RegionName::GrasRegion].RegionContent = RegionName::GrasRegion;
    addTown("Town1", {"Town2"});
    addTown("Town2", {"Town1"});
    townConfig().building.buildOnStart = true;
    openGate(UnlockConditionType::BuildMaterial);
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
    checkConfig(config, templates);
}

void TestWorld::begin() {
    closeOtherGates();
    get<KingdomCreationService>().CreateKingdom();
    frames.add(services);
}

Container& TestWorld::install() {
    container.instance<Clock>(clock);
    container.instance(time);
    container.instance(random);
    container.instance(frames.tweens());
    container.instance(stage);
    container.instance(input);
    container.instance(screen);
    container.instance(scenes);
    container.instance<IRestartable>(*this);
    container.instance(localizer);
    container.instance(templates);
    container.instance(configService);
    container.single<Preferences>();
    installPlatform(container);
    installApplication(container);
    container.get<ScreenCenterPositionSetter>(); // it is eager in a container that the frames don't prepare here
    installGame(services);
    services.without<ConditionTemplates>().instance(gates);
    return services;
}

void TestWorld::closeOtherGates() {
    if (gates.conditions.isNull()) gates.conditions = Json::parse("{}");
    std::get<Json::Object>(gates.conditions.value)
        .emplace_back("closed", Json::parse(R"({"Kind": "UnsolvableCondition"})"));
    for (const UnlockConditionType gate : enumValues<UnlockConditionType>())
        if (!gates.unlockConditions.contains(gate)) gates.unlockConditions.set(gate, "closed");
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
