#pragma once

#include "engine/data/Describe.h"
#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "engine/storage/Folder.h"
#include "engine/time/DateTime.h"

#include <QImage>

namespace Quillmere {

class HttpClient;

struct CacheEntity {
    /// The date on which the file expires, or an empty text.
    QString ExpireDate;
    QString Hash;
    /// For information only: the cache finds a file by its address.
    QString PathToFile;
    QString Url;

    DESCRIBE(ExpireDate, Hash, PathToFile, Url)
};

struct UrlEntityPair {
    CacheEntity Obj;
    QString Key;

    DESCRIBE(Obj, Key)
};

struct CacheWrapper {
    std::vector<UrlEntityPair> CachedFiles;

    DESCRIBE(CachedFiles)
};

/// Keeps downloaded pictures in the data folder, by their address.
class TextureCache {
public:
    using Expiry = std::optional<DateTime>;

    TextureCache(const DataFolder& folder, HttpClient& http, const Clock& clock, Routines& routines)
        : _data(folder), _http(http), _clock(clock), _downloads(routines) {}

    bool ShowLogs = false;
    /// The address and the picture, once it is stored.
    Event<const QString&, const QImage&> EventFileDownloaded;

    /// An index that cannot be read counts as empty.
    void LoadCache(const QString& cacheName);
    void SaveCache() const;
    /// Deletes expired files.
    void CleanUpCache();
    void ClearCache();
    QString PathToCache() const { return _data.path("Cache/Textures/" + _cacheName); }

    /// Whether there is a file for this address, and it is unchanged.
    bool HasCached(const QString& url) const;
    bool HasCached(const QString& url, const QString& hash) const;
    std::optional<QImage> TryGetCachedEntity(const QString& url) const;

    /// Adds a file, unless the address is already cached. An error in writing is only logged.
    void AddToCache(const QString& url, const QByteArray& bytes, Expiry expireDate = {});
    void AddToCache(const QString& url, const QImage& picture, Expiry expireDate = {});
    /// Returns whether a picture was downloaded. If not, the log tells the reason.
    Async<bool> DownloadAndCache(QString url, Expiry expireDate = {});
    void DownloadToCache(const QString& url, Expiry expireDate = {});

    /// The name of an address's file. Two addresses can share one.
    static QString GetUrlHash(const QString& url);
    static QString HashData(const QByteArray& bytes);

private:
    DataFolder folder() const { return DataFolder(PathToCache()); }
    std::optional<QByteArray> storedBytes(const QString& url) const;
    void tell(const QString& line) const;

    const DataFolder& _data;
    HttpClient& _http;
    const Clock& _clock;
    QString _cacheName = "Default";
    CacheWrapper _index;
    RoutineOwner _downloads;
};

}
