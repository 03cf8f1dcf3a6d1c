/*
 * Keeps the options of an observable with their observers, and calls these when an option changes.
 * Calls by name look the option up first, while Observable members keep the index that declaring
 * gave them and notify through it directly. That works because options are only ever appended.
 */
#include "core/observable/ObservableObject.h"

#include "engine/device/DevDebug.h"

#include <boost/core/demangle.hpp>

namespace Quillmere {

namespace {

QString nameOf(const std::type_info& type) { return QString::fromStdString(boost::core::demangle(type.name())); }

}

std::size_t ObservableObject::declare(const QString& key) {
    const auto found = std::ranges::find(_options, key, &Option::key);
    // Taken before the entry is appended, which may invalidate the iterator. For a new key it
    // equals the old size, the index of the new entry. For a known key it is the first
    // declaration's, so both share one list of observers.
    const std::size_t index = found - _options.begin();
    if (found == _options.end())
        _options.push_back({key, {}});
    else
        DevDebug::Log("ObservableModel already has observable option: " + key);
    return index;
}

void ObservableObject::notifyObservers(const QString& option) {
    if (const Option* found = declared(option)) notify(found - _options.data());
}

void ObservableObject::notify(std::size_t option) {
    const QString key = _options[option].key; // observers may declare further options
    _options[option].changed();
    PropertyChanged(*this, key);
}

// The pointer holds only until the next option is declared, since the vector may then move its
// entries.
ObservableObject::Option* ObservableObject::declared(const QString& key) {
    const auto found = std::ranges::find(_options, key, &Option::key);
    if (found != _options.end()) return &*found;
    DevDebug::Log("'" + key + "' is no observer option!");
    return nullptr;
}

void ObservableObject::add(const QString& key, const Delegate<>& observer, const std::type_info& type) {
    Option* option = declared(key);
    if (!option) return;
    // A callback added twice would otherwise run twice for one change.
    if (option->changed.contains(observer))
        DevDebug::Log("ObservableModel already contains callback: " + nameOf(type));
    else
        option->changed.add(observer);
}

void ObservableObject::remove(const QString& key, const Delegate<>& observer, const std::type_info& type) {
    Option* option = declared(key);
    if (!option) return;
    if (option->changed.contains(observer))
        option->changed.remove(observer);
    else
        DevDebug::Log("ObservableModel does not contain callback: " + nameOf(type));
}

}
