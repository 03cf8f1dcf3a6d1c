#pragma once

namespace Quillmere {

/// The cheats that are switched on. Only the developer's program binds these settings.
struct CheatSettings {
    bool CheatsEnabled = false;
    double BuildingMaterialPerClick = 10;
    double WorkersPerTick = 10;
};

}
