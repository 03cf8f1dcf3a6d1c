/*
 * Finds services by type and makes them on first request. The path is recursive: resolve walks
 * from the asked container to its parents, ensureMade calls the factory, and the factory resolves
 * what the constructor needs. The chain, shared by all containers, records this nesting for error
 * messages. Roles are lists of calls that run in order of binding, or reversed for disposal.
 */
#include "engine/container/Container.h"

#include "engine/events/Guard.h"

#include <QStringList>

#include <ranges>

namespace Quillmere {

namespace {

/// The services that are being made in all containers, outermost first.
std::vector<TypeKey> chain;

struct Link {
    explicit Link(TypeKey type) { chain.push_back(type); }
    ~Link() { chain.pop_back(); }
};

}

QString Container::complaint(TypeKey type, const char* what) {
    QStringList askers;
    for (TypeKey asker : chain)
        askers << asker();
    const QString message = type() + " " + what;
    // If Clock is missing while Kingdom makes its Town, this reads "Clock is needed, but bound
    // nowhere, asked for by Kingdom > Town."
    return askers.isEmpty() ? message + "." : message + ", asked for by " + askers.join(" > ") + ".";
}

Container::Service& Container::addService(TypeKey type) {
    // Each service is allocated by itself, because answers, calls and factories keep its address
    // while this vector grows.
    return *_services.emplace_back(new Service{.type = type, .make = {}, .owned = {}});
}

void Container::addAnswer(TypeKey type, Answer answer) {
    if (!_answers.emplace(type, answer).second)
        throw InjectionError(complaint(type, "is bound twice in one container").toStdString());
}

void Container::removeAnswer(TypeKey type) {
    const auto found = _answers.find(type);
    if (found == _answers.end()) throw InjectionError(complaint(type, "is not bound here").toStdString());
    Service* service = found->second.service;
    // All interfaces of the service go, whichever of them was asked for.
    std::erase_if(_answers, [service](const auto& answer) { return answer.second.service == service; });
    std::erase(_eager, service);
    for (Calls* calls : {&_initialisers, &_ticks, &_lateTicks, &_fixedTicks, &_disposals, &_lateDisposals})
        std::erase_if(*calls, [service](const Call& call) { return call.service == service; });
}

void* Container::resolve(TypeKey type) {
    for (Container* container = this; container; container = container->_parent) {
        const auto found = container->_answers.find(type);
        if (found == container->_answers.end()) continue;
        const Answer answer = found->second;
        // The container that holds the binding makes the service, so its needs are looked up from
        // there and not from the child that asked.
        container->ensureMade(*answer.service);
        return answer.cast(answer.service->object);
    }
    return nullptr;
}

void Container::ensureMade(Service& service) {
    if (service.object) return;
    if (service.making) throw InjectionError(complaint(service.type, "needs itself").toStdString());
    const Link link(service.type);
    service.making = true;
    // Resets the flag even if the factory throws, so that a later request can try again.
    struct Done {
        bool& making;
        ~Done() { making = false; }
    } done{service.making};
    service.object = service.make();
    // Services are kept in the order in which they were made, so that each is freed after the services that use it.
    if (service.owned) _made.push_back(&service);
}

void Container::prepare() {
    // An index stays valid if a factory binds more eager services and the vector grows. A service
    // with several roles is listed several times, but made once.
    for (std::size_t i = 0; i < _eager.size(); ++i)
        ensureMade(*_eager[i]);
}

void Container::initialise() { run(std::exchange(_initialisers, {})); }

void Container::run(const Calls& calls) {
    for (const Call& call : calls)
        guarded(call);
}

void Container::dispose() {
    _ticks.clear(), _lateTicks.clear(), _fixedTicks.clear();
    // The lists are emptied as they run, so the destructor's call repeats no step after an
    // explicit dispose.
    for (Calls* calls : {&_disposals, &_lateDisposals})
        for (const Call& call : std::exchange(*calls, {}) | std::views::reverse)
            if (call.service->object) guarded(call);
}

Container::~Container() {
    dispose();
    for (Service* service : _made | std::views::reverse) {
        service->object = nullptr;
        service->owned.reset();
    }
}

}
