#include "app/town/TownViewInstaller.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/model/ProductionInstaller.h"
#include "state/towns/TownData.h"
#include "world/camera/CameraInstaller.h"
#include "world/selection/SelectionInstaller.h"

namespace Quillmere {

namespace {

/// Sends the message that the town is open, once everything in its view has been created.
struct TownInitializer {
    TownInitializer(TownData& town, MessagingService& messages) : town(town), messages(messages) {}
    void Initialize() { messages.Broadcast(TownEvents::TownLoaded, town); }

    TownData& town;
    MessagingService& messages;
};

}

void TownViewInstaller::installBindings(Container& view) {
    installOpenTown(view);
    installTownCamera(view);
    installTownSelection(view);
    view.single<TownInitializer>().initialise(&TownInitializer::Initialize);
}

}
