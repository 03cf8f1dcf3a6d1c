#pragma once

#include "engine/scene/Stage.h"

#include <deque>

namespace Quillmere {

/// Binds the services of the scene in whose look it stands. Its properties are what designers set.
class Installer : public QObject {
    Q_OBJECT
    QML_ANONYMOUS
public:
    virtual void installBindings(Container& container) = 0;
};

/// The components that came with a scene.
struct SceneComponents {
    std::vector<Component*> all;

    /// The only component of type T in the scene, with its services injected, so that it can be used at once.
    template<class T>
    T& only() const {
        for (Component* component : all)
            if (T* found = dynamic_cast<T*>(component)) return component->ensureConstructed(), *found;
        throw InjectionError(("The scene has no " + typeName<T>() + ".").toStdString());
    }
};

/// A look with a container of its own, loaded and unloaded as a whole.
class Scene {
public:
    const QString& name() const { return _name; }
    Container& container() { return _container; }
    QObject& object() const { return *_object; }

private:
    friend class Scenes;
    Scene(QString name, Scene* host, Container& parent) : _name(std::move(name)), _host(host), _container(&parent) {}

    QString _name;
    Scene* _host;
    Container _container;
    QPointer<QObject> _object;
};

/// The progress and result of a request to load or unload a scene. Loading happens between frames.
struct SceneChange {
    bool done = false;
    double progress = 0;    ///< 0..1
    Scene* scene = nullptr; ///< none when loading failed
};

struct SceneLoading {
    bool single = false;                       ///< takes the place of all others
    Container* parent = nullptr;               ///< the scene uses its services; null for the common one
    std::function<void(Container&)> bind = {}; ///< called with the new container before anything is injected
};

/// Loads and unloads scenes by name, one after the other in the order of the requests.
class Scenes : public Listener {
public:
    /// `parent` is the container of all scenes that name no other.
    Scenes(Stage& stage, Container& parent);
    ~Scenes();

    /// Tells which look a scene has; several may share one and differ in its properties. A scene with a host stands in
    /// the object of the host's property `contentPlace`, uses its services and is unloaded with it.
    void define(const QString& name, Look look, const QVariantMap& properties = {}, const QString& host = {});

    using Change = std::shared_ptr<const SceneChange>;
    Change load(const QString& name, SceneLoading loading = {});
    Change unload(const QString& name);
    /// Unloads all scenes at once, the last loaded first.
    void unloadAll();

    Scene* find(const QString& name) const;
    bool isChanging() const { return !_requests.empty(); }

private:
    struct Definition {
        Look look;
        QVariantMap properties;
        QString host;
    };
    struct Request {
        std::shared_ptr<SceneChange> change;
        std::function<Scene*()> run;
    };

    Change request(std::function<Scene*()> run);
    Routine runRequests();
    Scene* loadNow(const QString& name, const SceneLoading& loading);
    void unloadNow(Scene& scene);

    Stage& _stage;
    Container& _parent;
    std::unordered_map<QString, Definition> _definitions;
    std::vector<std::unique_ptr<Scene>> _scenes;
    std::deque<Request> _requests;
    RoutineOwner _routines;
};

}
