#pragma once

#include "core/conditions/ConditionKinds.h"
#include "core/messages/MessagingService.h"
#include "engine/data/Describe.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {

/// Follows the kingdom by the messages that parts of the game send.
/// The members with an underscore are what designers set, under these names.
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
