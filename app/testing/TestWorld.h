#pragma once

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/configuration/Config.h"
#include "core/messages/MessagingService.h"
#include "core/restart/RestartService.h"
#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "engine/device/Screen.h"
#include "engine/frame/Frames.h"
#include "engine/input/Input.h"
#include "engine/random/Random.h"
#include "engine/scene/Scenes.h"
#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionInstaller.h"
#include "state/ConfigService.h"
#include "state/testing/TestKingdom.h"
#include "ui/texts/Localizer.h"
#include "world/kingdom/KingdomCreationService.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {

/// The game as its own installers bind it, without a window or a server, with the test's clock, random source and
/// saves. Templates, configuration and bindings can be changed until it begins. Gates that the test does not set stay
/// closed, so that no feature acts by itself.
///
/// The templates start with two towns that trade with each other. "Town1" is built; its farm feeds the mill, which
/// feeds the bakery. All formulas are the defaults.
class TestWorld : public TestKingdom, public IRestartable {
public:
    explicit TestWorld(const LocalData& document = {}, QLocale::Language language = QLocale::English);
    ~TestWorld() override;

    void addProducer(ProducerType type, std::vector<ProductType> inputs, ProductType output);
    void addTown(const QString& id, const QStringList& partners);
    TownConfig& townConfig(const char* town = "Town1") { return config.kingdom.regions[1].towns[town]; }
    ProducerConfig& producerConfig(ProducerType type) { return townConfig().producers[type]; }
    void useShippedContent();

    void begin();
    /// Opens a gate from the start. Call it before the game begins.
    void openGate(UnlockConditionType gate) { gates.unlockConditions.set(gate, std::nullopt); }
    /// Builds every town and every producer, and brings them to these levels.
    void buildAll(int townLevel, int outputLevel, int workerLevel);

    template<class Service>
    Service& get() {
        return services.get<Service>();
    }
    TownData& town(const char* id = "Town1") { return *kingdom.Data().GetTownDataOfLocation(id); }
    ProducerData& producer(ProducerType type) { return *town().GetProducerDataOfLocation(type); }

    void frame(double seconds) { pass(seconds); }

    void restart() override { ++restarts; }

    int restarts = 0;
    WorldTemplates templates;
    Config config;
    ConditionTemplates gates;
    ConfigService configService{[this] { return config; }};
    Localizer localizer;
    Random random{1};
    Screen screen;
    Container services{&container};
    Stage stage{frames};
    Input input{frames, stage.root()};
    Scenes scenes{stage, services};
    MessagingService& messages = install().get<MessagingService>();
    ConditionKinds& conditionKinds = get<ConditionKinds>();

private:
    Container& install();
    void closeOtherGates();
};

}
