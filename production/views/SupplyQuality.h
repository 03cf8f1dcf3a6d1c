#pragma once

namespace Quillmere {

/// 0 for a poor supply, 1 for a middling and 2 for a good one. Paths and panels take their colour from it.
constexpr int supplyQuality(double efficiency) { return (efficiency >= 0.5) + (efficiency >= 0.9); }

}
