/*
 * Keeps registered modules in one list in the order they arrived, and looks them up by the key of
 * their type. Messages call the key to get the readable name. Removal disposes a module first and
 * drops its entries afterwards.
 */
#include "core/modules/ModuleManager.h"

#include "engine/device/Log.h"

#include <algorithm>

namespace Quillmere {

void ModuleManager::add(TypeKey type, std::shared_ptr<IModule> module) {
    try {
        if (find(type)) throw std::logic_error(("There is a " + type() + " already.").toStdString());
        // Stored before OnRegister, so that the module can already be found by its type while it
        // registers.
        _modules.emplace_back(type, module);
        module->OnRegister();
    } catch (const std::exception& fault) {
        Log::warning(QStringLiteral("Module cannot be registered! ") + fault.what());
    }
}

void ModuleManager::warnOfSecond(TypeKey type) {
    Log::warning("[Modules] - Module " + type() + " already registered!");
}

IModule* ModuleManager::find(TypeKey type) const {
    const auto found = std::ranges::find(_modules, type, &Modules::value_type::first);
    return found == _modules.end() ? nullptr : found->second.get();
}

void ModuleManager::remove(TypeKey type) {
    const auto found = std::ranges::find(_modules, type, &Modules::value_type::first);
    if (found == _modules.end()) return;
    // Dispose may change the list, so the module is held here and the iterator is not used again.
    const auto module = found->second;
    module->Dispose();
    // Drops every entry of this object, so one registered under two types is disposed once.
    std::erase_if(_modules, [&](const auto& entry) { return entry.second == module; });
}

void ModuleManager::UnregisterAllModules() {
    while (!_modules.empty())
        remove(_modules.back().first);
}

void ModuleManager::OnFinishLoading() const {
    // Walks a copy, because a module may register or unregister others here. Those added meanwhile
    // are not called in this pass.
    for (const auto& [type, module] : Modules(_modules))
        module->OnGameInitialized();
}

}
