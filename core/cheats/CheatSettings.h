#pragma once

namespace Quillmere {

/// What developers allow themselves. Only the developer's program binds it.
struct CheatSettings {
    bool CheatsEnabled = false;
    double BuildingMaterialPerClick = 10;
    double WorkersPerTick = 10;
};

}
