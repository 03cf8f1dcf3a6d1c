#pragma once

#include "core/configuration/Config.h"
#include "core/templates/WorldTemplates.h"

namespace Quillmere {

/// Whether the game can be played with this configuration. Throws a ContentError for the first thing that
/// the world needs and the configuration lacks, for a formula that cannot be read and for a price that is not above 0.
void checkConfig(const Config& config, const WorldTemplates& world);

}
