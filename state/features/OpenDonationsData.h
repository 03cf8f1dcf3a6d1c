#pragma once

#include "engine/data/Describe.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

/// A donation to a season of the wonder whose material is already taken, while it is not known whether the backend has
/// counted it.
struct OpenDonation {
    int SeasonID = 0;
    double Amount = 0;
    /// The backend counts a donation once, however often it is sent with the same key.
    QString Key;

    bool operator==(const OpenDonation&) const = default;

    DESCRIBE(SeasonID, Amount, Key)
};

/// This record is saved before a donation is sent, so that the next start can settle the donation if the game ends
/// before the answer.
struct OpenDonationsData {
    static constexpr auto SerializationKey = "OpenDonationsData";
    static constexpr RecordLayout Layout{"OpenDonationsData", 1};

    std::vector<OpenDonation> Donations;

    void describe(Members& members) { members("Donations", Donations); }
};

class OpenDonationsRepository : public GenericDataRepository<OpenDonationsData> {
public:
    explicit OpenDonationsRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, OpenDonationsData::SerializationKey) {}
};

}
