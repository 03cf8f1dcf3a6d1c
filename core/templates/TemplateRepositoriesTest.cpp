/*
 * Pins how the lookups behave on a hit, a miss and a duplicate. Worlds and collections are built
 * in memory, so no content is read. A miss ends in a log line and null for producers, regions and
 * towns, but in an exception for tutorials and identifiable collections.
 */
#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "engine/testing/CapturedLog.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

TEST(TemplateRepositoriesTest, tellDevelopersWhatIsMissing) {
    WorldTemplates world;
    world.producers.Templates.set(ProducerType::Farm, {});
    const ProducerTemplateRepository producers(world.producers);
    EXPECT_TRUE(producers.GetTemplateOfLocation(ProducerType::Farm));

    // ElementsAre wants exactly one line for each of the four misses, in the order of the calls.
    CapturedLog log;
    EXPECT_FALSE(producers.GetTemplateOfLocation(ProducerType::Mill));
    // No name belongs to 77, so the log has to show the number itself.
    EXPECT_FALSE(producers.GetTemplateOfLocation(ProducerType(77)));
    EXPECT_FALSE(RegionTemplateRepository(world.regions).GetTemplateOfType(RegionName::GrasRegion));
    EXPECT_FALSE(TownTemplateRepository(world.towns).GetTemplateOfLocation("Atlantis"));
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("There is no producer template data for location with ID Mill"),
                                       HasSubstr("There is no producer template data for location with ID 77"),
                                       HasSubstr("There is no region template data for region type GrasRegion"),
                                       HasSubstr("There is no town template data for location with ID Atlantis")));
}

TEST(TemplateRepositoriesTest, changesOfATutorialReachEveryReader) {
    TutorialTemplates tutorials;
    tutorials.Templates["Welcome"].InvokeCondition = "GameStarted";
    const TutorialTemplateRepository repository(tutorials);
    // The change goes through one returned reference and is read through another, so the lookup
    // has to hand out the stored step and not a copy.
    repository.GetTemplateWithID("Welcome").SolveCondition = "TownLoaded";
    EXPECT_EQ(repository.GetTemplateWithID("Welcome").SolveCondition, "TownLoaded");
    EXPECT_EQ(repository.GetTemplateWithID("Welcome").InvokeCondition, "GameStarted");
    EXPECT_THROW(repository.GetTemplateWithID("welcome"), std::out_of_range);
}

TEST(TemplateRepositoriesTest, collectionsFindExactlyOneByItsIdentifier) {
    // Both items start with the type Unset, so neither answers to "TownTimeWarp" yet.
    InventoryItemTemplates items(std::vector<InventoryItemTemplate>(2));
    items.archetypes[1].Type = InventoryItemType::TownTimeWarp;
    EXPECT_EQ(&items.GetArchetypeOf("TownTimeWarp"), &items.archetypes[1]);
    EXPECT_THROW(items.GetArchetypeOf("townTimeWarp"), std::runtime_error);
    // Now both items answer to one identifier, which has to be refused instead of giving the
    // first.
    items.archetypes[0].Type = InventoryItemType::TownTimeWarp;
    EXPECT_THROW(items.GetArchetypeOf("TownTimeWarp"), std::runtime_error);
}

}
}
