#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/storage/Folder.h"

#include <variant>

namespace Quillmere {

/// Values by key, which come back from a file with their types.
struct SaveData {
    using Numbers = OrderedMap<QString, int>;
    using Value = std::variant<QString, int, Numbers>;

    void Set(const QString& key, Value value) { data.set(key, std::move(value)); }
    /// Throws when the key is absent or holds another type.
    template<class T>
    const T& Get(const QString& key) const {
        return std::get<T>(data.at(key));
    }
    int Count() const { return int(data.size()); }

    OrderedMap<QString, Value> data;
};

/// Stores a SaveData in one file. Every failure is thrown to the caller, also an unknown type name.
struct SaveLoad {
    void Save(const SaveData& saveData) const;
    SaveData Load() const;

    const DataFolder& folder;
    QString fileName;
};

}
