/*
 * Declares the function that adds the producer purchase service to a container.
 */
#pragma once

namespace Quillmere {

class Container;

void installOffers(Container& game);

}
