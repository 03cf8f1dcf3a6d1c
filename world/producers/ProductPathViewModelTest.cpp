#include "world/producers/ProductPathViewModel.h"

#include "app/testing/TestTownScene.h"
#include "production/chains/ProductionChainData.h"
#include "world/camera/TownViewCameraHandler.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// A straight way from the farm to the mill.
struct ProductPathTest : testing::Test, TestTownScene {
    ProductPathTest() {
        for (auto& [type, producer] : world.townConfig().producers)
            producer.workerCost = "x + 1";
        begin();
    }
    void openWay(double length) {
        look.setData("import QtQuick\n import QtQuick3D\n import Fernhallow\n View3D {\n"
                     "Model { instancing: Procession { id: dots } } Model { instancing: Procession { id: arrows } }\n"
                     "Model { instancing: Procession { id: goods } }\n"
                     "Node { ProductPathViewModel { input: 'Wheat'; output: 'Flour'; height: 0\n"
                     "dots: dots; arrows: arrows; goods: goods; targetPosition: '" +
                         QByteArray::number(length) + ",0,0' } } }",
                     {});
        open(world.town(), &look);
        way = object->findChild<ProductPathViewModel*>();
    }
    ProductionPathData& path() {
        return *world.town().ProductionChain->GetPath({ProductType::Wheat, ProductType::Flour});
    }
    int count(const char* procession) { return way->property(procession).value<Procession*>()->size(); }
    void run(double seconds) {
        for (; seconds > 0.005; seconds -= 0.01)
            pass(0.01);
    }

    QQmlComponent look{&stage};
    ProductPathViewModel* way = nullptr;
};

TEST_F(ProductPathTest, arrowsShowTheWayWhileNobodyWorks) {
    openWay(35);
    EXPECT_FALSE(way->property("working").toBool());
    EXPECT_EQ(count("arrows"), 2);
    close();
    openWay(60);
    EXPECT_EQ(count("arrows"), 5);
    run(2);
    EXPECT_EQ(count("goods"), 0);
}

TEST_F(ProductPathTest, goodsSetOutAtOnceAndFasterTheBetterTheSupply) {
    world.buildAll(1, 5, 5);
    openWay(60);
    ASSERT_EQ(path().TotalEfficiency(), 1);
    run(0.02);
    EXPECT_EQ(count("goods"), 1);
    run(5);
    EXPECT_EQ(count("goods"), 4) << "one in 1.67 seconds";
    run(15);
    EXPECT_NEAR(count("goods"), 5.5, 0.5) << "each is on its way for 10 seconds";
}

TEST_F(ProductPathTest, tappingTheCustomerMovesGoodsOfAnUnstaffedSupplier) {
    world.town().SetCurrency(SoftCurrency::Money, 1000);
    world.get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(world.producer(ProducerType::Farm));
    openWay(30);
    run(1);
    EXPECT_EQ(count("goods"), 0);
    world.producer(ProducerType::Mill).TapFactor = 0.5f;
    run(0.1);
    EXPECT_EQ(count("goods"), 1);
}

TEST_F(ProductPathTest, showsHowGoodTheSupplyIsAndFadesFromAfar) {
    openWay(30);
    const auto shown = [&](const char* what) {
        pass(0.02);
        return way->property(what).toDouble();
    };
    for (const auto& [efficiency, quality] : {std::pair(0.49f, 0), {0.5f, 1}, {0.89f, 1}, {0.95f, 2}, {1.3f, 2}}) {
        path().SetEfficiency(efficiency, 0);
        EXPECT_EQ(shown("quality"), quality) << efficiency;
    }
    EXPECT_EQ(shown("presence"), 1);
    view->get<TownViewCameraHandler>().ZoomTo(0.7f, 0, QEasingCurve::Linear);
    pass(0.1);
    EXPECT_LT(shown("presence"), 0.5);
    EXPECT_FALSE(shown("chosen"));
    path().IsPermanentlyVisible = true;
    EXPECT_EQ(shown("presence"), 1);
    EXPECT_TRUE(shown("chosen"));
}

}
}
