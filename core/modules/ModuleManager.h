#pragma once

#include "engine/container/TypeName.h"

#include <memory>

#include <vector>

namespace Quillmere {

/// A feature that others look up by its type. It may be missing, and they must work without it.
class IModule {
public:
    virtual ~IModule() = default;

    virtual void OnRegister() {}
    virtual void OnGameInitialized() {}
    virtual void Dispose() {}
};

/// The modules of this run, one of each type. Modules that are still registered are disposed with the manager.
class ModuleManager {
public:
    ~ModuleManager() { UnregisterAllModules(); }

    /// Registers a module that the manager does not own. Its owner must unregister it before it is destroyed. A second
    /// module of a type is refused with a warning.
    template<class T>
    T& RegisterModule(T& module) {
        add(&typeName<T>, std::shared_ptr<IModule>(std::shared_ptr<void>(), &module));
        return module;
    }
    /// The module of this type, made when it is not there yet.
    template<class T>
    T& RegisterModule() {
        if (T* present = GetModule<T>()) {
            warnOfSecond(&typeName<T>);
            return *present;
        }
        const auto made = std::make_shared<T>();
        add(&typeName<T>, made);
        return *made;
    }

    /// None when there is no such module.
    template<class T>
    T* GetModule() const {
        return static_cast<T*>(find(&typeName<T>));
    }

    template<class T>
    void UnregisterModule() {
        remove(&typeName<T>);
    }
    /// Unregisters all modules, the last one first.
    void UnregisterAllModules();

    void OnFinishLoading() const;

private:
    using Modules = std::vector<std::pair<TypeKey, std::shared_ptr<IModule>>>;

    void add(TypeKey type, std::shared_ptr<IModule> module);
    IModule* find(TypeKey type) const;
    void remove(TypeKey type);
    static void warnOfSecond(TypeKey type);

    Modules _modules;
};

}
