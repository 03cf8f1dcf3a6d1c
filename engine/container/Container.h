#pragma once

#include "engine/container/TypeName.h"

#include <functional>
#include <memory>
#include <stdexcept>
#include <unordered_map>
#include <vector>

namespace Quillmere {

/// Thrown when a requested service is bound nowhere or depends on itself. The message names the chain of requests.
struct InjectionError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Makes services and hands them to each other. What a constructor or `Construct` names as a reference is required,
/// as a pointer it is optional. The nearest container answers first, then its parents.
///
///     container.single<TownService>().as<TownQueries>().tick(&TownService::Tick);
class Container {
public:
    explicit Container(Container* parent = nullptr) : _parent(parent) { instance(*this); }
    ~Container();
    Container(const Container&) = delete;
    Container& operator=(const Container&) = delete;

    Container* parent() const { return _parent; }

private:
    struct Service {
        TypeKey type;
        std::function<void*()> make;
        std::shared_ptr<void> owned;
        void* object = nullptr;
        bool making = false;
    };
    struct Call {
        Service* service;
        std::function<void(void*)> function;
        void operator()() const { function(service->object); }
    };
    using Calls = std::vector<Call>;

public:
    /// The options of a binding, as calls that can be chained.
    template<class T>
    class Binding {
    public:
        /// Binds the service to these interfaces of T as well.
        template<class... Interfaces>
        Binding& as() {
            (_container.answer<T, Interfaces>(_service), ...);
            return *this;
        }
        /// Makes the service when its container is prepared, not when it is first requested.
        Binding& eager() {
            _container._eager.push_back(&_service);
            return *this;
        }
        Binding& initialise(void (T::*step)()) { return call(_container._initialisers, step); }
        Binding& tick(void (T::*step)()) { return call(_container._ticks, step); }
        Binding& lateTick(void (T::*step)()) { return call(_container._lateTicks, step); }
        Binding& fixedTick(void (T::*step)()) { return call(_container._fixedTicks, step); }
        Binding& dispose(void (T::*step)()) { return call(_container._disposals, step); }
        Binding& lateDispose(void (T::*step)()) { return call(_container._lateDisposals, step); }

    private:
        friend class Container;
        Binding(Container& container, Service& service) : _container(container), _service(service) {}

        Binding& call(Calls& calls, void (T::*step)()) {
            calls.push_back({&_service, [step](void* object) { (static_cast<T*>(object)->*step)(); }});
            return eager();
        }

        Container& _container;
        Service& _service;
    };

    /// One T for this container and those below it, made when it is first needed.
    template<class T>
    Binding<T> single() {
        return function<T>([](Container& container) { return container.make<T>(); });
    }

    /// Binds an object that the container does not own.
    template<class T>
    Binding<T> instance(T& object) {
        Service& service = addService(&typeName<T>);
        service.object = &object;
        answer<T, T>(service);
        return {*this, service};
    }

    /// A value of the container's own, such as the settings of a service.
    template<class T>
    Binding<T> value(T value) {
        auto owned = std::make_shared<T>(std::move(value));
        auto binding = instance(*owned);
        binding._service.owned = std::move(owned);
        return binding;
    }

    /// Binds T to a function of the container that makes it. The container owns a returned unique_ptr<T>, but not a T&.
    template<class T, class Function>
    Binding<T> function(Function make) {
        Service& service = addService(&typeName<T>);
        service.make = [this, &service, make = std::move(make)]() -> void* {
            if constexpr (std::is_lvalue_reference_v<std::invoke_result_t<Function, Container&>>) {
                return static_cast<T*>(&make(*this));
            } else {
                std::shared_ptr<T> object = make(*this);
                service.owned = object;
                return object.get();
            }
        };
        answer<T, T>(service);
        return {*this, service};
    }

    /// Takes back this container's binding of T with its roles, so that a stand-in can be bound in its place.
    template<class T>
    Container& without() {
        removeAnswer(&typeName<T>);
        return *this;
    }

    template<class T>
    T& get() {
        if (T* found = find<T>()) return *found;
        throw InjectionError(complaint(&typeName<T>, "is needed, but bound nowhere").toStdString());
    }

    /// None when T is bound nowhere.
    template<class T>
    T* find() {
        return static_cast<T*>(resolve(&typeName<T>));
    }

    /// Makes a new object and injects services into its constructor. The object itself is not bound.
    template<class T>
    std::unique_ptr<T> make() {
        return makeWith<T>(std::make_index_sequence<mostParameters>());
    }

    /// Calls `Construct` of an object that the container did not make.
    template<class T, class Owner, class... Parameters>
    void inject(T& object, void (Owner::*construct)(Parameters...)) {
        (object.*construct)(static_cast<Parameters>(Argument<Owner>{*this})...);
    }

    /// Makes the eager services.
    void prepare();
    /// Runs the initialise steps; the frames do this before the first frame of their objects.
    void initialise();
    void tick() const { run(_ticks); }
    void lateTick() const { run(_lateTicks); }
    void fixedTick() const { run(_fixedTicks); }
    /// Runs the dispose steps in reversed order. Services are freed only with the container, the last made first.
    void dispose();

private:
    static constexpr std::size_t mostParameters = 16;

    struct Answer {
        Service* service;
        void* (*cast)(void*);
    };

    /// Converts to the service that a parameter asks for, but never to the owner's own type: that would call its copy
    /// constructor.
    template<class Owner>
    struct Argument {
        Container& container;

        template<class T>
        requires(!std::is_pointer_v<T> && !std::is_same_v<std::remove_cv_t<T>, Owner>) operator T&() const {
            return container.get<std::remove_cv_t<T>>();
        }
        template<class T>
        operator T*() const {
            return container.find<std::remove_cv_t<T>>();
        }
    };
    template<class Owner, std::size_t>
    using ArgumentOf = Argument<Owner>;

    template<class T, std::size_t... Index>
    std::unique_ptr<T> makeWith(std::index_sequence<Index...>) {
        if constexpr (std::is_constructible_v<T, ArgumentOf<T, Index>...>)
            return std::make_unique<T>(ArgumentOf<T, Index>{*this}...);
        else if constexpr (sizeof...(Index) > 0)
            return makeWith<T>(std::make_index_sequence<sizeof...(Index) - 1>());
        else
            static_assert(sizeof(T) == 0, "no constructor takes references and pointers to services only");
    }

    template<class T, class Interface>
    void answer(Service& service) {
        addAnswer(&typeName<Interface>,
                  {&service, [](void* object) -> void* { return static_cast<Interface*>(static_cast<T*>(object)); }});
    }

    Service& addService(TypeKey type);
    void addAnswer(TypeKey type, Answer answer);
    void removeAnswer(TypeKey type);
    void* resolve(TypeKey type);
    void ensureMade(Service& service);
    static void run(const Calls& calls);
    static QString complaint(TypeKey type, const char* what);

    Container* _parent;
    std::vector<std::unique_ptr<Service>> _services;
    std::vector<Service*> _made;
    std::unordered_map<TypeKey, Answer> _answers;
    std::vector<Service*> _eager;
    Calls _initialisers, _ticks, _lateTicks, _fixedTicks, _disposals, _lateDisposals;
};

}
