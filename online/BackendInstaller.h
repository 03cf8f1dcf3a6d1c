#pragma once

namespace Quillmere {

class Container;

/// What talks to the game backend: the player's account and the save document.
/// Needs the device, its storage and game services, the HTTP client and the routines.
void installBackend(Container& container);

}
