#include "production/model/ProducerTapHandler.h"

#include "app/testing/TestWorld.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct ProducerTapHandlerTest : testing::Test {
    ProducerTapHandlerTest() {
        world.begin();
        view = std::make_unique<Container>(&world.services);
        view->instance(world.town());
        installOpenTown(*view);
        world.frames.add(*view);
        farm = &world.producer(ProducerType::Farm);
    }
    ~ProducerTapHandlerTest() { world.frames.remove(*view); }

    void tap() { view->get<ProducerTapHandler>().HandleProducerTapped(*farm); }

    TestWorld world;
    std::unique_ptr<Container> view;
    ProducerData* farm;
};

TEST_F(ProducerTapHandlerTest, RaisesTheFactorLessAndLess) {
    const struct {
        float before;
        int taps;
        float after;
    } cases[] = {{0, 1, 0.2f}, {0, 2, 0.4f}, {0.5f, 1, 0.55f}, {1, 3, 1}};
    for (const auto& [before, taps, after] : cases) {
        farm->TapFactor = before;
        for (int i = 0; i < taps; ++i)
            tap();
        EXPECT_EQ(farm->TapFactor, before);
        world.frame(0);
        EXPECT_FLOAT_EQ(farm->TapFactor, after);
    }
}

TEST_F(ProducerTapHandlerTest, LosesItAtAllFrameRates) {
    for (int framesPerSecond : {30, 60, 144}) {
        SCOPED_TRACE(framesPerSecond);
        farm->TapFactor = 0;
        tap();
        world.frame(0);
        const double frame = 1. / framesPerSecond;
        world.frame(frame), world.frame(0);
        EXPECT_NEAR((0.2 - farm->TapFactor) / frame, 0.0936, 1e-4);
        world.frame(0.3), world.frame(0);
        const float before = farm->TapFactor;
        world.frame(frame), world.frame(0);
        const double x = before;
        EXPECT_NEAR((before - farm->TapFactor) / frame, (0.0015 + 0.0015 * x * x) * 60 * 6, 1e-3);
        for (int i = 0; i < framesPerSecond; ++i)
            world.frame(frame);
        EXPECT_EQ(farm->TapFactor, 0);
    }
}

}
}
