#pragma once

#include "core/kinds/UsageType.h"
#include "core/observable/Observable.h"
#include "engine/data/EnumNames.h"
#include "state/saving/GenericDataRepository.h"

#include <QDate>

namespace Quillmere {

/// Counts the uses of something that is limited by day. The count is reset at the first query on another day.
class ManagerUseData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "ManagerUseDatas";
    static constexpr RecordLayout Layout{"ManagerUseData", 1};
    struct ObservableOptions {
        static inline const QString Uses = QStringLiteral("Uses");
    };

    ManagerUseData();

    int Uses();
    void SetUses(int uses);

    void describe(Members& members) {
        members("_lastUsed", _lastUsed);
        members("_uses", _uses);
    }

private:
    void resetOnNewDay();

    QDate _lastUsed;
    int _uses = 0;
};

/// The counters by the name of their UsageType, or of their InventoryItemType, which has the same names.
class ManagerUseDatasRepository : public OwnedDatasRepository<ManagerUseData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;

    ManagerUseData& GetUseData(UsageType type) { return *Of(enumName(type)); }
};

}
