#include "app/testing/TestWebGame.h"
#include "devtools/promotion/PromotionSamples.h"
#include "ui/promotion/CrossPromotion2Module.h"
#include "ui/promotion/PromoHandler.h"
#include "ui/promotion/RatingHandler.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct Occasion : Condition {
    using Condition::pulse;
    bool holds = false;
    DESCRIBE(holds)

    void Activate() override { SetConditionFulfilled(holds); }
};

struct PromotionTest : testing::Test, TestWebGame {
    PromotionTest() {
        gates.conditions = Json::parse(R"({"a": {"Kind": "Occasion"}, "b": {"Kind": "Occasion"},
                                           "c": {"Kind": "Occasion"}, "old": {"Kind": "Occasion", "holds": true}})");
        conditionKinds.add<Occasion>();
        services.instance<WhatsUpPlugin>(apps);
        installPromotionSamples(services);
        get<RatingSettings>().RatingShowConditions = {"missing", "old", "a", "b", "c"};
        get<PromoSettings>().showConditions = {};
    }

    void begin() {
        open();
        run(0.2);
    }
    void happen(const char* name) {
        static_cast<Occasion&>(get<ConditionsData>().at(name)).pulse();
        run(0.2);
    }
    void send(const char* name, const char* arguments) { module().receive(name, QUrlQuery(arguments)); }
    CrossPromotion2Module& module() { return get<CrossPromotion2Module>(); }
    std::string installs() { return get<Preferences>().read(CrossPromotionInstalls::PreferenceKey).toStdString(); }

    TrialApps apps;
};

TEST_F(PromotionTest, eachNewOccasionAsksOnceUntilThePlayerHasRated) {
    begin();
    EXPECT_FALSE(popup<RatingPopup>());
    happen("a");
    happen("b");
    ASSERT_TRUE(popup<RatingPopup>());
    popup<RatingPopup>()->close();
    run(2);
    happen("a");
    EXPECT_FALSE(popup<RatingPopup>());
    EXPECT_THAT(rating.Data().HandledShowConditions, ElementsAre("a", "b"));
    EXPECT_FALSE(rating.Data().AlreadyRated);

    rating.Data().AlreadyRated = true;
    happen("c");
    EXPECT_FALSE(popup<RatingPopup>());
}

TEST_F(PromotionTest, fourStarsLeadToTheStoreAndThreeToTheFeedbackPage) {
    begin();
    for (const int stars : {4, 3}) {
        get<RatingHandler>().Show();
        popup<RatingPopup>()->selectStar(stars - 1);
        popup<RatingPopup>()->submit();
        run(2);
        EXPECT_EQ(rating.Data().Rating, stars);
    }
    EXPECT_TRUE(rating.Data().AlreadyRated);
    EXPECT_THAT(browser.paths, ElementsAre("/store/com.tallowby.fernhallow", HasSubstr("/app_feedback/128")));
}

TEST_F(PromotionTest, aPromotionLeadsToItsGame) {
    get<RatingSettings>().NeverShowRatingPopup = true;
    get<PromoSettings>().showConditions = {"a"};
    begin();
    happen("a");
    ASSERT_TRUE(popup<PromoPopup>());
    EXPECT_FALSE(popup<PromoPopup>()->property("image").toUrl().isEmpty());
    popup<PromoPopup>()->open();
    EXPECT_THAT(browser.paths, ElementsAre(HasSubstr("/store/example.sample.")));
}

TEST_F(PromotionTest, theShippedContentLeadsNowhere) {
    maker = TallowbyConfig::read();
    get<PromoSettings>().showConditions = {"a"};
    begin();
    happen("a");
    EXPECT_FALSE(popup<PopupViewModel>());
    EXPECT_FALSE(module().isOffered());
}

TEST_F(PromotionTest, thePageIsToldAboutTheGame) {
    EXPECT_EQ((CrossPromotionGameData{12, 5, 0, "de", "android", "google"}.toJsonText()),
              R"({"pure_game":12,"customReward":"0","lang":"de","os":"android","store":"google","userId":5})");
    EXPECT_EQ(TallowbyLanguageHelper::GetLanguageCode(QLocale::Czech), "CZ");
    EXPECT_EQ(TallowbyLanguageHelper::GetLanguageCode(QLocale::German), "DE");
}

TEST_F(PromotionTest, anInstallIsKeptOnceUntilTheServiceConfirmsIt) {
    begin();
    std::vector<int> registered;
    const auto listening = module().EventInstallRegistered.subscribe([&](int game) { registered.push_back(game); });
    const char* install = "targetGameId=201&packageName=a&url=%2Fstore%2Fa";
    // In the second round the service answers that the install is already registered.
    for (const std::size_t round : {1, 2}) {
        send("InstallApp", install);
        const std::string once = installs();
        send("InstallApp", install);
        EXPECT_EQ(installs(), once);
        EXPECT_THAT(once, HasSubstr("201"));

        apps.installed = true;
        lifecycle.resumed();
        lifecycle.resumed();
        ASSERT_TRUE(runUntil([&] { return registered.size() == round; }));
        EXPECT_THAT(installs(), testing::Not(HasSubstr("201")));
    }
    send("InstallApp", install);
    send("InstallRegistered", "targetGameId=201&packageName=a");
    EXPECT_THAT(installs(), testing::Not(HasSubstr("201")));
}

TEST_F(PromotionTest, faultyMessagesDoNothing) {
    begin();
    send("InstallApp", "packageName=a&url=/store/a");
    send("InstallApp", "targetGameId=x&packageName=a&url=/store/a");
    send("6", "url=/store/a");
    send("NavigateToURL", "url=file:///etc/passwd");
    EXPECT_THAT(browser.paths, IsEmpty());
    EXPECT_EQ(installs(), "");
    EXPECT_FALSE(popup<PopupViewModel>());
}

}
}
