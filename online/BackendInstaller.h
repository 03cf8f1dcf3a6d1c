#pragma once

namespace Quillmere {

class Container;

/// What talks to the game backend, and the player's account there.
/// Needs the device's storage, its game services, the HTTP client and the routines.
void installBackend(Container& container);

}
