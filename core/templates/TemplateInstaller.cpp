#include "core/templates/TemplateInstaller.h"

#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "engine/container/Container.h"

namespace Quillmere {

void installTemplates(Container& game) {
    auto& world = game.get<WorldTemplates>();
    game.instance(world.regions);
    game.instance(world.towns);
    game.instance(world.producers);
    game.instance(world.products);
    game.instance(world.bossTowns);
    game.instance(world.inventoryItems);
    game.instance(world.dailyBonusCard);
    game.instance(world.tutorials);
    game.single<RegionTemplateRepository>();
    game.single<TownTemplateRepository>();
    game.single<ProducerTemplateRepository>();
    game.single<TutorialTemplateRepository>();
}

}
