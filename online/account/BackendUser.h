#pragma once

#include "core/observable/Observable.h"

#include <optional>

namespace Quillmere {

class Members;

/// The account that the backend knows the player by. Its PIN is a credential, and never logged.
class BackendUser : public ObservableObject {
public:
    Observable<QString> UserId{this, "UserId"};
    /// The PIN, which may be an empty text. No value means that it is unknown.
    Observable<std::optional<QString>> CurrentPin{this, "CurrentPin"};

    bool IsInitialized() const { return !UserId.get().isEmpty() && CurrentPin.get().has_value(); }

    void describe(Members& members);
};

}
