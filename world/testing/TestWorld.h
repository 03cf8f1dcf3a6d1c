#pragma once

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/configuration/Config.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "engine/frame/Frames.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionInstaller.h"
#include "production/model/SoftCurrencyService.h"
#include "state/ConfigService.h"
#include "state/testing/TestKingdom.h"
#include "world/towns/KingdomCreationService.h"
#include "world/towns/RegionTownsService.h"

namespace Quillmere {

/// The rules at work on a kingdom, without a window. Templates and configuration can be changed until it begins.
///
/// They start with two towns that trade with each other. "Town1" is built; its farm feeds the mill, which feeds the
/// bakery. All formulas are the defaults.
class TestWorld : public TestKingdom {
public:
    explicit TestWorld(const LocalData& document = {});
    ~TestWorld();

    void addProducer(ProducerType type, std::vector<ProductType> inputs, ProductType output);
    void addTown(const QString& id, const QStringList& partners);
    TownConfig& townConfig(const char* town = "Town1") { return config.kingdom.regions[1].towns[town]; }
    ProducerConfig& producerConfig(ProducerType type) { return townConfig().producers[type]; }
    void useShippedContent();

    void begin();
    /// The services alone.
    void install();
    /// Builds every town and every producer, and brings them to these levels.
    void buildAll(int townLevel, int outputLevel, int workerLevel);

    template<class Service>
    Service& get() {
        return services.get<Service>();
    }
    TownData& town(const char* id = "Town1") { return *kingdom.Data().GetTownDataOfLocation(id); }
    ProducerData& producer(ProducerType type) { return *town().GetProducerDataOfLocation(type); }

    void frame(double seconds) { pass(seconds); }

    WorldTemplates templates;
    Config config;
    ConditionTemplates gates;
    ConditionKinds conditionKinds;
    ConfigService configService{[this] { return config; }};
    MessagingService messager;
    Container services;
};

}
