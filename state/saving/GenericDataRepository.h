#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/device/Log.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

/// Something that puts its records into the save document when the game saves.
class SavedData {
public:
    virtual void LoadData() = 0;
    virtual void SaveData() = 0;

protected:
    ~SavedData() = default;
};

/// Holds the one record of its kind, which everybody shares and changes in place.
template<class T>
class GenericDataRepository : public SavedData {
public:
    using Stored = T;

    GenericDataRepository(RemoteSaveLoadService& saves, const QString& key) : saves(saves), key(key) {}
    GenericDataRepository(const GenericDataRepository&) = delete;
    virtual ~GenericDataRepository() = default;

    /// Read from the save document when it is first asked for. Until that succeeds, nothing is saved.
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
    /// For a game that has no such record yet.
    virtual std::unique_ptr<T> makeNew() const { return std::make_unique<T>(); }
    virtual void SaveDataSpecific(const T& data) { saves.Set(data, key); }

    RemoteSaveLoadService& saves;
    const QString key;

private:
    std::unique_ptr<T> _data;
};

/// Many records of one kind, by the id of whatever they belong to. Their owners link to them.
template<class Record>
class OwnedDatasRepository : public GenericDataRepository<OrderedMap<QString, std::shared_ptr<Record>>> {
public:
    explicit OwnedDatasRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository<OrderedMap<QString, std::shared_ptr<Record>>>(saves, Record::SerializationKey) {}

    /// That of the owner, which gets a new one if it has none.
    std::shared_ptr<Record> Of(const QString& owner) {
        std::shared_ptr<Record>& record = this->Data()[owner];
        if (!record) record = std::make_shared<Record>();
        return record;
    }
};

}
