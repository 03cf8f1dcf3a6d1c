/*
 * Declares the function that registers action events in a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installActionEvents(Container& game);

}
