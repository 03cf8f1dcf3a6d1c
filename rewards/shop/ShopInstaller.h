#pragma once

namespace Quillmere {

class Container;

/// What lives as long as the run: the store and its catalogue.
void installStore(Container& application);
void installShop(Container& game);

}
