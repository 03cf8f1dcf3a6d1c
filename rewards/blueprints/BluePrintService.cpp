#include "rewards/blueprints/BluePrintService.h"

#include <stdexcept>

namespace Quillmere {

BluePrintService::List BluePrintService::where(bool (*holds)(const BluePrint&)) const {
    List list;
    for (BluePrint& each : _repository.BluePrints)
        if (holds(each)) list.push_back(&each);
    return list;
}

BluePrintService::List BluePrintService::All() const {
    return where([](const BluePrint&) { return true; });
}

BluePrintService::List BluePrintService::UnCompleted() const {
    return where([](const BluePrint& each) { return !each.IsComplete(); });
}

BluePrintService::List BluePrintService::UnAssembled() const {
    return where([](const BluePrint& each) { return each.IsComplete() && !each.IsAssembled(); });
}

BluePrintService::List BluePrintService::UnClaimed() const {
    return where([](const BluePrint& each) { return each.IsAssembled() && !each.IsClaimed(); });
}

BluePrint* BluePrintService::FindByID(const QString& id) const {
    for (BluePrint& each : _repository.BluePrints)
        if (each.Config.id == id) return &each;
    return nullptr;
}

bool BluePrintService::Grant(const BluePrintPart& part) const {
    const List open = UnCompleted();
    const auto found = std::ranges::find(open, part.Id, [](const BluePrint* each) { return each->Config.id; });
    if (found == open.end()) throw std::invalid_argument("No blueprint lacks " + part.ToString().toStdString());
    (*found)->Unlock(part.Part);
    return true;
}

void BluePrintService::SetSeen() const {
    for (BluePrint& each : _repository.BluePrints)
        each.SetSeen();
}

}
