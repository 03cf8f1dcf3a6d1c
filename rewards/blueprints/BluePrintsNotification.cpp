/*
 * Keeps a flag for the menu by asking the service's two lists again whenever a blueprint is
 * completed, assembled, finished or claimed. The call at the end of Construct gives the flag its
 * value before the first event.
 */
#include "rewards/blueprints/BluePrintsNotification.h"

#include "rewards/blueprints/BluePrintService.h"

namespace Quillmere {

void BluePrintsNotification::Construct(const BluePrintService& bluePrints) {
    _bluePrints = &bluePrints;
    for (BluePrint* each : bluePrints.All())
        for (auto* changed : {&each->OnComplete, &each->OnAssemble, &each->OnFinish, &each->OnClaim})
            changed->add(*this, [this](BluePrint&) { update(); });
    update();
}

bool BluePrintsNotification::ShouldShowNotification() const {
    return !_bluePrints->UnClaimed().empty() || !_bluePrints->UnAssembled().empty();
}

void BluePrintsNotification::update() {
    _waiting = ShouldShowNotification();
    emit waitingChanged();
}

}
