/*
 * Checks by recording that the sound service is really audible, or silent, when it should be.
 * SoundServer runs a private pulseaudio with virtual outputs, and Recorder captures what one of
 * them plays and measures the loud part. The test takes a single service through pausing, muting,
 * a changed output, a restarted server and a hanging one, so each step builds on the state left by
 * the one before. Without a working server it is skipped.
 */
#include "engine/window/Lifecycle.h"
#include "state/testing/TestKingdom.h"
#include "ui/sound/SoundService.h"

#include <QElapsedTimer>
#include <QProcess>
#include <QStandardPaths>
#include <QTemporaryDir>
#include <QThread>

#include <csignal>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

constexpr int rate = 44100;

/// A sound server with virtual outputs, which can be recorded.
class SoundServer {
public:
    // The variables must be set before the service or a tool connects: child processes inherit
    // them, and so reach this server instead of the user's.
    SoundServer() {
        qputenv("PULSE_SERVER", "unix:" + socket().toUtf8());
        qputenv("XDG_RUNTIME_DIR", _folder.path().toUtf8());
        start();
    }
    ~SoundServer() {
        stop();
        qunsetenv("PULSE_SERVER");
    }

    void start() {
        _process.start("pulseaudio", {"-n", "--daemonize=no", "--exit-idle-time=-1", "-L", "module-always-sink", "-L",
                                      "module-native-protocol-unix auth-anonymous=1 socket=" + socket()});
        // Waits until the server answers, with up to 100 pauses of 0.1 seconds, but gives up at
        // once if the process has ended.
        for (int i = 0; i < 100 && _process.state() != QProcess::NotRunning && !answers(); ++i)
            QThread::msleep(100);
    }
    void stop() {
        // A kill also ends a process that hang has stopped, which could not react to a polite
        // request.
        _process.kill();
        _process.waitForFinished();
    }
    bool answers() const { return !control({"info"}).isEmpty(); }

    /// Stops the server, so that its clients block.
    void hang() { ::kill(pid_t(_process.processId()), SIGSTOP); }

    /// Adds an output and returns its number.
    QString plugIn(const QString& output) {
        return control({"load-module", "module-null-sink", "sink_name=" + output});
    }
    void unplug(const QString& number) { control({"unload-module", number}); }

private:
    QString socket() const { return _folder.filePath("socket"); }
    static QString control(const QStringList& command) {
        QProcess pactl;
        pactl.start("pactl", command);
        pactl.waitForFinished();
        return QString::fromUtf8(pactl.readAllStandardOutput()).trimmed();
    }

    QTemporaryDir _folder;
    QProcess _process;
};

/// Records one output, also while the main thread is busy.
class Recorder {
public:
    explicit Recorder(const QString& output) : _recording(_folder.filePath("recording")) {
        // The recording process writes straight into the file, so nothing is lost while this
        // process sleeps.
        _process.setStandardOutputFile(_recording.fileName());
        _process.start("parec", {"--device=" + output + ".monitor", "--format=s16le", "--channels=1",
                                 "--rate=" + QString::number(rate), "--latency-msec=20"});
        _process.waitForStarted();
        // Opened after the start, which creates the file.
        _recording.open(QIODevice::ReadOnly);
    }
    ~Recorder() {
        _process.kill();
        _process.waitForFinished();
    }

    /// Skips what was recorded so far.
    void catchUp() { _recording.seek(_recording.size() / 2 * 2); }

    /// The duration of sound within the next seconds.
    double sounding(double seconds) {
        // A hundredth of a second: 441 samples of two bytes, 882 bytes.
        constexpr int slice = rate / 100 * int(sizeof(qint16));
        int loud = 0;
        for (int i = 0; i < int(seconds * 100); ++i) {
            // Waits up to about 10 seconds for each slice. After that the read returns what there
            // is, and an empty slice counts as silent.
            for (int patience = 1000; _recording.bytesAvailable() < slice && patience > 0; --patience)
                QThread::msleep(10);
            const QByteArray bytes = _recording.read(slice);
            const auto* samples = reinterpret_cast<const qint16*>(bytes.constData());
            // One sample above 4 makes the slice loud; lower levels pass as silence.
            loud += std::any_of(samples, samples + bytes.size() / 2, [](qint16 level) { return std::abs(level) > 4; });
        }
        return loud / 100.0;
    }

    // Listens to at most 60 stretches of half a second. Sound must fill more than half of one,
    // whereas silence must be complete, so a fading rest does not pass for it.
    bool becomes(bool loud) {
        for (int i = 0; i < 60; ++i)
            if (const double time = sounding(0.5); loud ? time > 0.25 : time == 0) return true;
        return false;
    }

private:
    QTemporaryDir _folder;
    QFile _recording;
    QProcess _process;
};

TEST(HeardSoundTest, soundIsHeardWholeWhereThePlayerWantsItAndNowhereElse) {
    if (QStandardPaths::findExecutable("pulseaudio").isEmpty()) GTEST_SKIP() << "No sound server is installed.";
    SoundServer server;
    if (!server.answers()) GTEST_SKIP() << "The sound server does not start here.";
    const QString speakers = server.plugIn("speakers");

    TestKingdom game;
    auto service = std::make_unique<SoundService>(game.kingdom, game.clock, nullptr, &game.lifecycle);
    SoundService& sounds = *service;
    {
        // The block ends this recorder before its output is unplugged.
        Recorder heard("speakers");
        sounds.PlayMusic();
        EXPECT_TRUE(heard.becomes(true));
        heard.catchUp();
        // The main thread sleeps with no tick, as during a long frame. The recording of that time
        // is measured afterwards, and more than 1 of its 1.5 seconds must be loud.
        QThread::msleep(1500);
        EXPECT_GT(heard.sounding(1.5), 1) << "music has holes while a picture takes long";

        game.lifecycle.setPaused(true);
        EXPECT_TRUE(heard.becomes(false)) << "music in a minimised game";
        game.lifecycle.setPaused(false);
        EXPECT_TRUE(heard.becomes(true));

        sounds.SetMusic(false);
        EXPECT_TRUE(heard.becomes(false)) << "muted music";
        sounds.PlayInstancedSound("tap");
        sounds.LateTick();
        // The music is off by now, so the measured time is that of the tap alone. A tenth of its
        // length may be missing or too quiet to count.
        EXPECT_GT(heard.sounding(3), 0.9 * soundSeconds("tap")) << "the end of a sound is cut off";
        sounds.SetSound(false);
        sounds.PlayInstancedSound("tap");
        sounds.LateTick();
        EXPECT_EQ(heard.sounding(1), 0) << "muted sounds";
        sounds.SetMusic(true);
        EXPECT_TRUE(heard.becomes(true));
    }
    server.unplug(speakers);
    server.plugIn("headphones");
    // Nothing starts the music again here; it is still on and has to move to the new output by
    // itself.
    EXPECT_TRUE(Recorder("headphones").becomes(true)) << "after another output was plugged in";

    server.stop();
    server.start();
    // The virtual outputs went with the old server process, so one has to be added again.
    server.plugIn("speakers");
    EXPECT_TRUE(Recorder("speakers").becomes(true)) << "after the sound server was started again";

    server.hang();
    QThread::msleep(500);
    QElapsedTimer time;
    time.start();
    // The server is stopped but not gone, so a call that waited for its answer would block here.
    sounds.PlayInstancedSound("tap");
    sounds.LateTick();
    EXPECT_LT(time.elapsed(), 1000);
    service.reset();
    // The timer still runs from before the tap, so the limit covers both playing it and destroying
    // the service.
    EXPECT_LT(time.elapsed(), 6000) << "the game must end without the sound server";
}

}
}
