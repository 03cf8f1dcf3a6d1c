#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/device/Log.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

/// The base of all repositories that write records into the save document.
class SavedData {
public:
    virtual void LoadData() = 0;
    virtual void SaveData() = 0;

protected:
    ~SavedData() = default;
};

/// Loads, holds and saves the only record of one type. All services share that record and change it in place.
template<class T>
class GenericDataRepository : public SavedData {
public:
    using Stored = T;

    GenericDataRepository(RemoteSaveLoadService& saves, const QString& key) : saves(saves), key(key) {}
    GenericDataRepository(const GenericDataRepository&) = delete;
    virtual ~GenericDataRepository() = default;

    /// The record, which is read from the save document at the first call. Before that, SaveData() writes nothing.
    T& Data() {
        if (!_data) LoadData();
        return *_data;
    }

    void LoadData() override {
        try {
            _data = LoadDataSpecific();
        } catch (const std::exception& error) {
            Log::error(QStringLiteral("Exception when loading data into repository: ") + error.what());
            throw;
        }
    }

    void SaveData() override {
        if (_data) SaveDataSpecific(*_data);
    }

protected:
    virtual std::unique_ptr<T> LoadDataSpecific() {
        auto stored = saves.template Get<T>(key);
        return stored ? std::move(stored) : makeNew();
    }
    /// Makes the record of a game that has none yet.
    virtual std::unique_ptr<T> makeNew() const { return std::make_unique<T>(); }
    virtual void SaveDataSpecific(const T& data) { saves.Set(data, key); }

    RemoteSaveLoadService& saves;
    const QString key;

private:
    std::unique_ptr<T> _data;
};

/// Many records of one type, by the id of their owners, which point to them.
template<class Record>
class OwnedDatasRepository : public GenericDataRepository<OrderedMap<QString, std::shared_ptr<Record>>> {
public:
    explicit OwnedDatasRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository<OrderedMap<QString, std::shared_ptr<Record>>>(saves, Record::SerializationKey) {}

    /// The record of this owner, which is made at the first call.
    std::shared_ptr<Record> Of(const QString& owner) {
        std::shared_ptr<Record>& record = this->Data()[owner];
        if (!record) record = std::make_shared<Record>();
        return record;
    }
};

}
