#include "devtools/library/TextureCache.h"

#include "engine/frame/Frames.h"
#include "engine/network/HttpClient.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"
#include "engine/testing/ResultOf.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/testing/ScriptedServer.h"

#include <QBuffer>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct TextureCacheTest : testing::Test {
    TextureCacheTest() { picture.fill(Qt::green); }
    QString fileOf(const QString& url) { return "Cache/Textures/Default/" + TextureCache::GetUrlHash(url); }

    TemporaryFolder folder;
    HttpClient http;
    ManualClock clock;
    Frames frames{clock};
    TextureCache cache{folder, http, clock, frames.routines()};
    QImage picture{3, 2, QImage::Format_RGB888};
};

TEST_F(TextureCacheTest, namesAndEncodesFilesByTheirAddress) {
    for (const auto& [url, name] : {std::pair{"", "162A16FE"}, {"a", "162CB7BD"}, {"ab", "412F7A47"}})
        EXPECT_EQ(TextureCache::GetUrlHash(url), name);
    cache.AddToCache("a.jpg", picture);
    cache.AddToCache(".jpg", picture);
    cache.AddToCache("grey.jpg", picture.convertToFormat(QImage::Format_Grayscale8));
    for (const auto& [url, mark] : {std::pair{"a.jpg", "JFIF"}, {".jpg", "PNG"}, {"grey.jpg", "PNG"}})
        EXPECT_TRUE(folder.read(fileOf(url)).first(12).contains(mark)) << url;
}

TEST_F(TextureCacheTest, aChangedFileIsNotCachedAndCanBeStoredAgain) {
    cache.AddToCache("a", QByteArray("first"));
    cache.AddToCache("a", QByteArray("second"));
    EXPECT_TRUE(cache.HasCached("a", TextureCache::HashData("first")));
    folder.write(fileOf("a"), "of another address with the same name");
    EXPECT_FALSE(cache.HasCached("a"));
    cache.AddToCache("a", QByteArray("third"));
    EXPECT_TRUE(cache.HasCached("a", TextureCache::HashData("third")));
}

TEST_F(TextureCacheTest, expiredFilesGoForGood) {
    cache.AddToCache("short", picture, DateTime(clock.utc()).addSeconds(60));
    cache.AddToCache("lasting", picture);
    clock.now = 60;
    cache.CleanUpCache();
    cache.LoadCache("Default");
    EXPECT_FALSE(folder.has(fileOf("short")) || folder.read("Cache/Textures/Default/cache.json").contains("short"));
    EXPECT_EQ(cache.TryGetCachedEntity("lasting").value().size(), picture.size());
    cache.ClearCache();
    EXPECT_FALSE(folder.has(fileOf("lasting")));
}

TEST_F(TextureCacheTest, onlyAPictureIsDownloaded) {
    QBuffer file;
    picture.save(&file, "PNG");
    ScriptedServer server({{404, file.data()}, {200, "no picture"}, {200, file.data()}});
    const QString url = QString("http://127.0.0.1:%1/mill").arg(server.serverPort());
    const CapturedLog log;
    RoutineOwner routines(frames.routines());
    for (const bool isPicture : {false, false, true}) {
        EXPECT_EQ(resultOf(startTask(routines, cache.DownloadAndCache(url))), isPicture);
        EXPECT_EQ(cache.HasCached(url), isPicture);
    }
}

}
}
