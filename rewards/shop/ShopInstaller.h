#pragma once

namespace Quillmere {

class Container;

/// Binds the services that exist for the whole run: the store and its catalogue.
void installStore(Container& application);
void installShop(Container& game);

}
