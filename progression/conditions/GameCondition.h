#pragma once

#include "core/conditions/ConditionKinds.h"
#include "core/messages/MessagingService.h"
#include "engine/data/Describe.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {

/// The base of conditions that depend on the kingdom and on messages of the game. Members that begin with an underscore
/// are set by the content under the same names.
class GameCondition : public Condition {
public:
    GameCondition(MessagingService& messages, KingdomDataRepository& kingdom)
        : _messages(messages), _kingdom(kingdom) {}

protected:
    KingdomData& kingdom() const { return _kingdom.Data(); }

    template<class Reaction>
    void on(MessagingService::Key key, Reaction reaction) {
        watch(_messages.subscribe(key, std::move(reaction)));
    }

private:
    MessagingService& _messages;
    KingdomDataRepository& _kingdom;
};

}
