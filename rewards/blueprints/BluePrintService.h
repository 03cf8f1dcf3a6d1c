#pragma once

#include "rewards/blueprints/BluePrintRepository.h"

namespace Quillmere {

/// Finds blueprints. All lists are in the order of the configuration.
class BluePrintService {
public:
    using List = std::vector<BluePrint*>;

    explicit BluePrintService(BluePrintRepository& repository) : _repository(repository) {}

    List All() const;
    List UnCompleted() const;
    /// Complete, whether or not their assembly has started.
    List UnAssembled() const;
    /// The assembled blueprints that the player has not claimed yet.
    List UnClaimed() const;
    BluePrint* FindByID(const QString& id) const;

    /// Throws when the blueprint is complete or unknown.
    bool Grant(const BluePrintPart& part) const;
    void SetSeen() const;

private:
    List where(bool (*holds)(const BluePrint&)) const;

    BluePrintRepository& _repository;
};

}
