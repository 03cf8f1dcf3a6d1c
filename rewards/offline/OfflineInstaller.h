/*
 * Declares the function that adds the offline earnings to a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installOfflineEarnings(Container& game);

}
