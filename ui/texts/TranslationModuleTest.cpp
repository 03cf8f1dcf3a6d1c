/*
 * Plays whole starts of the game against a scripted server on this machine. A call of motto builds
 * fresh objects, lets the module load its texts and tears everything down again, so within a test
 * the temporary folder alone carries texts from one start to the next. The helpers versions and
 * texts write the JSON answers, and the recorded requests show what was really asked.
 */
#include "ui/texts/TranslationModule.h"

#include "core/configuration/ConfigRepository.h"
#include "core/configuration/TallowbyConfig.h"
#include "engine/frame/Frames.h"
#include "engine/network/HttpClient.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/testing/ScriptedServer.h"

#include <QElapsedTimer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

// Just the middle entry is both active and of version 1.2.3. The others carry a date in 2031,
// which would show up in the requested path if either condition were ignored.
QByteArray versions(const char* date) {
    return QByteArray(
               R"([{"version": "1.0.0", "active": false, "last_translation_modification": {"date": "2031-01-01"}},
        {"version": "1.2.3", "active": true, "last_translation_modification": {"date": "%1"}},
        {"version": "2.0.0", "active": true, "last_translation_modification": {"date": "2031-01-01"}}])")
        .replace("%1", date);
}

QByteArray texts(const char* motto, const char* date) {
    return QByteArray(R"({"content": {"en": {"motto": "%1"}}, "last_modified": {"date": "%2", "timezone": "UTC"}})")
        .replace("%1", motto)
        .replace("%2", date);
}

struct TranslationModuleTest : testing::Test {
    using Answers = std::vector<std::pair<int, QByteArray>>;

    TranslationModuleTest() { maker.apiKey = "K"; }

    /// Starts the game, waits for its texts and gives one of them.
    QString motto(const Answers& answers, const char* version = "1.2.3") {
        ScriptedServer server(answers);
        SystemClock clock;
        Frames frames(clock);
        HttpClient http;
        ModuleManager modules;
        ConfigRepository configuration(folder);
        Localizer localizer(QLocale::English);
        const TranslationModule::Settings settings{QStringLiteral("http://127.0.0.1:%1").arg(server.serverPort())};
        // The module keeps references to the objects above, settings included. Being declared
        // last, it is destroyed first.
        TranslationModule module(settings, maker, configuration, localizer, http, folder, modules, frames.routines());
        module.Initialize();
        EXPECT_FALSE(modules.GetModule<TranslationModule>()) << "the version is not known yet";
        // The version is set after Initialize, so registration has to come through the event.
        configuration.SetMaxConfigVersion(Version::FromString(version));

        QElapsedTimer time;
        // A turn handles network events for up to 5 ms and then runs a frame, which moves the
        // routines on. After five seconds the loop gives up, so a missing answer fails the test
        // instead of blocking it.
        for (time.start(); !localizer.IsReady() && time.elapsed() < 5000; frames.run(0.01)) {
            QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
            if (module.IsInMaintenance()) ++retries, module.Retry();
        }
        requests = server.requests;
        return localizer.Localize("motto");
    }

    TallowbyConfig maker;
    TemporaryFolder folder;
    std::vector<std::string> requests;
    int retries = 0;
};

TEST_F(TranslationModuleTest, loadsTextsOnceAndAgainWhenThereAreNewerOnes) {
    EXPECT_EQ(motto({{200, versions("2020-01-01 00:00:00")}, {200, texts("Build!", "2020-01-01 00:00:00")}}), "Build!");
    // The dates in the answers name no offset and are read as local time, so the expected number
    // is built in local time too.
    const std::string moment = std::to_string(QDateTime({2020, 1, 1}, {0, 0}).toSecsSinceEpoch());
    EXPECT_THAT(requests, ElementsAre("GET /api/project/K/versions", "GET /api/project/all/K/1.2.3$" + moment));
    EXPECT_TRUE(folder.read("translationData.txt").contains(R"("lastLanguageCode":"en")"));

    // The dates agree, so the list of versions is the single request and the text comes from the
    // cache file.
    EXPECT_EQ(motto({{200, versions("2020-01-01 00:00:00")}}), "Build!");
    EXPECT_EQ(requests.size(), 1u);
    EXPECT_EQ(motto({{200, versions("2020-01-01 00:00:01")}, {200, texts("Build on!", "2020-01-01 00:00:01")}}),
              "Build on!");
    EXPECT_EQ(motto({{200, versions("2020-01-01 00:00:02")}, {200, "[]"}}), "Build on!");
    // No entry has version 3.0.0, so the newest date is unknown and the dated texts stay.
    EXPECT_EQ(motto({{200, versions("2021-01-01")}}, "3.0.0"), "Build on!") << "nothing is known of this version";
    EXPECT_EQ(requests.size(), 1u);
}

TEST_F(TranslationModuleTest, leavesTheTextsOfAnotherServerWithIt) {
    // The second round offers an older date than the stored one, and its texts must still win.
    for (const char* date : {"2022-01-01", "2020-01-01"})
        EXPECT_EQ(motto({{200, versions(date)}, {200, texts(date, date)}}), date);
}

TEST_F(TranslationModuleTest, asksAgainUntilTheAnswersMakeSense) {
    // Broken JSON in the cache leads to the shipped texts, which have no date, so a download
    // follows.
    folder.write("translationData.txt", "{\"content\": {");
    CapturedLog log;
    // The first two answers fail as lists of versions. "[]" is a valid list without entries, so
    // the date stays unknown. The next two fail as texts, one by its status and one for lack of
    // English, and the sixth succeeds. That makes four retries.
    EXPECT_EQ(motto({{500, ""},
                     {200, "soon"},
                     {200, "[]"},
                     {404, ""},
                     {200, R"({"content": {"de": {}}})"},
                     {200, texts("Build!", "2020-01-01")}}),
              "Build!");
    EXPECT_EQ(retries, 4);
    EXPECT_EQ(requests.back(), "GET /api/project/all/K/1.2.3$-2147483648");
}

}
}
