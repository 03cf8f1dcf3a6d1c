#include "devtools/library/TextureCache.h"

#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "engine/network/HttpClient.h"

#include <QBuffer>
#include <QCryptographicHash>

namespace Quillmere {

namespace {

const QString CacheIndexFile = "cache.json";

const char* fileFormatFor(const QString& url, const QImage& picture) {
    const QImage::Format format = picture.format();
    const bool isTrueColour =
        format == QImage::Format_ARGB32 || format == QImage::Format_RGB32 || format == QImage::Format_RGB888;
    return url.size() >= 5 && url.endsWith("jpg") && isTrueColour ? "JPEG" : "PNG";
}

}

QString TextureCache::GetUrlHash(const QString& url) {
    quint32 sums[] = {5381, 5381};
    for (qsizetype i = 0; i < url.size() && !url[i].isNull(); ++i)
        sums[i % 2] = (sums[i % 2] * 33) ^ url[i].unicode();
    return QString::number(sums[0] + sums[1] * 1'566'083'941u, 16).toUpper();
}

QString TextureCache::HashData(const QByteArray& bytes) {
    return QString::fromLatin1(QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex());
}

void TextureCache::LoadCache(const QString& cacheName) {
    _cacheName = cacheName;
    _index = {};
    if (folder().has(CacheIndexFile))
        guarded([this] { _index = fromJson<CacheWrapper>(folder().read(CacheIndexFile)); });
}

void TextureCache::SaveCache() const { folder().write(CacheIndexFile, toJson(_index)); }

void TextureCache::CleanUpCache() {
    tell("Cleaning up cache");
    std::erase_if(_index.CachedFiles, [this](const UrlEntityPair& entry) {
        const Expiry expiry = DateTime::fromText(entry.Obj.ExpireDate);
        if (!expiry || *expiry > DateTime(_clock.utc())) return false;
        tell("Deleting file " + entry.Obj.Url + " because file was expired!");
        folder().remove(GetUrlHash(entry.Key));
        return true;
    });
    SaveCache();
}

void TextureCache::ClearCache() {
    tell(QStringLiteral("Clearing Cache | Deleting %1 entries").arg(_index.CachedFiles.size()));
    for (const UrlEntityPair& entry : std::exchange(_index.CachedFiles, {}))
        folder().remove(GetUrlHash(entry.Key));
    folder().remove(CacheIndexFile);
}

std::optional<QByteArray> TextureCache::storedBytes(const QString& url) const {
    const auto entry = std::ranges::find(_index.CachedFiles, url, &UrlEntityPair::Key);
    if (entry == _index.CachedFiles.end() || !folder().has(GetUrlHash(url))) return std::nullopt;
    const QByteArray bytes = folder().read(GetUrlHash(url));
    if (HashData(bytes) != entry->Obj.Hash) return std::nullopt;
    tell("File is cached: " + url);
    return bytes;
}

bool TextureCache::HasCached(const QString& url) const { return storedBytes(url).has_value(); }

bool TextureCache::HasCached(const QString& url, const QString& hash) const {
    const auto bytes = storedBytes(url);
    return bytes && HashData(*bytes) == hash;
}

std::optional<QImage> TextureCache::TryGetCachedEntity(const QString& url) const {
    const QImage picture = QImage::fromData(storedBytes(url).value_or(QByteArray()));
    return picture.isNull() ? std::nullopt : std::optional(picture);
}

void TextureCache::AddToCache(const QString& url, const QByteArray& bytes, Expiry expireDate) {
    if (HasCached(url)) {
        if (ShowLogs) Log::warning("[Cache] - File already cached! Not caching again!");
        return;
    }
    try {
        folder().write(GetUrlHash(url), bytes);
    } catch (const FileError& error) {
        return Log::error(QStringLiteral("Warning: Error while trying to write to cache in application.persistenPath. "
                                         "Make sure \"Write Access\" in Project Settings is set to \"External\". ") +
                          error.what());
    }
    std::erase_if(_index.CachedFiles, [&](const UrlEntityPair& entry) { return entry.Key == url; });
    const CacheEntity file{expireDate ? expireDate->toText() : "", HashData(bytes), folder().path(GetUrlHash(url)),
                           url};
    _index.CachedFiles.push_back({file, url});
    SaveCache();
}

void TextureCache::AddToCache(const QString& url, const QImage& picture, Expiry expireDate) {
    QBuffer file;
    if (!picture.save(&file, fileFormatFor(url, picture))) return Log::error("[Cache] - There is no picture to store.");
    AddToCache(url, file.data(), expireDate);
}

Async<bool> TextureCache::DownloadAndCache(QString url, Expiry expireDate) {
    const auto request = _http.ask({.url = url});
    const HttpClient::Answer answer = co_await request;
    const QImage picture = answer.ok() ? QImage::fromData(answer.body) : QImage();
    if (picture.isNull()) {
        Log::error(answer.ok() ? "[Cache] - The answer is no picture." : answer.error);
        co_return false;
    }
    AddToCache(url, picture, expireDate);
    EventFileDownloaded(url, picture);
    co_return true;
}

void TextureCache::DownloadToCache(const QString& url, Expiry expireDate) {
    _downloads.start([](Async<bool> download) -> Routine { co_await download; }(DownloadAndCache(url, expireDate)));
}

void TextureCache::tell(const QString& line) const {
    if (ShowLogs) Log::info("[Cache] - " + line);
}

}
