#include "engine/scene/Stage.h"

#include "engine/events/Guard.h"
#include "engine/scene/Looks.h"

#include <QCoreApplication>
#include <QQmlContext>

#include <algorithm>

Q_DECLARE_METATYPE(Quillmere::Container*)

namespace Quillmere {

namespace {

constexpr auto containerName = "containerOfThisObject";

Container* containerOf(const QObject& object) {
    QQmlContext* context = qmlContext(&object);
    return context ? context->contextProperty(containerName).value<Container*>() : nullptr;
}

int depthOf(const QObject* object) {
    int depth = 0;
    while ((object = placeOf(object)))
        ++depth;
    return depth;
}

void sortPlacesFirst(std::vector<Component*>& components) {
    std::vector<std::pair<int, Component*>> withDepth;
    for (Component* component : components)
        withDepth.emplace_back(depthOf(component), component);
    std::ranges::stable_sort(withDepth, {}, &std::pair<int, Component*>::first);
    std::ranges::transform(withDepth, components.begin(), &std::pair<int, Component*>::second);
}

}

Stage::Stage(Frames& frames) : _frames(frames), _root(std::make_unique<QQuickItem>()) {
    addImportPath("qrc:/");
    frames.starting.add(this, &Stage::takeInDelegates);
}

Stage::~Stage() {
    Component::tearDownBelow(*_root);
    _root.reset();
    deleteDropped();
}

void Stage::deleteDropped() {
    // A row that is deleted drops the rows of the views in it, which Qt leaves for the next time.
    constexpr int deepestNesting = 8;
    for (int depth = 0; depth < deepestNesting; ++depth)
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

Stage* Stage::of(const QObject& object) { return dynamic_cast<Stage*>(qmlEngine(&object)); }

QQmlComponent& Stage::componentOf(const Look& look) {
    if (look._component) return *look._component;
    auto& component = _looks[look._file];
    if (!component) component = std::make_unique<QQmlComponent>(this, Looks::urlOf(look._file));
    return *component;
}

QObject& Stage::make(const Look& look, Container& container, const Making& making) {
    QQmlComponent& component = componentOf(look);
    QQmlContext* origin = component.creationContext();
    auto context = std::make_unique<QQmlContext>(origin ? origin : rootContext());
    context->setContextProperty(containerName, QVariant::fromValue(&container));

    const auto outer = std::exchange(_collected, {});
    std::unique_ptr<QObject> object(component.beginCreate(context.get()));
    if (object) {
        context.release()->setParent(object.get());
        component.setInitialProperties(object.get(), making.properties);
        QObject* place = making.place ? making.place : _overlay ? _overlay.get() : _root.get();
        putInto(*object, place);
        component.completeCreate();
    }
    auto made = std::exchange(_collected, outer);
    if (!object || component.isError())
        throw LookError(("The look cannot be made: " + component.errorString().trimmed()).toStdString());

    for (Component* each : made)
        each->_container = &container;
    if (making.prepare) making.prepare(*object, made);
    takeIn(std::move(made));
    return *object.release();
}

void Stage::takeIn(std::vector<Component*> components) {
    sortPlacesFirst(components);
    std::vector<Ref<Component>> alive(components.begin(), components.end());
    const auto forEach = [&](void (Component::*step)()) {
        for (const auto& component : alive)
            if (component) ((*component).*step)();
    };
    forEach(&Component::ensureConstructed);
    forEach(&Component::watchActivity);
    forEach(&Component::wake);
    forEach(&Component::updateActivity);
}

void Stage::takeInDelegates() {
    // Views make their rows when they like, some over several frames.
    std::vector<Component*> complete;
    std::erase_if(_collected, [&](Component* component) {
        if (component->_complete) complete.push_back(component);
        return component->_complete;
    });
    std::erase_if(complete, [](Component* component) {
        // A view may have dropped the row again before its first frame.
        const QQmlContext* context = qmlContext(component);
        if (!context || !context->isValid()) return true;
        component->_container = containerOf(*component);
        if (!component->_container)
            qCritical("%s stands in an object that no container made.", component->metaObject()->className());
        return !component->_container;
    });
    if (!complete.empty()) takeIn(std::move(complete));
}

void Stage::forget(Component& component) {
    std::erase(_collected, &component);
    _frames.disable(component);
}

}
