#pragma once

namespace Quillmere {

class Container;

/// Binds the services of this room that every screen shares: keys, popups, notifications, views, sounds and flights.
void installInterface(Container& game);

}
