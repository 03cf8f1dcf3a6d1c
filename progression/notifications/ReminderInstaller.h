#pragma once

namespace Quillmere {

class Container;

/// The notifications that the device shows while the game is not played.
void installReminders(Container& game);

}
