#include "ui/pictures/AsyncTextureLoader.h"

#include "engine/device/Log.h"
#include "ui/pictures/LoadedWebImagesData.h"

namespace Quillmere {

bool AsyncTextureLoader::TextureTask::isWanted() const { return Handler && Handler->URL() == URL; }

void AsyncTextureLoader::Request(WebPicture& picture) {
    _textureTasks.push_back({picture.URL(), &picture});
    if (!_loadRoutine.running()) _loadRoutine = start(work());
}

Routine AsyncTextureLoader::work() {
    // A task stays in the queue until it is done, so that it is repeated when `disabled` has interrupted it.
    for (; !_textureTasks.empty(); _textureTasks.pop_front()) {
        const TextureTask task = _textureTasks.front();
        if (task.isWanted()) co_await download(task.URL);
        if (task.isWanted()) task.Handler->SetTexture(_pictures->SourceOf(task.URL));
    }
}

Routine AsyncTextureLoader::download(QString url) {
    try {
        co_await _pictures->Load(url);
    } catch (const std::exception& error) {
        Log::error("Failed to load texture from URL " + url + " | " + error.what());
    }
}

void WebPicture::started() {
    connect(this, &WebPicture::urlChanged, this, &WebPicture::fetch);
    fetch();
}

void WebPicture::fetch() {
    const QUrl kept = _pictures->SourceOf(_url);
    show(kept, kept.isEmpty() && !_url.isEmpty() && _loader);
    if (_loading) _loader->Request(*this);
}

void WebPicture::show(const QUrl& source, bool loading) {
    _source = source;
    _loading = loading;
    emit pictureChanged();
}

}
