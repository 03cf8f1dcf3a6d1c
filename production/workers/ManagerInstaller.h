/*
 * Declares the function that registers the manager services in a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installManagers(Container& game);

}
