#pragma once

namespace Quillmere {

class Container;

/// Binds all records of the game and what saves them. A RemoteSaveLoadService is bound below, and has loaded its
/// document before one of them is asked for.
void installRecords(Container& game);

}
