#pragma once

#include "engine/routines/Routine.h"

#include <QCache>
#include <QImage>
#include <QPointer>
#include <QUrl>

class QQmlEngine;

namespace Quillmere {

class HttpClient;
class Stage;

/// The profile pictures that were downloaded, by address. The least recently used ones are removed for new ones. The
/// addresses come from other players, so a download is bounded in time, bytes and pixels.
class LoadedWebImagesData {
public:
    LoadedWebImagesData(HttpClient& http, Stage& stage);
    ~LoadedWebImagesData();
    LoadedWebImagesData(const LoadedWebImagesData&) = delete;

    /// The stored picture, or a null one.
    QImage RequestTexture(const QString& id) const;
    void SetTexture(const QString& id, const QImage& picture);

    /// The stored picture, or else the downloaded one, which is then stored. Throws a std::runtime_error with the
    /// reason of a failure.
    Async<QImage> Load(QString url);
    /// The source with which an Image shows the stored picture, cut to a circle. Empty when there is none.
    QUrl SourceOf(const QString& id) const;

private:
    HttpClient& _http;
    /// The engine, which may be destroyed before this.
    QPointer<QQmlEngine> _stage;
    QString _provider;
    QCache<QString, QImage> _loadedTextures;
};

}
