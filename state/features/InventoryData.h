#pragma once

#include "core/kinds/InventoryItemType.h"
#include "core/observable/Observable.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

/// How many power-ups of one kind the player has.
class InventoryItemData : public ObservableObject {
public:
    static constexpr RecordLayout Layout{"InventoryItemData", 1};
    struct ObservableOptions {
        static inline const QString Amount = QStringLiteral("Amount");
    };

    /// An empty record, to be filled from its stored form.
    InventoryItemData() = default;
    explicit InventoryItemData(InventoryItemType item) : ItemID(item) {}

    InventoryItemType ItemID = InventoryItemType::Unset;
    Observable<int> Amount{this, ObservableOptions::Amount};

    void describe(Members& members) {
        members.number("ItemID", ItemID);
        members("Amount", Amount);
    }
};

class InventoryData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "InventoryData";
    static constexpr RecordLayout Layout{"InventoryData", 2};
    struct ObservableOptions {
        static inline const QString CurrentlyActiveItemID = QStringLiteral("CurrentlyActiveItemID");
    };

    /// The items by the number of their InventoryItemType.
    OrderedMap<int, std::shared_ptr<InventoryItemData>> InventoryObjects;
    /// The name of the kind that is being used, empty when none is.
    Observable<QString> CurrentlyActiveItemID{this, ObservableOptions::CurrentlyActiveItemID, ""};

    void describe(Members& members) { members("InventoryObjects", InventoryObjects); }
};

class InventoryDataRepository : public GenericDataRepository<InventoryData> {
public:
    explicit InventoryDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, InventoryData::SerializationKey) {}
};

}
