/*
 * Holds the saved state of the player's part in the wonder as one observable record, with the
 * repository that loads and saves it under its own key.
 */
#pragma once

#include "core/observable/Observable.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

class WonderData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "WonderData";
    static constexpr RecordLayout Layout{"WonderData", 1};
    struct ObservableOptions {
        static inline const QString ParticipatingWonderSeasons = QStringLiteral("ParticipatingWonderSeasons");
        static inline const QString WonderViewOpened = QStringLiteral("WonderViewOpened");
    };

    /// Ids of the seasons to which the player has donated and whose reward is not collected yet.
    Observable<std::vector<int>> ParticipatingWonderSeasons{this, ObservableOptions::ParticipatingWonderSeasons};
    // Is part of the saved record, so it outlasts the run in which it was set.
    Observable<bool> WonderViewOpened{this, ObservableOptions::WonderViewOpened};

    void describe(Members& members) {
        members("ParticipatingWonderSeasons", ParticipatingWonderSeasons);
        // The stored name differs from the field's. Records already saved carry this name, so it
        // must stay when the field is renamed.
        members("_wonderViewOpened", WonderViewOpened);
    }
};

class WonderDataRepository : public GenericDataRepository<WonderData> {
public:
    explicit WonderDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, WonderData::SerializationKey) {}
};

}
