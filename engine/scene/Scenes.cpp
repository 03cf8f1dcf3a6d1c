#include "engine/scene/Scenes.h"

#include "engine/events/Guard.h"

#include <QQuickWindow>
#include <ranges>

namespace Quillmere {

Scenes::Scenes(Stage& stage, Container& parent)
    : _stage(stage), _parent(parent), _routines(stage.frames().routines()) {}

Scenes::~Scenes() { unloadAll(); }

void Scenes::unloadAll() {
    // Later scenes may use services of earlier ones, so the last one goes first.
    while (!_scenes.empty())
        unloadNow(*_scenes.back());
}

void Scenes::define(const QString& name, Look look, const QVariantMap& properties, const QString& host) {
    _definitions.insert_or_assign(name, Definition{std::move(look), properties, host});
}

Scene* Scenes::find(const QString& name) const {
    const auto found = std::ranges::find(_scenes, name, [](const auto& scene) { return scene->name(); });
    return found == _scenes.end() ? nullptr : found->get();
}

Scenes::Change Scenes::load(const QString& name, SceneLoading loading) {
    return request([this, name, loading = std::move(loading)] { return loadNow(name, loading); });
}

Scenes::Change Scenes::unload(const QString& name) {
    return request([this, name]() -> Scene* {
        if (Scene* scene = find(name)) unloadNow(*scene);
        return nullptr;
    });
}

Scenes::Change Scenes::request(std::function<Scene*()> run) {
    auto change = std::make_shared<SceneChange>();
    _requests.push_back({change, std::move(run)});
    if (_requests.size() == 1) _routines.start(runRequests());
    return change;
}

Routine Scenes::runRequests() {
    while (!_requests.empty()) {
        // The caller may stand in a scene that is unloaded: let its callbacks and this frame end first.
        co_await endOfFrame();
        const Request request = _requests.front();
        guarded([&] { request.change->scene = request.run(); });
        request.change->progress = 1;
        request.change->done = true;
        _requests.pop_front();
    }
}

Scene* Scenes::loadNow(const QString& name, const SceneLoading& loading) {
    const auto definition = _definitions.find(name);
    if (definition == _definitions.end()) throw LookError(("There is no scene " + name + ".").toStdString());
    Scene* host = find(definition->second.host);
    if (!host && !definition->second.host.isEmpty())
        throw LookError(
            ("The scene " + name + " stands in " + definition->second.host + ", which is not loaded.").toStdString());

    std::unique_ptr<Scene> scene(new Scene(name, host,
                                           host             ? host->container()
                                           : loading.parent ? *loading.parent
                                                            : _parent));
    Container& container = scene->_container;
    QObject* place = host ? host->object().property("contentPlace").value<QObject*>() : &_stage.root();
    scene->_object = &_stage.make(definition->second.look, container,
                                  {.place = place,
                                   .properties = definition->second.properties,
                                   .prepare = [&](QObject& object, const std::vector<Component*>& components) {
                                       if (loading.single) unloadAll();
                                       container.value(SceneComponents{components});
                                       if (loading.bind) loading.bind(container);
                                       forEachBelow(object, [&](QObject& below) {
                                           if (auto* installer = dynamic_cast<Installer*>(&below))
                                               installer->installBindings(container);
                                       });
                                       _stage.frames().add(container);
                                   }});
    return _scenes.emplace_back(std::move(scene)).get();
}

void Scenes::unloadNow(Scene& scene) {
    const auto isGuest = [&](const auto& each) { return each->_host == &scene; };
    for (auto guest = std::ranges::find_if(_scenes, isGuest); guest != _scenes.end();
         guest = std::ranges::find_if(_scenes, isGuest))
        unloadNow(**guest);
    Container& container = scene._container;
    if (scene._object) Component::tearDownBelow(*scene._object);
    _stage.frames().remove(container);
    container.dispose();
    delete scene._object;
    Stage::deleteDropped();
    // The scene is taken from the list before its services are destroyed, so that none of them finds it.
    const auto place = std::ranges::find(_scenes, &scene, &std::unique_ptr<Scene>::get);
    std::unique_ptr<Scene> ended = std::move(*place);
    _scenes.erase(place);
    ended.reset();
    _stage.trimComponentCache();
    // Qt would keep the buffers and shaders of every unloaded scene.
    if (QQuickWindow* window = _stage.root().window()) window->releaseResources();
}

}
