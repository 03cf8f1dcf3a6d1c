/*
 * Declares the function that registers the time warp services in a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installTimeWarps(Container& game);

}
