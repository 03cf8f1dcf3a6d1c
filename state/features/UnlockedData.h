#pragma once

#include "core/observable/Observable.h"
#include "state/saving/GenericDataRepository.h"

#include <QStringList>

namespace Quillmere {

/// Content that the player has won, such as pictures for the profile.
class UnlockedData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "UnlockedData";
    static constexpr RecordLayout Layout{"UnlockedData", 1};
    struct ObservableOptions {
        static inline const QString UnlockedContent = QStringLiteral("UnlockedContent");
    };

    /// Ids, each once, in the order of unlocking.
    Observable<QStringList> UnlockedContent{this, ObservableOptions::UnlockedContent};

    void describe(Members& members) { members("UnlockedContent", UnlockedContent); }
};

class UnlockedDataRepository : public GenericDataRepository<UnlockedData> {
public:
    explicit UnlockedDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, UnlockedData::SerializationKey) {}
};

}
