#pragma once

#include "core/configuration/ProgressConfig.h"
#include "engine/events/Event.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

struct BluePrintData;

struct BluePrintPart {
    QString Id; ///< of its blueprint
    int Part = 0;

    QString ToString() const { return QStringLiteral("[Id : %1] [Part : %2]").arg(Id).arg(Part); }
    bool operator==(const BluePrintPart&) const = default;
};

/// A card whose parts the player collects, assembles and then claims. Calls in the wrong state are ignored. No event is
/// raised when the time of the assembly runs out.
class BluePrint {
public:
    BluePrint(const BluePrintConfig& config, BluePrintData& data) : Config(config), _data(data) {}
    BluePrint(const BluePrint&) = delete;

    const BluePrintConfig& Config;

    Event<BluePrint&, int> OnUnlock;
    Event<BluePrint&> OnComplete, OnAssemble, OnFinish, OnClaim;

    bool IsComplete() const { return MissingParts().empty(); }
    bool IsEmpty() const { return FoundParts().empty(); }
    bool IsAssembling() const;
    bool IsAssembled() const;
    bool IsClaimed() const;
    /// Negative once the assembly has ended.
    TimeSpan RemainingAssembleDuration() const;

    std::vector<int> MissingParts() const { return partsThatAre(false); }
    std::vector<int> FoundParts() const { return partsThatAre(true); }
    bool IsNewPart(int part) const;

    void Unlock(int part);
    void Assemble();
    /// Ends the assembly now, also one that has not started.
    void Finish();
    void Claim();
    void SetSeen();

    QString ToString() const { return Config.ToString(); }

private:
    std::vector<int> partsThatAre(bool found) const;
    bool awaitsAssembly() const { return IsComplete() && !IsAssembled() && !IsClaimed(); }
    void endAssemblyIn(int seconds);

    BluePrintData& _data;
};

}
