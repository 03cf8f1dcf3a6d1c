#pragma once

namespace Quillmere {

class Container;

/// Binds the managers who help the player run a town.
void installManagers(Container& game);

}
