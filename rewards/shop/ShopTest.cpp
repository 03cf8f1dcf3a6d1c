/*
 * Tests the way from a payment to its grant in a game with the shipped content, then the catalogue
 * checks and product texts without a game. Payments enter through TrialStore::take or directly
 * through the store's paid event, and the tests compare diamonds, VIP points, flags and open
 * payments. A ShoppingGame can start from a given save and payments file, which lets a test end
 * one run at a chosen moment and continue in another.
 */
#include "rewards/shop/Shop.h"
#include "app/testing/TestTownView.h"
#include "core/templates/ContentError.h"
#include "engine/testing/CapturedLog.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/granting/RewardService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/shop/CurrencyList.h"
#include "rewards/shop/ShopElement.h"
#include "rewards/shop/TrialStore.h"
#include "rewards/shop/UIShop.h"
#include "rewards/shop/VIPAccount.h"
#include "state/saving/LocalData.h"

#include <gmock/gmock.h>

namespace Quillmere {

namespace {

using testing::Contains;
using testing::HasSubstr;
using enum PaymentPackage;

// A town view with short cuts to what a purchase changes. They read the current state, so a value
// from before a purchase must be copied first.
struct ShoppingGame : TestTownView {
    /// Starts the game with a save, and with the open payments of an earlier run's store.
    explicit ShoppingGame(const LocalData& document = {}, const QByteArray& openPayments = {})
        : TestTownView(QLocale::English, document) {
        // OpenTransactions reads its file once, in its constructor, so the file has to be there
        // before the trial store is created.
        if (!openPayments.isEmpty()) folder.write(TrialStore::File, openPayments);
        useShippedContent();
        open("GrasSettingTown1");
        run(0.2);
    }

    // Goes straight to take, without buy, so no popup has to be answered.
    void pay(PaymentPackage package) { get<TrialStore>().take(Shop::PackageToID(package)); }
    double diamonds() { return kingdom.Data().HardCurrencyStock; }
    int warps() { return get<InventoryService>().GetDataOf(InventoryItemType::TownTimeWarp).Amount; }
    int points() { return get<VIPAccount>().Points(); }
    UserData& user() { return kingdom.Data().UserData; }
    QByteArray openPayments() { return folder.read(TrialStore::File); }
};

// The order of the members matters: the log is captured before the game starts, and the diamonds
// are read once it runs.
struct ShopTest : testing::Test {
    CapturedLog log;
    ShoppingGame game;
    const double before = game.diamonds();
};

TEST_F(ShopTest, aPaymentIsGrantedExactlyOnceWhereverTheGameEnds) {
    const LocalData beforePaying = game.save();
    // While the backend fails no save arrives, so confirmWhenSaved keeps trying and the payment
    // stays open although it is granted.
    game.backend.failure = RequestError("no connection");
    game.pay(DiamondStarter);
    game.run(1);
    const QByteArray unconfirmed = game.openPayments();
    ASSERT_EQ(game.get<Store>().openPayments().size(), 1) << "confirmed without a save";
    // Taken after the grant, so this save holds both the 600 diamonds and the transaction id that
    // prevents a second grant.
    const LocalData granted = game.save();
    game.backend.failure.reset();
    // Longer than the five seconds between two tries, so one try falls into the time after the
    // backend has recovered.
    game.run(6);
    EXPECT_TRUE(game.get<Store>().openPayments().empty());

    // The first case must grant in the new run. The second must only confirm, because the id is
    // among the granted ones. The third has nothing left to do. All three have to end with the
    // same 600 diamonds, 2 warps and 400 points.
    const std::tuple<const char*, LocalData, QByteArray> ends[] = {
        {"paid, not saved", beforePaying, unconfirmed},
        {"saved, not confirmed", granted, unconfirmed},
        {"confirmed", granted, game.openPayments()},
    };
    for (const auto& [end, document, payments] : ends) {
        SCOPED_TRACE(end);
        ShoppingGame next(document, payments);
        EXPECT_EQ(next.diamonds(), before + 600);
        EXPECT_EQ(next.warps(), 2);
        EXPECT_EQ(next.points(), 400);
        EXPECT_TRUE(next.user().StarterPackPurchased);
        EXPECT_TRUE(next.get<Store>().openPayments().empty());
    }
}

TEST_F(ShopTest, aPaymentWaitsWhileSavingIsPaused) {
    game.lifecycle.paused();
    game.pay(DiamondTiny);
    // Six seconds cover the first try and the one five seconds later; neither may confirm while
    // saving is paused.
    game.run(6);
    EXPECT_EQ(game.get<Store>().openPayments().size(), 1);
    game.get<DataSaveHandler>().AllowSave();
    game.run(6);
    EXPECT_TRUE(game.get<Store>().openPayments().empty());
}

TEST_F(ShopTest, listenersHearOfATransactionOnceAndCannotStopEachOther) {
    struct : Listener {
        int heard = 0;
    } listener;
    // Added first, so the second listener hears of the payment only if the exception of this one
    // is caught.
    game.get<Shop>().OnPayment.add(listener, [](const StoreProduct&) { throw std::runtime_error("broken"); });
    game.get<Shop>().OnPayment.add(listener, [&](const StoreProduct&) { ++listener.heard; });
    // Raising paid directly allows a fixed transaction id. On its second arrival settle finds the
    // id and grants nothing, so the 3840 diamonds and points come once.
    const StoreProduct payment{.id = Shop::PackageToID(DiamondMedium), .transactionId = "1"};
    game.get<Store>().paid(payment);
    game.get<Store>().paid(payment);
    EXPECT_EQ(listener.heard, 1);
    EXPECT_EQ(game.diamonds(), before + 3840);
    EXPECT_EQ(game.points(), 3840);
}

TEST_F(ShopTest, aPaymentForAnUnknownProductStaysOpen) {
    // The trial store records the transaction without checking the id. The failure is logged and
    // no confirmation follows, so the payment remains.
    game.get<TrialStore>().take("unknown");
    game.run(1);
    EXPECT_THAT(log.lines, Contains("error: The packageID unknown does not exist"));
    EXPECT_EQ(game.get<Store>().openPayments().size(), 1);
}

TEST_F(ShopTest, aGiftBringsNeitherPointsNorFlags) {
    RewardConfig reward;
    // When paid for, the starter pack also brings 400 points and sets its flag; as a gift it
    // brings its contents alone.
    reward.packageRewards = {DiamondStarter, DailyBonusCardsMedium, PremiumForever};
    game.get<RewardService>().ClaimReward(reward);
    EXPECT_EQ(game.diamonds(), before + 600);
    EXPECT_EQ(game.dailyBonus.Data().BoughtDailyBonusCards().size(), 3);
    EXPECT_TRUE(game.get<PremiumTimeService>().IsBonusActive());
    EXPECT_EQ(game.points(), 0);
    EXPECT_FALSE(game.user().StarterPackPurchased || game.user().IsPremiumForeverPurchased);
}

TEST_F(ShopTest, afterPremiumForEverPremiumPackagesPayDiamonds) {
    auto& tab = game.add<UIShop>("UIShop { paymentType: PaymentType.PremiumTime }");
    // The first purchase pays no diamonds and sets the flag by which UIShop empties the premium
    // tab.
    game.pay(PremiumForever);
    EXPECT_EQ(game.diamonds(), before);
    EXPECT_TRUE(tab.property("packages").value<QList<int>>().empty());
    // Remembered to show that the packages bought afterwards do not move the end of the premium
    // time.
    const DateTime end = game.get<PremiumTimeService>().BonusExpirationDate();
    for (const PaymentPackage package : {PremiumSmall, PremiumMedium, PremiumForever})
        game.pay(package);
    // In the order of the loop: 350 for the small package, 1000 for the medium one and 3840 for a
    // second PremiumForever.
    EXPECT_EQ(game.diamonds(), before + 350 + 1000 + 3840);
    int points = 0;
    // PremiumForever is listed twice because it was paid for twice; points are due even where
    // diamonds replace the premium time.
    for (const PaymentPackage package : {PremiumForever, PremiumSmall, PremiumMedium, PremiumForever})
        points += game.configService.VIPPointsForPackages(Shop::PackageToID(package));
    EXPECT_EQ(game.points(), points);
    EXPECT_EQ(game.get<PremiumTimeService>().BonusExpirationDate(), end);
}

TEST_F(ShopTest, theStarterPackStandsFirstUntilItIsBought) {
    // Reversed so that the expected order can only come from the sorting in UIShop, not from the
    // catalogue.
    std::ranges::reverse(game.get<Catalogue>().availableItems);
    // Gives the large diamond packs equal discounts: one with 3840 diamonds gets the value 1920.
    // The best offer then depends on how a tie is settled.
    for (PaymentItem& item : game.get<Catalogue>().availableItems)
        if (item.bonusValue > 3000 && item.paymentType == PaymentType::DiamondPack) item.value = item.bonusValue / 2;
    auto& tab = game.add<UIShop>("UIShop { paymentType: PaymentType.DiamondPack }");
    EXPECT_EQ(tab.property("packages").value<QList<int>>(), (QList{199, 100, 101, 102, 103, 104}));
    EXPECT_EQ(tab.property("bestOffer").value<PaymentPackage>(), DiamondMedium) << "the smallest of equal discounts";
    game.pay(DiamondStarter);
    EXPECT_EQ(tab.property("packages").value<QList<int>>(), (QList{100, 101, 102, 103, 104}));
}

TEST_F(ShopTest, aTileSaysWhichVIPLevelItReaches) {
    auto& tile = game.add<ShopElement>("ShopElement { paymentPackage: PaymentPackage.PremiumSmall }");
    // A single point decides between 639 and 640: only from 640 does the purchase carry the player
    // into level 2. At 100'000 it no longer changes the level, which the tile reports as 0.
    const std::pair<int, int> levelsByPoints[] = {{0, 1}, {639, 0}, {640, 2}, {100'000, 0}};
    for (const auto& [points, level] : levelsByPoints) {
        game.get<VIPAccount>().SetPoints(points);
        EXPECT_EQ(tile.property("vipLevelReached"), level) << points;
    }
}

TEST_F(ShopTest, theCatalogueAgreesWithTheConfigurationAndTheTexts) {
    const auto texts = Localizer::ShippedLanguages().at("en");
    for (const ProductInfo& info : game.get<Shop>().ProductInfos()) {
        SCOPED_TRACE(info.ID().toStdString());
        // The tile takes its points from the configuration while the catalogue carries its own
        // number, so the two must agree.
        EXPECT_EQ(info.Item.vipValue, game.configService.VIPPointsForPackages(info.ID()));
        EXPECT_TRUE(texts.contains("shop.package." + enumName(info.Package())));
        EXPECT_TRUE(info.Item.sleeveTextLocalizeKey.isEmpty() || texts.contains(info.Item.sleeveTextLocalizeKey));
    }
}

TEST(CatalogueTest, refusesWhatTheShopCannotSell) {
    using Items = std::vector<PaymentItem>;
    // Each entry spoils one thing and names a part of the expected message. The indexes rely on
    // the shipped order, in which the starter pack comes first.
    const std::pair<void (*)(Items&), const char*> faults[] = {
        {[](Items& items) { items[1].value = 0; }, "t5: value and bonusValue"},
        {[](Items& items) { items[1].packageId = "t6"; }, "t6: no package"},
        {[](Items& items) { items[1].icon = "nothing"; }, "no picture"},
        {[](Items& items) { items[1].paymentType = PaymentType::PremiumTime; }, "paymentType"},
        {[](Items& items) { items[0].bonusItems[0].count = 0; }, "a bonus item"},
        {[](Items& items) { items[8].bonusValue = 86400; }, "ten years"},
        {[](Items& items) { items.erase(items.begin()); }, "starterpack: it must be listed"},
    };
    for (const auto& [spoil, message] : faults) {
        // Read anew for each fault, so that the faults do not add up.
        Catalogue catalogue = Catalogue::read();
        spoil(catalogue.availableItems);
        EXPECT_THAT([&] { catalogue.check(); }, testing::ThrowsMessage<ContentError>(HasSubstr(message)));
    }
}

TEST(ProductInfoTest, showsWhatTheStoreAndTheCatalogueSay) {
    CapturedLog log;
    PaymentItem item;
    item.value = 100;
    item.bonusValue = 120;
    const ProductInfo info{item, StoreProduct{"id", "A pouch (Fernhallow)", "4.99", "EUR"}};
    // 120 instead of 100 makes a bonus of 20, or 20%. The name loses its ending in brackets.
    EXPECT_EQ((QStringList{info.Name(), info.Price(), info.Value(), info.BonusValue(), info.Discount()}),
              (QStringList{"A pouch", "EUR 4.99", "120", "+20", "+20%"}));
    // Equal values leave no bonus or discount, and without a store product there is no name or
    // price.
    item.bonusValue = 100;
    const ProductInfo gift{item};
    EXPECT_EQ(gift.Name() + gift.Price() + gift.BonusValue() + gift.Discount(), "");

    EXPECT_EQ(CurrencyList::GetSymbol("EUR"), "€");
    EXPECT_EQ(CurrencyList::GetCountryCode("ES"), "es-PR");
    EXPECT_EQ(CurrencyList::GetSymbol("XYZ"), "missing");
}

}

}
