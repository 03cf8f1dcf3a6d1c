#pragma once

#include <QDebug>

#include <algorithm>
#include <initializer_list>
#include <stdexcept>
#include <utility>
#include <vector>

namespace Quillmere {

/// A map that keeps the order in which its entries came; a replaced value keeps its place. Look-ups walk the entries,
/// so it suits maps of some ten entries.
template<class Key, class Value>
class OrderedMap {
public:
    using key_type = Key;
    using mapped_type = Value;
    using Entry = std::pair<Key, Value>;
    using value_type = Entry;

    OrderedMap() = default;
    /// When two entries have the same key, the later one is kept.
    OrderedMap(std::initializer_list<Entry> entries) {
        for (const Entry& entry : entries)
            set(entry.first, entry.second);
    }

    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

    std::size_t size() const { return _entries.size(); }
    bool empty() const { return _entries.empty(); }

    template<class Alike>
    Value* find(const Alike& key) {
        for (Entry& entry : _entries)
            if (entry.first == key) return &entry.second;
        return nullptr;
    }
    template<class Alike>
    const Value* find(const Alike& key) const {
        return const_cast<OrderedMap*>(this)->find(key);
    }
    template<class Alike>
    bool contains(const Alike& key) const {
        return find(key);
    }

    /// Throws when there is no such entry.
    template<class Alike>
    const Value& at(const Alike& key) const {
        if (const Value* value = find(key)) return *value;
        throw std::out_of_range("There is no entry " + QDebug::toString(key).toStdString());
    }

    /// The value of the key, made with its default when it was absent.
    Value& operator[](const Key& key) {
        if (Value* value = find(key)) return *value;
        return _entries.emplace_back(key, Value()).second;
    }

    void set(const Key& key, Value value) { (*this)[key] = std::move(value); }

    /// Whether there was such an entry.
    template<class Alike>
    bool remove(const Alike& key) {
        return std::erase_if(_entries, [&](const Entry& entry) { return entry.first == key; }) > 0;
    }

    void clear() { _entries.clear(); }

    bool operator==(const OrderedMap&) const = default;

private:
    std::vector<Entry> _entries;
};

}
