#pragma once

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "state/TownData.h"

namespace Quillmere {

/// Tells the game that the view of a town begins.
class TownInitializer {
public:
    TownInitializer(TownData& town, const MessagingService& messager) : _town(town), _messager(messager) {}

    void Initialize() { _messager.Broadcast(TownEvents::TownLoaded, _town); }

private:
    TownData& _town;
    const MessagingService& _messager;
};

}
