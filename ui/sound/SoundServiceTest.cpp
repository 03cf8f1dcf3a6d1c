#include "ui/sound/SoundService.h"
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "state/testing/TestKingdom.h"
#include "ui/sound/SoundPlayers.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct HeardSounds : SoundService {
    using SoundService::SoundService;
    void start(SoundSource&, const QString& clip) override { heard << clip; }
    QStringList take() {
        LateTick();
        return std::exchange(heard, {});
    }
    QStringList heard;
};

struct SoundServiceTest : testing::Test {
    TestKingdom game;
    HeardSounds sounds{game.kingdom, game.clock};
};

TEST_F(SoundServiceTest, aSoundIsHeardOnceAFrameHoweverOftenItIsAskedFor) {
    for (const char* clip : {"coin", "tap", "coin", "", "coin"})
        sounds.PlayInstancedSound(clip);
    sounds.PlaySound("coin");
    EXPECT_EQ(sounds.take(), QStringList({"coin", "tap"}));
    EXPECT_EQ(sounds.take(), QStringList());

    const SoundService::Settings repeating{.AllowSameSoundMultipleTimes = true};
    HeardSounds crowd(game.kingdom, game.clock, &repeating);
    for (int i = 0; i < 3; ++i)
        crowd.PlayInstancedSound("coin");
    EXPECT_EQ(crowd.take().size(), 3);
}

TEST_F(SoundServiceTest, theNinthSoundIsDroppedUntilOneHasEnded) {
    const QStringList clips{"tap", "mill", "farm", "mine", "bank", "well", "smith", "medic", "church", "casino"};
    for (const QString& clip : clips)
        sounds.PlayInstancedSound(clip);
    EXPECT_EQ(sounds.take(), clips.first(8));
    game.clock.now += soundSeconds("tap") + 0.01;
    sounds.PlayInstancedSound("church");
    sounds.PlayInstancedSound("casino");
    EXPECT_EQ(sounds.take(), QStringList("church"));
}

TEST_F(SoundServiceTest, thePlayersChoiceIsSavedAndAnnounced) {
    QStringList changes;
    const auto sound = sounds.OnSoundChange.subscribe([&](bool on) { changes << (on ? "sound" : "silence"); });
    const auto music = sounds.OnMusicChange.subscribe([&](bool on) { changes << (on ? "music" : "no music"); });
    EXPECT_TRUE(sounds.Sound() && sounds.Music()) << "a new game is heard";
    sounds.SetSound(true);
    sounds.SetSound(false);
    sounds.SetMusic(false);
    sounds.SetMusic(true);
    EXPECT_EQ(changes, QStringList({"silence", "no music", "music"}));
    EXPECT_FALSE(game.kingdom.Data().UserData.SoundSettings.Sound);
    sounds.PlayInstancedSound("coin");
    EXPECT_EQ(sounds.take(), QStringList());
}

struct SoundPlayersTest : SoundServiceTest {
    SoundPlayersTest() {
        container.instance(stage);
        container.instance(game.kingdom);
        container.instance(town);
        container.instance(random);
        container.instance<SoundService>(sounds);
    }

    void make(const QByteArray& qml) {
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\nimport Fernhallow\nItem { " + qml + " }", QUrl());
        stage.make(look, container, {});
    }
    QStringList heardIn(double seconds) {
        QStringList heard;
        for (double time = 0; time < seconds; time += 0.05) {
            game.clock.now += 0.05;
            frames.run(0.05);
            heard += sounds.take();
        }
        return heard;
    }

    TownData town{"Town"};
    Random random{1};
    Frames frames{game.clock};
    Container container;
    Stage stage{frames};
};

TEST_F(SoundPlayersTest, aBurstBeginsLateAndEndsByItself) {
    make("InstancedSoundPlayer { clips: ['tap', 'coin'] }");
    EXPECT_EQ(heardIn(0.15), QStringList());
    EXPECT_THAT(heardIn(20).size(), testing::AllOf(testing::Ge(4), testing::Le(8)));
    make("InstancedSoundPlayer {}");
    EXPECT_EQ(heardIn(1), QStringList());
}

TEST_F(SoundPlayersTest, recordsAreHeardWhenTheyChange) {
    make("TownSound { soundOptions: ['MoneySpent']; clips: ['coin']; playAmount: '1,1' }"
         "KingdomSound { soundOptions: ['HardCurrency']; clips: ['unlock'] }"
         "SoundClipPlayer { clip: 'popup-close'; playWhenEnabled: false }");
    town.SetCurrency(SoftCurrency::Money, 10);
    EXPECT_EQ(heardIn(0.1), QStringList());
    town.SetCurrency(SoftCurrency::Money, 5);
    game.kingdom.Data().HardCurrencyStock = 3;
    EXPECT_THAT(heardIn(0.1), testing::UnorderedElementsAre("coin", "unlock"));
}

}
}
