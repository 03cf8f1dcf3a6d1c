/*
 * Declares the installation step that binds the bonuses in a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installBonuses(Container& game);

}
