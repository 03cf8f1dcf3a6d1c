#pragma once

namespace Quillmere {

class Container;

/// What lives as long as the run: the network, and whether adverts are used at all.
void installAdNetwork(Container& application);
void installAdverts(Container& game);

}
