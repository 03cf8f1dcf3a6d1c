#include "production/model/ProducerService.h"

#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

struct ProducerServiceTest : testing::Test, Listener {
    ProducerServiceTest() {
        world.begin();
        town = &world.town();
        farm = &world.producer(ProducerType::Farm);
        town->SetCurrency(SoftCurrency::Money, 0);
        farm->LabourNeededPerTick = 10;
        farm->SetLabourPerSecond(60, 40);
        farm->SetMoneyPerTick(2, 1);
        farm->SetGloryPerTick(0.5, 0);
    }
    void work(float seconds) { world.get<ProducerService>().HandleProducerProduction(*farm, seconds); }
    void hearMoney() { heard.push_back("money " + std::to_string(int(town->GetCurrency(SoftCurrency::Money)))); }
    void hearGlory() { heard.push_back("glory"); }
    void hearLabour() { heard.push_back("labour"); }

    TestWorld world;
    TownData* town;
    ProducerData* farm;
    std::vector<std::string> heard;
};

TEST_F(ProducerServiceTest, PaysAllTicksOfAFrameTogether) {
    const auto subscription = world.messages.subscribe(ProducerEvents::ProducerTickFinished,
                                                       [&](ProducerData&) { heard.push_back("broadcast"); });
    farm->OnTickFinished.add(*this, [&] { heard.push_back("tick at " + std::to_string(int(farm->CurrentLabour))); });
    farm->CurrentLabour.observe(this, &ProducerServiceTest::hearLabour);
    town->addObserver(TownData::ObservableOptions::MoneyAdded, this, &ProducerServiceTest::hearMoney);
    town->addObserver(TownData::ObservableOptions::GloryAdded, this, &ProducerServiceTest::hearGlory);
    work(0.35f);
    EXPECT_THAT(heard, ElementsAre("broadcast", "tick at 0", "money 9", "glory", "labour"));
    EXPECT_NEAR(farm->CurrentLabour, 5, 1e-5);
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Glory), 1.5);
    EXPECT_EQ(town->TotalEarnedCurrencies.at(SoftCurrency::Money), 9);
}

TEST_F(ProducerServiceTest, OwesWhatSinglePrecisionGaveInAdvance) {
    farm->CurrentLabour = 10 - 1e-9;
    farm->SetLabourPerSecond(0, 0);
    work(1);
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Money), 3);
    EXPECT_LT(farm->CurrentLabour, 0);
}

TEST_F(ProducerServiceTest, IsNotFooledByImpossibleFigures) {
    const double infinity = std::numeric_limits<double>::infinity();
    for (double labourPerTick : {0., -5., infinity, std::nan("")}) {
        farm->LabourNeededPerTick = labourPerTick;
        work(1);
    }
    farm->LabourNeededPerTick = 10;
    farm->SetLabourPerSecond(infinity, 0);
    work(1);
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Money), 0);
    farm->SetLabourPerSecond(10, 0);
    farm->SetMoneyPerTick(infinity, 0);
    farm->CurrentLabour = 0;
    work(1);
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Money), 0);
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Glory), 0.5);
}

TEST_F(ProducerServiceTest, MakesAProducerAPlotAgain) {
    world.producer(ProducerType::Mill).AddMoneySpent(5);
    farm->AddMoneySpent(100);
    farm->AddWorkersSpent(3);
    farm->OutputLevel = 4;
    farm->WorkerLevel = 2;
    farm->TapFactor = 0.5;
    farm->CurrentLabour = 7;
    EXPECT_GT(farm->TotalProductOutput(), 0);
    world.get<ProducerService>().Reset(*farm);
    for (double figure :
         {farm->MoneySpent.get(), farm->WorkersSpent.get(), farm->CurrentLabour.get(), double(farm->TapFactor),
          double(farm->OutputLevel), double(farm->WorkerLevel), farm->TotalMoneyPerTick(), farm->TotalGloryPerTick(),
          farm->TotalLabourPerSecond(), farm->TotalProductOutput(), double(farm->TotalProductionEfficiency())})
        EXPECT_EQ(figure, 0);
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Worker), 0);
}

}
}
