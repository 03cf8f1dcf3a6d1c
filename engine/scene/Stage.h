#pragma once

#include "engine/frame/Frames.h"
#include "engine/scene/Component.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>

#include <unordered_map>

namespace Quillmere {

/// A look is missing or faulty. The message names it.
struct LookError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// The QML that a scene object is made from: the bare name of a QML file, or a Component that another look holds.
class Look {
public:
    Look(const char* file) : Look(QString(file)) {}
    Look(QString file) : _file(std::move(file)) {}
    Look(QQmlComponent* component) : _component(component) {}

private:
    friend class Stage;
    QString _file;
    QQmlComponent* _component = nullptr;
};

/// Makes scene objects from looks, and starts the components on them.
class Stage : public QQmlEngine, public Listener {
public:
    explicit Stage(Frames& frames);
    ~Stage() override;

    static Stage* of(const QObject& object);

    Frames& frames() const { return _frames; }
    /// Everything that is shown stands in this item.
    QQuickItem& root() const { return *_root; }
    /// Sets the parent of objects that are made without a place.
    void setOverlay(QObject* overlay) { _overlay = overlay; }

    struct Making {
        QObject* place = nullptr;
        QVariantMap properties = {};
        /// Sees the whole tree before any component is injected.
        std::function<void(QObject&, const std::vector<Component*>&)> prepare = {};
    };
    /// Makes an object with the services of a container.
    QObject& make(const Look& look, Container& container, const Making& making);

    /// Deletes what views have dropped and Qt would delete later, when the services are gone that it still needs.
    static void deleteDropped();

private:
    friend class Component;

    QQmlComponent& componentOf(const Look& look);
    void collect(Component& component) { _collected.push_back(&component); }
    void forget(Component& component);
    void takeIn(std::vector<Component*> components);
    void takeInDelegates();

    Frames& _frames;
    std::unique_ptr<QQuickItem> _root;
    Ref<QObject> _overlay;
    std::unordered_map<QString, std::unique_ptr<QQmlComponent>> _looks;
    std::vector<Component*> _collected; ///< begun since the last tree was taken in
};

/// Makes an object from a look and gives the T that it is, or that stands on it. The values are bound for this object
/// and all in it: lvalues by reference, temporaries by value.
///
///     auto& popup = create<ExitPopup>(_container, "ExitPopupLook.qml", overlay, ExitPopup::ConstructionData{...});
template<class T, class... Values>
T& create(Container& container, const Look& look, QObject* place = nullptr, Values&&... values);

/// The container of one created object, which goes with it.
struct ObjectContainer : QObject {
    explicit ObjectContainer(Container& parent) : container(&parent) {}
    Container container;
};

template<class Value>
void offer(Container& container, Value&& value) {
    if constexpr (std::is_lvalue_reference_v<Value>)
        container.instance(value);
    else
        container.value(std::move(value));
}

template<class T, class... Values>
T& create(Container& container, const Look& look, QObject* place, Values&&... values) {
    Stage& stage = container.get<Stage>();
    QObject* object = nullptr;
    if constexpr (sizeof...(Values) == 0) {
        object = &stage.make(look, container, {.place = place});
    } else {
        auto own = std::make_unique<ObjectContainer>(container);
        (offer(own->container, std::forward<Values>(values)), ...);
        object = &stage.make(look, own->container, {.place = place});
        own.release()->setParent(object);
    }
    if (T* found = dynamic_cast<T*>(object)) return *found;
    if (T* found = findBelow<T>(object)) return *found;
    stage.frames().destroy(object);
    throw LookError(("A look has no " + typeName<T>() + ".").toStdString());
}

}
