/*
 * Binds the parts of the loaded world to the container of a game one by one, so that each can be
 * asked for alone. WorldTemplates has to be in reach before installTemplates is called. The
 * repository over the tutorials is bound through a function, since its conditions depend on
 * whether the game has adverts.
 */
#include "core/templates/TemplateInstaller.h"

#include "core/configuration/ApplicationSettings.h"
#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "engine/container/Container.h"

namespace Quillmere {

namespace {

std::unique_ptr<TutorialTemplateRepository> chooseTutorialConditions(Container& game) {
    auto& tutorials = game.get<TutorialTemplates>();
    // Without settings, or with adverts on, the steps stay as content wrote them.
    if (const auto* settings = game.find<ApplicationSettings>(); settings && !settings->UseAds)
        for (auto& [id, step] : tutorials.Templates) {
            // An empty replacement keeps the usual condition, so a step needs one only where the
            // two games differ.
            if (!step.InvokeConditionWithoutAds.isEmpty()) step.InvokeCondition = step.InvokeConditionWithoutAds;
            if (!step.SolveConditionWithoutAds.isEmpty()) step.SolveCondition = step.SolveConditionWithoutAds;
        }
    return std::make_unique<TutorialTemplateRepository>(tutorials);
}

}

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
    game.function<TutorialTemplateRepository>(chooseTutorialConditions);
}

}
