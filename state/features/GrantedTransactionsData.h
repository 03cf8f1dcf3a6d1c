#pragma once

#include "state/saving/GenericDataRepository.h"

#include <QStringList>

namespace Quillmere {

/// The ids of payments and coupons whose goods the player has received. They are saved together with those goods.
struct GrantedTransactionsData {
    static constexpr auto SerializationKey = "GrantedTransactionsData";
    static constexpr RecordLayout Layout{"GrantedTransactionsData", 1};

    /// The newest last.
    QStringList Ids;

    void describe(Members& members) { members("Ids", Ids); }
};

class GrantedTransactionsRepository : public GenericDataRepository<GrantedTransactionsData> {
public:
    explicit GrantedTransactionsRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, GrantedTransactionsData::SerializationKey) {}

protected:
    /// Saves only a list that is not empty, for most games never have an entry.
    void SaveDataSpecific(const GrantedTransactionsData& data) override {
        if (!data.Ids.isEmpty()) GenericDataRepository::SaveDataSpecific(data);
    }
};

}
