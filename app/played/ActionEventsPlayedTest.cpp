#include "app/testing/PlayedGame.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/SelectedProducer.h"
#include "progression/actionevents/ActionEventsService.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "rewards/granting/RewardService.h"
#include "world/camera/TownViewCameraHandler.h"

namespace Quillmere {
namespace {

struct ActionEventsPlayedTest : testing::Test, PlayedGame {
    ActionEventsService& events() { return base().get<ActionEventsService>(); }
    void openOffer() {
        // Another popup may have come first, and covers the notification.
        ASSERT_TRUE(waitFor([&] {
            if (offers("Start")) return true;
            const QQuickItem* panel = find(screen(), "product-wheat");
            if (shown<PopupViewModel>())
                goBack();
            else if (panel)
                tap(panel->mapToScene({36, 30}));
            return offers("Start");
        }));
    }
    /// Goes on tapping where the button was, as impatient players do.
    void startOffered() {
        const auto place = waitForStill([&]() -> std::optional<QPointF> {
            const QQuickItem* button = findInReach("Start");
            return button ? std::optional(centreOf(*button)) : std::nullopt;
        });
        ASSERT_TRUE(place);
        ASSERT_TRUE(waitFor([&] { return tapQuickly(*place), events().IsEventActive(); }));
        tapQuickly(*place);
        watch(1000);
    }
};

TEST_F(ActionEventsPlayedTest, eventfulDaysBringOneEventAfterTheOther) {
    start();
    growTo(town(), 20);
    ProducerData& farm = *town().GetProducerDataOfLocation(ProducerType::FarmTutorial);
    town().SetCurrency(SoftCurrency::Money, 1e6);
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm, 10);
    view().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm, 3);
    view().get<RewardService>().ClaimReward(RewardType::EventfulDays, 1);
    press("Town Hall");
    press("Power-ups");
    keepPicture("event-power-ups");
    press("Eventful days");
    press("Let's go");
    keepPicture("event-offered");

    openOffer();
    keepPictures("event-popup");
    auto& camera = view().get<TownViewCameraHandler>();
    camera.MoveTo({40, 0, 0}, 0.1f, QEasingCurve::Linear);
    camera.ZoomTo(0.9f, 0.1f, QEasingCurve::Linear);
    watch(300);
    startOffered();
    EXPECT_EQ(selectedProducer(town()), &farm);
    const std::shared_ptr<ActionEvent> first = events().Event();
    const QQuickItem* hand = nullptr;
    ASSERT_TRUE(waitFor([&] { return hand = findInReach("TapButton"); }));
    waitFor([&] { return tapQuickly(centreOf(*hand)), first->MoneyGained() > 0 || !first->IsActive(); });
    EXPECT_GT(first->MoneyGained(), 0);
    keepPicture("event-tapped");
    const auto& positions = base().get<ScreenPositionsRepository>();
    const auto place =
        waitForStill([&] { return std::optional(positions.GetPosition("FarmTutorial").ScreenPosition.toPointF()); });
    ASSERT_TRUE(place);
    EXPECT_FALSE(base().get<Input>().isOverInterface(QVector2D(*place))) << "something hides the building";
    ASSERT_TRUE(waitFor([&] { return !first->IsActive(); }));

    // On a slow machine the eventful days may be over by now.
    base().get<EventfulDaysService>().GrantBonus();
    openOffer();
    startOffered();
    keepPictures("event");
    EXPECT_EQ(kingdom().ActionEventsPlayed, 2);
}

}
}
