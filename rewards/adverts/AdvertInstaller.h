#pragma once

namespace Quillmere {

class Container;

/// Binds the services that exist for the whole run: the advert network, and the setting whether adverts are used at
/// all.
void installAdNetwork(Container& application);
void installAdverts(Container& game);

}
