/*
 * Declares the function that adds the level-up bonus service to a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installLevelUpBonus(Container& game);

}
