/*
 * Runs the sound sources without checking what is heard, checks the length that soundSeconds reads
 * from a header, and measures the shipped effects themselves. The first test only queues work for
 * the sound thread, so it asks no more than that nothing crashes, with an output or without.
 */
#include "engine/sound/SoundSource.h"
#include "engine/testing/CapturedLog.h"

#include <QDir>
#include <QFile>
#include <QtEndian>

#include <cmath>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(SoundSourceTest, playsWithAndWithoutAnOutput) {
    SoundSource source;
    source.setVolume(0);
    source.play("tap");
    source.play("no such sound");
    MusicSource music;
    music.setVolume(0);
    music.play("music");
    // The same track already counts as playing, so playMusic returns early.
    music.play("music");
    music.stop();
}

TEST(SoundSourceTest, knowsHowLongASoundLasts) {
    EXPECT_DOUBLE_EQ(soundSeconds("tap"), 0.14);
    CapturedLog log;
    // The missing file gives no bytes, fewer than a header has, hence 0 seconds.
    EXPECT_EQ(soundSeconds("no such sound"), 0);
    EXPECT_EQ(log.lines.size(), 1u);
}

/// The game switches sounds on and off, but has no mixing desk: their levels must fit each other as they are.
TEST(SoundSourceTest, shippedEffectsAreSmallAndCleanAndEvenlyLoud) {
    for (const QFileInfo& info : QDir(":/Fernhallow/content/sounds").entryInfoList({"*.wav"})) {
        SCOPED_TRACE(info.fileName().toStdString());
        EXPECT_LT(info.size(), 60'000);

        QFile file(info.filePath());
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        const QByteArray bytes = file.readAll();
        constexpr int header = 44, second = 24000;
        ASSERT_EQ(bytes.mid(20, 8), QByteArray::fromHex("01000100c05d0000")) << "not mono with 24,000 samples a second";
        std::vector<double> samples;
        for (int i = header; i < bytes.size(); i += 2)
            samples.push_back(qFromLittleEndian<qint16>(bytes.data() + i) / 32768.0);

        double highest = 0, loudest = 0, power = 0;
        constexpr int window = second / 10;
        for (int i = 0; i < int(samples.size()); ++i) {
            highest = std::max(highest, std::abs(samples[i]));
            // A running sum of squares over the last 2,400 samples, a tenth of a second. It is
            // divided by the whole window from the start, so a shorter sound counts as if filled
            // up with silence.
            power += samples[i] * samples[i] - (i < window ? 0 : samples[i - window] * samples[i - window]);
            loudest = std::max(loudest, power / window);
        }
        EXPECT_LT(highest, 0.8);
        // A mean square of about 0.014 gives -18.5 decibels; -22.5 to -14.5 passes.
        EXPECT_NEAR(10 * std::log10(loudest), -18.5, 4);
        EXPECT_LT(std::abs(samples.front()), 0.02);
        EXPECT_LT(std::abs(samples.back()), 0.001);
    }
}

}
}
