#pragma once

#include "ui/scenes/LoadingSceneData.h"

#include <QStringList>

namespace Quillmere {

class BackActionService;
class LoadedScenesData;
class MessagingService;

/// Loads and unloads the scenes of the running game: the view of a town or of the kingdom, and scenes on top of it.
/// Requests are carried out one after the other.
class SceneLoadingService : public Listener {
public:
    SceneLoadingService(Container& base, Scenes& scenes, Routines& routines, MessagingService& messages,
                        BackActionService& backActions, LoadingSceneData& loading, LoadedScenesData& loaded)
        : _base(base),
          _scenes(scenes),
          _messages(messages),
          _backActions(backActions),
          _loading(loading),
          _loaded(loaded),
          _routines(routines) {}

    /// Unloads all but the base scenes, then loads these.
    void ChangeScenes(SceneLoadingOperations operations);
    void ChangeScenes(const QStringList& sceneNames) { ChangeScenes(CreateLoadingOperations(sceneNames)); }

    /// Loads these on top; the back key unloads them.
    void LoadScenes(SceneLoadingOperations operations);
    void LoadScenes(const QStringList& sceneNames) { LoadScenes(CreateLoadingOperations(sceneNames)); }

    static SceneLoadingOperations CreateLoadingOperations(const QStringList& sceneNames);

private:
    struct Request {
        bool isChange;
        SceneLoadingOperations operations;
    };

    void request(Request request);
    Observable<bool>& flagOf(const Request& request);
    Routine runRequests();
    Routine load();
    Routine unload(QStringList names);
    void forgetNavigation();
    void navigateBack();

    Container& _base;
    Scenes& _scenes;
    MessagingService& _messages;
    BackActionService& _backActions;
    LoadingSceneData& _loading;
    LoadedScenesData& _loaded;
    std::deque<Request> _requests; ///< the first one runs
    RoutineOwner _routines;
};

}
