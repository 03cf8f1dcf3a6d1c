#pragma once

namespace Quillmere {

class Container;

/// Binds the services for the player's account and the save document at the game backend. Needs the device, its storage
/// and game services, the HTTP client and the routines.
void installBackend(Container& container);

}
