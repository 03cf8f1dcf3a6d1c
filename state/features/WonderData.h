#pragma once

#include "core/observable/Observable.h"
#include "engine/data/Describe.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

/// A donation whose material is taken, while nobody knows yet whether the backend has counted it.
struct OpenDonation {
    int SeasonID = 0;
    double Amount = 0;
    /// The backend counts a donation once, however often it is sent with the same key.
    QString Key;

    bool operator==(const OpenDonation&) const = default;

    DESCRIBE(SeasonID, Amount, Key)
};

class WonderData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "WonderData";
    static constexpr RecordLayout Layout{"WonderData", 2};
    struct ObservableOptions {
        static inline const QString ParticipatingWonderSeasons = QStringLiteral("ParticipatingWonderSeasons");
        static inline const QString WonderViewOpened = QStringLiteral("WonderViewOpened");
    };

    /// Ids of the seasons to which the player gave something, and whose reward is not collected yet.
    Observable<std::vector<int>> ParticipatingWonderSeasons{this, ObservableOptions::ParticipatingWonderSeasons};
    Observable<bool> WonderViewOpened{this, ObservableOptions::WonderViewOpened};
    std::vector<OpenDonation> OpenDonations;

    void describe(Members& members) {
        members("ParticipatingWonderSeasons", ParticipatingWonderSeasons);
        members("_wonderViewOpened", WonderViewOpened);
        if (members.layout >= 2) members("OpenDonations", OpenDonations);
    }
};

class WonderDataRepository : public GenericDataRepository<WonderData> {
public:
    explicit WonderDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, WonderData::SerializationKey) {}
};

}
