/*
 * Opens the main scene and judges whether that has worked. The routine waits for the texts, loads
 * Base and then watches a flag that the first SceneLoaded message sets. If the flag stays unset,
 * the recovery is told, saving is forbidden and Init returns.
 */
#include "app/start/BaseLoader.h"

#include "app/start/SaveRecovery.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/device/Log.h"
#include "engine/scene/Scenes.h"
#include "state/saving/DataSaveHandler.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

BaseLoader::BaseLoader(Scenes& scenes, Routines& routines, const Localizer& texts, SaveRecovery& recovery,
                       MessagingService& messages)
    : _scenes(scenes), _routines(routines), _texts(texts), _recovery(recovery) {
    messages.AddListener(GeneralEvents::SceneLoaded, this, &BaseLoader::onSceneLoaded);
}

void BaseLoader::onSceneLoaded(const QString&) {
    // The exchange lets only the first message finish the opening, and later scene changes do not
    // reach the recovery.
    if (!std::exchange(_hasView, true)) _recovery.finishOpening();
}

Routine BaseLoader::open() {
    Log::info(QStringLiteral("loadSaveData _localizer.IsReady ") + (_texts.IsReady() ? "True" : "False"));
    co_await until([this] { return _texts.IsReady(); });
    const auto base = _scenes.load("Base", {.single = true});
    co_await until([&base] { return base->done; });
    // Between two scene requests there may be some frames without any.
    constexpr int mostIdleFrames = 10;
    // The count falls back to 0 while scenes are changing, so only 10 idle frames in a row end the
    // wait.
    for (int idle = 0; !_hasView && idle < mostIdleFrames; idle = _scenes.isChanging() ? 0 : idle + 1)
        co_await nextFrame();
    if (_hasView) co_return;

    Log::error("The kingdom cannot be opened");
    _hasFailed = true;
    _recovery.failOpening();
    DataSaveHandler* saver = base->scene ? base->scene->container().find<DataSaveHandler>() : nullptr;
    if (saver) saver->ForbidSave();
    _scenes.load("Init", {.single = true});
}

}
