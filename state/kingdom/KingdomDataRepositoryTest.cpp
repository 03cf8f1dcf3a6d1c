/*
 * Checks that a kingdom survives saving and loading, and what becomes of it when the saved
 * document is damaged. Most tests found a small kingdom, save it to a document, and open a second
 * game on that document, sometimes after spoiling it. Two others write a single unreadable record
 * by hand. The captured log shows which losses were reported.
 */
#include "engine/testing/CapturedLog.h"
#include "state/testing/TestKingdom.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

/// A kingdom of one region, one town and its farm, each with something to remember.
void found(TestKingdom& game) {
    // Every record is entered twice, in the tree and in its repository: the tree is what the game
    // uses, while the repositories do the saving.
    KingdomData& kingdom = game.kingdom.Data();
    auto region = std::make_shared<RegionData>(RegionName::GrasRegion);
    auto town = std::make_shared<TownData>("Town1");
    auto farm = std::make_shared<ProducerData>(ProducerType::Farm);
    kingdom.AddRegionData(region);
    game.regions.Data().set(1, region);
    region->AddTownData(town);
    game.towns.AddTownData("GrasRegion", "Town1", town);
    town->AddProducerData(farm);
    game.producers.AddProducerData("Town1", ProducerType::Farm, farm);

    kingdom.HardCurrencyStock = 5;
    kingdom.CameraSaveData->Zoom = 3;
    town->SetCurrency(SoftCurrency::Money, std::numeric_limits<double>::infinity());
    farm->AddMoneySpent(12.5);
}

TEST(KingdomDataRepository, BringsTheWholeKingdomBack) {
    LocalData document;
    {
        // The first game ends with this block, so the second can know only what the document
        // holds.
        TestKingdom game;
        found(game);
        document = game.save();
    }
    CapturedLog log;
    TestKingdom game(document);
    KingdomData& kingdom = game.kingdom.Data();
    EXPECT_EQ(kingdom.HardCurrencyStock, 5);
    EXPECT_EQ(kingdom.CameraSaveData->Zoom, 3);
    TownData* town = kingdom.GetTownDataOfLocation("Town1");
    ASSERT_TRUE(town);
    EXPECT_EQ(town->Level, -1);
    // JSON has no number for infinity, so the amount comes back as the largest finite double.
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Money), std::numeric_limits<double>::max());
    EXPECT_EQ(town->GetProducerDataOfLocation(ProducerType::Farm)->MoneySpent, 12.5);
    // Compares addresses: a mere copy in the repository would miss later changes made through the
    // town.
    EXPECT_EQ(game.producers.Data().at("Town1").at(1).get(), town->GetProducerDatas()[0]);
    EXPECT_EQ(game.workerManagers.Of("Town1")->ParentData, town);
    // Saving again without a change must give the same text, so loading alone alters nothing.
    EXPECT_EQ(game.save().Data, document.Data);
    EXPECT_THAT(log.lines, IsEmpty());
}

TEST(KingdomDataRepository, MakesAnewWhatADamagedDocumentLacks) {
    LocalData document;
    {
        TestKingdom game;
        found(game);
        document = game.save();
    }
    for (const char* lost : {"TutorialsData", "ObjectSelectionDatas", "WorkerManagerDatas", "ProducerDatas"})
        document.Data.remove(QString(lost));
    CapturedLog log;
    TestKingdom game(document);
    const KingdomData& kingdom = game.kingdom.Data();
    EXPECT_TRUE(kingdom.TutorialsData);
    EXPECT_EQ(kingdom.GetTownDatas()[0]->WorkerManagerData->BonusFactor, 1);
    EXPECT_THAT(kingdom.GetTownDatas()[0]->GetProducerDatas(), IsEmpty());
    // The tutorial is reported first, because its record is read before the regions and towns. The
    // 3 are the selection, the worker manager and the producers of the one town.
    EXPECT_THAT(log.lines,
                ElementsAre("warning: The tutorial's record or that of the views is missing, and begins anew",
                            "warning: 3 records that belong to towns are missing, and begin anew"));
}

TEST(KingdomDataRepository, FindsTheTownsWhoseOwnIdOrThatOfTheRegionIsDamaged) {
    LocalData document;
    {
        TestKingdom game;
        found(game);
        document = game.save();
    }
    // Each entry names a record, the text to replace in it and the wrong text.
    const std::tuple<QString, QString, QString> damages[] = {
        {"RegionDatas", R"("RegionID":1)", R"("RegionID":99)"},
        {"TownDatas", R"("LocationID":"Town1")", R"("LocationID":"Town2")"},
    };
    for (const auto& [record, id, wrongId] : damages) {
        LocalData damaged = document;
        QString text = document.Data.at(record);
        // Makes sure that the replacement found its text; otherwise the test would pass on an
        // undamaged document.
        ASSERT_NE(text.replace(id, wrongId), document.Data.at(record));
        damaged.Data.set(record, text);
        TestKingdom game(damaged);
        const TownData* town = game.kingdom.Data().GetTownDataOfLocation("Town1");
        ASSERT_TRUE(town);
        EXPECT_EQ(town->LocationID, "Town1");
        // The id is repaired in the saved text too, not just in memory.
        EXPECT_EQ(game.save().Data.at(record), document.Data.at(record));
    }
}

TEST(KingdomDataRepository, SavesNothingOfWhatItCouldNotRead) {
    LocalData document;
    // The kingdom's own layout is known, but the user data inside it has a newer one, and that
    // alone must make the whole record fail.
    const QString newer = R"({"_userData":{"$version":"UserData_v7"},"$version":"KingdomData_v2"})";
    document.Data.set("KingdomData", newer);
    TestKingdom game(document);
    CapturedLog log;
    // The second call must fail like the first, and not return an empty kingdom left over from the
    // failed loading.
    for (int i = 0; i < 2; ++i)
        EXPECT_THROW(game.kingdom.Data(), JsonError);
    // The save keeps the text that could not be read, so a newer game can still open it.
    EXPECT_EQ(game.save().Data.at("KingdomData"), newer);
    EXPECT_EQ(log.lines[0], "error: Exception when loading data into repository: There is no migration path from "
                            "\"UserData_v7\" to \"UserData_v6\"");
}

TEST(KingdomDataRepository, KeepsTheTextOfWhatIsNoJson) {
    LocalData document;
    document.Data.set("TownDatas", "{\"Gras");
    TestKingdom game(document);
    CapturedLog log;
    // Unlike a layout that is too new, broken text does not throw: the repository starts empty,
    // and the old text is kept in a file.
    EXPECT_THAT(game.towns.Data(), IsEmpty());
    EXPECT_EQ(game.folder.read("unreadable-TownDatas.txt"), "{\"Gras");
    EXPECT_EQ(log.lines[0], "error: Could not parse serializedState!");
    EXPECT_THAT(log.lines[1], HasSubstr("error: The saved record TownDatas is unreadable."));
}

}
}
