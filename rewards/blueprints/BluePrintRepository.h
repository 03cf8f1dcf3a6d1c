#pragma once

#include "rewards/blueprints/BluePrint.h"

#include <deque>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;

/// Joins each configured blueprint with its saved record. Records of blueprints that are no longer configured stay in
/// the save.
struct BluePrintRepository {
    BluePrintRepository(const ConfigService& config, KingdomDataRepository& kingdom);

    /// In the order of the configuration.
    std::deque<BluePrint> BluePrints;
};

}
