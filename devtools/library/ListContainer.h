/*
 * Keeps items in one list or in a list for each key, and tells listeners about changes. The events
 * are raised after the list has changed, so a listener that asks for the items sees the new state.
 * A removal that finds nothing is logged and raises no event.
 */
#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/device/DevDebug.h"
#include "engine/events/Event.h"

namespace Quillmere {

/// A list that raises an event for every added or removed item.
template<class T>
class ListContainer {
public:
    Event<const T&> OnItemAdded, OnItemRemoved;

    void AddItem(T item) {
        _items.append(item);
        OnItemAdded(item);
    }
    /// Removes only the first equal item.
    void RemoveItem(T item) {
        if (!_items.removeOne(item)) return DevDebug::Log("The item list does not contain " + QDebug::toString(item));
        // The item is the function's own copy, so the reference given to listeners stays valid
        // although the list has dropped its element.
        OnItemRemoved(item);
    }
    QList<T> GetAllItems() const { return _items; }

private:
    QList<T> _items;
};

/// A container with a list for each key. An emptied list stays.
template<class K, class T>
class DictionaryListContainer {
public:
    Event<const T&> OnItemAdded, OnItemRemoved;

    void AddItem(const K& key, T item) {
        _items[key].append(item);
        OnItemAdded(item);
    }
    void RemoveItem(const K& key, T item) {
        // Looks the key up without adding a list for it, unlike AddItem, which relies on the
        // subscript to create one.
        QList<T>* list = _items.find(key);
        if (!list) return DevDebug::Log("There are now powerups for target value " + QDebug::toString(key));
        if (!list->removeOne(item))
            return DevDebug::Log("The popup list of target value " + QDebug::toString(key) + " does not contain " +
                                 QDebug::toString(item));
        OnItemRemoved(item);
    }
    QList<T> GetItemsOf(const K& key) const { return _items.contains(key) ? _items.at(key) : QList<T>(); }
    QList<QList<T>> GetAllItems() const {
        QList<QList<T>> lists;
        for (const auto& [key, list] : _items)
            lists.append(list);
        return lists;
    }

private:
    OrderedMap<K, QList<T>> _items;
};

}
