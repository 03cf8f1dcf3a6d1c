#pragma once

#include "engine/scene/Component.h"

#include <QUrl>
#include <deque>

namespace Quillmere {

class LoadedWebImagesData;
class WebPicture;

/// Downloads the WebPictures of one list, one at a time, so that a long list does not flood the network.
class AsyncTextureLoader : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(LoadedWebImagesData& pictures) { _pictures = &pictures; }

    /// Queues a download of the picture's present address. It is skipped if the picture has another address by then.
    void Request(WebPicture& picture);

protected:
    INJECT(AsyncTextureLoader)
    void enabled() override { _loadRoutine = start(work()); }

private:
    struct TextureTask {
        QString URL;
        Ref<WebPicture> Handler;

        bool isWanted() const;
    };

    Routine work();
    Routine download(QString url);

    LoadedWebImagesData* _pictures = nullptr;
    std::deque<TextureTask> _textureTasks;
    RoutineHandle _loadRoutine;
};

/// A player's picture from the web: `Image { source: picture.source }`. The source is empty while it loads, after a
/// failure, and without an address.
class WebPicture : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::AsyncTextureLoader* loader MEMBER _loader REQUIRED)
    Q_PROPERTY(QString url MEMBER _url NOTIFY urlChanged)
    Q_PROPERTY(QUrl source MEMBER _source NOTIFY pictureChanged)
    Q_PROPERTY(bool loading MEMBER _loading NOTIFY pictureChanged)
public:
    void Construct(LoadedWebImagesData& pictures) { _pictures = &pictures; }

    const QString& URL() const { return _url; }
    void SetTexture(const QUrl& source) { show(source, false); }

signals:
    void urlChanged();
    void pictureChanged();

protected:
    INJECT(WebPicture)
    void started() override;

private:
    void fetch();
    void show(const QUrl& source, bool loading);

    LoadedWebImagesData* _pictures = nullptr;
    AsyncTextureLoader* _loader = nullptr;
    QString _url;
    QUrl _source;
    bool _loading = false;
};

}
