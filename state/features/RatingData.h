#pragma once

#include "state/saving/GenericDataRepository.h"

#include <QStringList>

namespace Quillmere {

/// What the player thinks of the game.
struct RatingData {
    static constexpr auto SerializationKey = "RatingData";
    static constexpr RecordLayout Layout{"RatingData", 1};

    /// Stars.
    std::optional<int> Rating;
    bool AlreadyRated = false;
    /// The names of the occasions at which the player was asked.
    QStringList HandledShowConditions;

    void describe(Members& members) {
        members("Rating", Rating);
        members("AlreadyRated", AlreadyRated);
        members("HandledShowConditions", HandledShowConditions);
    }
};

/// Always saves, also when nobody has asked for the record.
class RatingDataRepository : public GenericDataRepository<RatingData> {
public:
    explicit RatingDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, RatingData::SerializationKey) {}

    void SaveData() override {
        Data();
        GenericDataRepository::SaveData();
    }
};

}
