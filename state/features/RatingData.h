#pragma once

#include "state/saving/GenericDataRepository.h"

#include <QStringList>

namespace Quillmere {

/// The player's rating of the game, and the requests for it.
struct RatingData {
    static constexpr auto SerializationKey = "RatingData";
    static constexpr RecordLayout Layout{"RatingData", 1};

    /// The number of stars.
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

/// Saves the record even when it was not used in this run.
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
