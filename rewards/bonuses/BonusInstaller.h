#pragma once

namespace Quillmere {

class Container;

/// Binds the timed bonuses and the offline earnings.
void installBonuses(Container& game);

}
