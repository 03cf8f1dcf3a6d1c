#pragma once

namespace Quillmere {

/// What developers allow themselves. Players' games don't bind it.
struct CheatSettings {
    bool CheatsEnabled = false;
};

}
