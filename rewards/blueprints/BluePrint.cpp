#include "rewards/blueprints/BluePrint.h"

#include "core/time/TimeSyncService.h"
#include "state/kingdom/UserData.h"

namespace Quillmere {

bool BluePrint::IsAssembling() const { return _data.AssembleStarted && RemainingAssembleDuration() > TimeSpan(); }
bool BluePrint::IsAssembled() const { return _data.AssembleStarted && RemainingAssembleDuration() <= TimeSpan(); }
bool BluePrint::IsClaimed() const { return _data.Claimed; }

TimeSpan BluePrint::RemainingAssembleDuration() const { return _data.AssembleDate - TimeSyncService::Instance().Now(); }

std::vector<int> BluePrint::partsThatAre(bool found) const {
    std::vector<int> parts;
    for (const auto& [part, config] : Config.parts)
        if (_data.Parts.contains(part) == found) parts.push_back(part);
    return parts;
}

bool BluePrint::IsNewPart(int part) const {
    const BluePrintPartData* found = _data.Parts.find(part);
    return found && !found->Seen;
}

void BluePrint::Unlock(int part) {
    if (_data.Parts.contains(part)) return;
    _data.Parts.set(part, {});
    OnUnlock(*this, part);
    if (IsComplete()) OnComplete(*this);
}

void BluePrint::Assemble() {
    if (!awaitsAssembly() || IsAssembling()) return;
    endAssemblyIn(Config.timeToAssemble);
    OnAssemble(*this);
}

void BluePrint::Finish() {
    if (!awaitsAssembly()) return;
    endAssemblyIn(0);
    OnFinish(*this);
}

void BluePrint::endAssemblyIn(int seconds) {
    _data.AssembleStarted = true;
    _data.AssembleDate = TimeSyncService::Instance().Now().addSeconds(seconds);
}

void BluePrint::Claim() {
    if (!IsComplete() || !IsAssembled() || IsClaimed()) return;
    _data.Claimed = true;
    OnClaim(*this);
}

void BluePrint::SetSeen() {
    for (auto& [number, part] : _data.Parts)
        part.Seen = true;
}

}
