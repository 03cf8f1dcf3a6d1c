#pragma once

#include "state/saving/GenericDataRepository.h"

#include <QStringList>

namespace Quillmere {

/// The payments and coupons that this game holds already. It is saved together with what they gave.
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
    /// Most games never hold one, and their document stays without this key.
    void SaveDataSpecific(const GrantedTransactionsData& data) override {
        if (!data.Ids.isEmpty()) GenericDataRepository::SaveDataSpecific(data);
    }
};

}
