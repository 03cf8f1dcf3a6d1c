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

/// The profile pictures that were downloaded, by address. Those not used for the longest time make room for new ones.
/// The addresses come from other players, so a download is bounded in time, bytes and pixels.
class LoadedWebImagesData {
public:
    LoadedWebImagesData(HttpClient& http, Stage& stage);
    ~LoadedWebImagesData();
    LoadedWebImagesData(const LoadedWebImagesData&) = delete;

    /// A null picture when none is kept.
    QImage RequestTexture(const QString& id) const;
    void SetTexture(const QString& id, const QImage& picture);

    /// The kept picture, or else the downloaded one, which is kept. Throws a std::runtime_error that says what failed.
    Async<QImage> Load(QString url);
    /// What an Image needs to show the kept picture, cut round. Empty when none is kept.
    QUrl SourceOf(const QString& id) const;

private:
    HttpClient& _http;
    /// It may go first.
    QPointer<QQmlEngine> _stage;
    QString _provider;
    QCache<QString, QImage> _loadedTextures;
};

}
