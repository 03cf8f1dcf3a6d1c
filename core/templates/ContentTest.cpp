/*
 * Holds the shipped content to its rules and pins the messages that faulty content gives. Some
 * tests read the shipped files and ask that texts, sounds, icons and shapes exist for what the
 * world names. The others plant one fault, load the result and compare the whole message that
 * `faultOf` catches, so a change in the wording or in the order of the checks shows up here.
 */
#include "core/templates/ConfigCheck.h"
#include "core/templates/ContentError.h"
#include "engine/data/GeneralForm.h"
#include "engine/scene/Looks.h"
#include "engine/sound/SoundSource.h"
#include "engine/testing/TemporaryFolder.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

namespace Quillmere {
namespace {

/// The shipped file with one text replaced by another.
QByteArray shipped(const char* name, const char* text, const char* replacement) {
    QByteArray content = ShippedFolder().read(name);
    const auto place = content.indexOf(text);
    EXPECT_GE(place, 0) << text;
    // Only the first occurrence changes, so the text of a case has to stand first in the entry
    // that the expected message names: the first `"InputProducts": [],` is the one of Farm.
    return content.replace(place, qstrlen(text), replacement);
}

// Runs the callable and returns the message of what it throws, or "none", so one comparison covers
// success and failure alike.
std::string faultOf(auto&& read) {
    try {
        read();
    } catch (const std::exception& fault) {
        return fault.what();
    }
    return "none";
}

TEST(ContentTest, theShippedContentHasNoFault) {
    const auto config = fromJson<Config>(ShippedFolder().read("config.json"));
    EXPECT_EQ(faultOf([&] { checkConfig(config, WorldTemplates::read()); }), "none");
}

TEST(ContentTest, everyTextOfTheWorldIsWritten) {
    const auto texts = nlohmann::json::parse(ShippedFolder().read("texts.en.json"));
    // Flattening gives each leaf a path such as "/towns/GrasSettingTown1/NameLocalisationKey", so
    // the end of the path tells the name of the member at any depth.
    const auto world = nlohmann::json::parse(ShippedFolder().read("world.json")).flatten();
    for (const auto& [path, value] : world.items()) {
        const bool isKey = path.ends_with("LocalisationKey") || path.ends_with("LocaKey") || path.ends_with("LocaID");
        EXPECT_TRUE(!isKey || texts.contains(value)) << path << ": " << value;
    }
}

TEST(ContentTest, everyProducerIsHeardWhenItIsSelected) {
    const WorldTemplates world = WorldTemplates::read();
    for (const auto& [type, producer] : world.producers.Templates)
        EXPECT_GT(soundSeconds(producer.SelectionSound), 0) << qPrintable(enumName(type));
}

TEST(ContentTest, everyProductHasAnIcon) {
    const WorldTemplates world = WorldTemplates::read();
    for (const auto& [type, product] : world.products.Templates)
        EXPECT_FALSE(ShippedFolder().read("icons/" + product.ProductIcon + ".svg").isEmpty())
            << qPrintable(enumName(type));
}

TEST(ContentTest, everyProductThatSomebodyNeedsHasAShapeForItsWay) {
    // The url starts with "qrc:/" but QFile wants ":/", so the first three characters are dropped.
    QFile look(Looks::urlOf("Good.qml").toString().mid(QString("qrc").size()));
    ASSERT_TRUE(look.open(QFile::ReadOnly));
    const QByteArray shapes = look.readAll();
    const WorldTemplates world = WorldTemplates::read();
    // Only products that some producer consumes are looked for. The search is for literal text
    // such as `product: "Wheat"`, so the spacing in the look matters.
    for (const auto& [type, producer] : world.producers.Templates)
        for (const ProductType need : producer.InputProducts)
            EXPECT_TRUE(shapes.contains("product: \"" + enumName(need).toUtf8() + '"')) << qPrintable(enumName(need));
}

TEST(ContentTest, namesTheFaultOfTheWorld) {
    // The third case shows that a member under unlockConditions is checked although its own name
    // is in no list of references. Without Well, Smith cannot be supplied in Layout1; with
    // BakeryProduct as an input, Farm cannot start in Layout2. The 7.5 is no text, so the
    // reference check passes over it and the reading of the members finds it.
    const struct {
        const char *text, *replacement, *fault;
    } cases[] = {
        {R"("LayoutTemplate": "GrasSettingTownLayout0")", R"("LayoutTemplate": "Nowhere")",
         R"(towns.GrasSettingTown1.LayoutTemplate: there is no "Nowhere" among the layouts.)"},
        {R"("PartnerIDs": ["GrasSettingTown2")", R"("PartnerIDs": ["Atlantis")",
         R"(towns.GrasSettingTown1.TradePartners.PartnerIDs[0]: there is no "Atlantis" among the towns.)"},
        {R"("ShopCondition": "TownLevelReached)", R"("ShopCondition": "Never)",
         R"(unlockConditions.ShopCondition: there is no "Never GrasSettingTown1 8" among the conditions.)"},
        {R"("ProducerTypes": ["Woodcutter", "Well",)", R"("ProducerTypes": ["Woodcutter",)",
         "layouts.GrasSettingTownLayout1.ProducerTypes: Smith lacks a supplier, or waits for itself."},
        {R"("InputProducts": [],)", R"("InputProducts": ["BakeryProduct"],)",
         "layouts.GrasSettingTownLayout2.ProducerTypes: Farm lacks a supplier, or waits for itself."},
        {R"("OutputProduct": "Wheat")", R"("OutputProduct": 7.5)",
         "producers.Farm.OutputProduct: 7.5 is no whole number in range."},
    };
    // One folder serves all cases, as each case writes world.json anew. No scene is written to it,
    // so these faults have to be found before the scenes are read.
    TemporaryFolder folder;
    for (const auto& [text, replacement, fault] : cases) {
        folder.write("world.json", shipped("world.json", text, replacement));
        EXPECT_EQ(faultOf([&] { WorldTemplates::read(folder); }), std::string("world.json: ") + fault);
    }
}

TEST(ContentTest, namesAnUnknownTownOfALayout) {
    const TemporaryFolder folder;
    // An unchanged world.json passes its own checks, so the fault comes from the scene, and the
    // message starts with the path of the scene instead of world.json.
    folder.write("world.json", ShippedFolder().read("world.json"));
    folder.write("towns/GrasSettingTownLayout0.json", R"({"clutter": [{"onlyInTowns": ["Atlantis"]}]})");
    EXPECT_EQ(
        faultOf([&] { WorldTemplates::read(folder); }),
        "towns/GrasSettingTownLayout0.json: clutter[0].onlyInTowns[0]: there is no \"Atlantis\" among the towns.");
}

TEST(ContentTest, namesTheFaultOfTheConfiguration) {
    // With "50*(x-3)^2" levels 1 and 2 cost 200 and 50 but level 3 costs 0, so it is the first
    // below 1. Renaming a key, as for FarmTutorial or liveConfig, has the effect of leaving the
    // entry out. The first message alone has no file name before its path.
    const struct {
        const char *text, *replacement, *fault;
    } cases[] = {
        {R"("50*1.22^x")", R"("50*1.22^y")",
         "kingdom.regions.1.towns.GrasSettingTown1.producers.FarmTutorial.moneyCost: "
         R"(The formula "50*1.22^y" cannot be read from "y" on.)"},
        {R"("50*1.22^x")", R"("50*(x-3)^2")",
         "config.json: kingdom.regions.1.towns.GrasSettingTown1.producers.FarmTutorial.moneyCost: "
         "level 3 costs less than 1."},
        {R"("FarmTutorial": {)", R"("Farm": {)",
         "config.json: kingdom.regions.1.towns.GrasSettingTown1.producers.FarmTutorial: the producer is missing."},
        {R"("id": "blueprint.Farm")", R"("id": "blueprint.Frame")",
         R"(config.json: bluePrintsConfig.bluePrintConfigs: "blueprint.Farm" is missing.)"},
        {R"("diamondsToWorker": 5)", R"("diamondsToWorker": 0)",
         "config.json: currency.diamondsToWorker: the price must be above 0."},
        {R"("liveConfig": {)", R"("deadConfig": {)", "config.json: backendConfig: a server is missing."},
    };
    const WorldTemplates world = WorldTemplates::read();
    // The parsing lies inside the callable too, so a fault in reading is caught just like one from
    // the check.
    for (const auto& [text, replacement, fault] : cases)
        EXPECT_EQ(faultOf([&] { checkConfig(fromJson<Config>(shipped("config.json", text, replacement)), world); }),
                  fault);
}

}
}
