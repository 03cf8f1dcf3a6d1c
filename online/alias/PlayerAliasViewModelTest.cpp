/*
 * Follows an alias from the choice to what is sent, read by others and loaded in a later run, and
 * checks the shipped portraits. Each view model test gets its services from a TestWorld, and saved
 * data is the only link between two worlds. The portrait tests read the shipped database and
 * pictures directly.
 */
#include "online/alias/PlayerAliasViewModel.h"

#include "app/testing/TestWorld.h"
#include "engine/testing/CapturedLog.h"
#include "online/alias/PortraitDatabase.h"
#include "online/social/SocialConnectsService.h"
#include "online/social/SocialProfile.h"
#include "state/features/UnlockedDataService.h"

#include <QImage>
#include <QPainter>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(PlayerAliasViewModelTest, aNewPlayerHasNothingToSend) {
    TestWorld world;
    auto& alias = world.get<PlayerAliasViewModel>();
    alias.SetImageName("profil-kreis-3");
    // BackendUserName logs an error without an alias, so the log is captured here.
    const CapturedLog log;
    EXPECT_EQ(alias.PlayerName(), "Nameless ruler");
    EXPECT_EQ(alias.BackendUserName(), "");
    EXPECT_EQ(alias.ImageKey(), "");
    EXPECT_EQ(alias.Image(), "profil-kreis-3");
}

TEST(PlayerAliasViewModelTest, aWheelAliasIsSentAsKeysAndReadInEachPlayersLanguage) {
    TestWorld world;
    auto& alias = world.get<PlayerAliasViewModel>();
    alias.SetNamePrefixId("account.wheel.names.1");
    alias.SetNamePostfixId("account.wheel.surnames.9");
    alias.SetAliasType(AliasType::Wheel);
    EXPECT_EQ(alias.PlayerName(), "Brave Wizard");
    EXPECT_EQ(alias.BackendUserName(), "account.wheel.names.1;account.wheel.surnames.9");

    const Localizer german(QLocale::German);
    EXPECT_EQ(SocialConnectsService::GetNameFromBackendName(alias.BackendUserName(), german), "Mutiger Zauberer");
    // Only a wheel name key and a wheel surname key joined by one semicolon are translated. Free
    // text, a single key, a second key from elsewhere and a third part each leave the text
    // unchanged.
    for (const QString other : {"Ada Reed", "account.wheel.names.1", "account.wheel.names.1;menu.title",
                                "account.wheel.names.1;account.wheel.surnames.9;x"})
        EXPECT_EQ(SocialConnectsService::GetNameFromBackendName(other, german), other);
}

TEST(PlayerAliasViewModelTest, aSocialAliasAndWonPortraitsOutliveTheRun) {
    LocalData saved;
    {
        TestWorld world;
        world.get<SocialProfile>() = {"Ada Reed", "http://pictures.example/ada.png"};
        world.get<PlayerAliasViewModel>().SetAliasType(AliasType::Facebook);
        world.get<UnlockedDataService>().Unlock("profil-kreis-21");
        // The repeated unlock must not add a second entry to the stored list.
        world.get<UnlockedDataService>().Unlock("profil-kreis-21");
        saved = world.save();
    }
    // No social profile is set in this world, so name and address come from what SetAliasType
    // stored in the first.
    TestWorld world(saved);
    EXPECT_EQ(world.get<PlayerAliasViewModel>().BackendUserName(), "Ada Reed");
    EXPECT_EQ(world.get<PlayerAliasViewModel>().ImageKey(), "http://pictures.example/ada.png");
    EXPECT_EQ(world.unlocked.Data().UnlockedContent.get(), QStringList{"profil-kreis-21"});
}

TEST(PortraitDatabaseTest, answersInItsOwnOrder) {
    const auto found =
        PortraitDatabase::read().GetDataOf({"profil-kreis-3", "fox", "profil-kreis-1", "profil-kreis-3"});
    ASSERT_EQ(found.size(), 2u);
    EXPECT_EQ(found[0].Id, "profil-kreis-1");
    EXPECT_EQ(found[1].Id, "profil-kreis-3");
}

TEST(PortraitDatabaseTest, everyPortraitHasItsPicture) {
    const auto portraits = PortraitDatabase::read().Portraits;
    QImage sheet(1440, 720, QImage::Format_RGB32);
    sheet.fill(Qt::white);
    QPainter painter(&sheet);
    for (int index = 0; const PortraitData& portrait : portraits) {
        // QImage reads resources under a colon path, not a qrc address, so only the path of the
        // sprite is used.
        const QImage picture(":" + portrait.Sprite().path());
        EXPECT_FALSE(picture.isNull()) << qPrintable(portrait.Id);
        // Six squares of 240 pixels make a row: index 7 lands in column 1 of row 1, at 240, 240.
        painter.drawImage(index % 6 * 240, index / 6 * 240, picture);
        ++index;
    }
    sheet.save(PICTURES "/portraits.png");
}

}
}
