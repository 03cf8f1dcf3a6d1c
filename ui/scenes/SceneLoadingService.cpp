#include "ui/scenes/SceneLoadingService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/events/Guard.h"
#include "state/kingdom/LoadedScenesData.h"
#include "ui/back/BackActionService.h"

namespace Quillmere {

SceneLoadingOperations SceneLoadingService::CreateLoadingOperations(const QStringList& sceneNames) {
    SceneLoadingOperations operations;
    for (const QString& name : sceneNames)
        operations.push_back({name});
    return operations;
}

void SceneLoadingService::ChangeScenes(SceneLoadingOperations operations) { request({true, std::move(operations)}); }

void SceneLoadingService::LoadScenes(SceneLoadingOperations operations) { request({false, std::move(operations)}); }

void SceneLoadingService::request(Request request) {
    _requests.push_back(std::move(request));
    if (_requests.size() == 1) _routines.start(runRequests());
}

Observable<bool>& SceneLoadingService::flagOf(const Request& request) {
    return request.isChange ? _loading.ChangingScene : _loading.AdditionalSceneLoading;
}

Routine SceneLoadingService::runRequests() {
    while (!_requests.empty()) {
        const Request& request = _requests.front();
        flagOf(request) = true;
        _loading.SceneLoadingOperations = request.operations;
        // An exception of a listener must not leave the loading screen on.
        guarded([&] { _messages.Broadcast(GeneralEvents::SceneLoadingStarted, request.operations); });

        if (request.isChange) {
            forgetNavigation();
            co_await unload(_loaded.LoadedScenes);
        }
        co_await load();
        if (!request.isChange) {
            QStringList names;
            for (const SceneLoadingOperation& operation : request.operations)
                names << operation.sceneName;
            _loaded.NavigationStack.push_back(names);
            _backActions.AddBackAction(this, &SceneLoadingService::navigateBack);
        }

        _loading.HandledLoadingOperations.clear();
        _loading.SceneLoadingOperations.clear();
        flagOf(request) = false;
        _requests.pop_front();
    }
}

Routine SceneLoadingService::load() {
    for (const SceneLoadingOperation& operation : _loading.SceneLoadingOperations) {
        const auto change = _scenes.load(operation.sceneName, {.parent = &_base, .bind = operation.contextAction});
        _loading.HandledLoadingOperations.push_back(change);
        co_await until([&] { return change->done; });
        if (!change->scene) continue; // the log has said why
        (operation.isBaseScene ? _loaded.LoadedBaseScenes : _loaded.LoadedScenes) << operation.sceneName;
        guarded([&] { _messages.Broadcast(GeneralEvents::SceneLoaded, operation.sceneName); });
    }
}

Routine SceneLoadingService::unload(QStringList names) {
    for (const QString& name : names) {
        const auto change = _scenes.unload(name);
        co_await until([&] { return change->done; });
        _loaded.LoadedScenes.removeOne(name);
        guarded([&] { _messages.Broadcast(GeneralEvents::SceneUnloaded, name); });
    }
}

/// Removes the back actions of scenes that were loaded on top, for these scenes are unloaded with the others.
void SceneLoadingService::forgetNavigation() {
    if (_loaded.NavigationStack.empty()) return;
    _loaded.NavigationStack.clear();
    _backActions.RemoveBackAction(this, &SceneLoadingService::navigateBack);
}

void SceneLoadingService::navigateBack() {
    if (_loaded.NavigationStack.empty()) return;
    const QStringList names = _loaded.NavigationStack.back();
    _loaded.NavigationStack.pop_back();
    _routines.start(unload(names));
}

}
