#pragma once

namespace Quillmere {

class Container;

/// Binds all records of the game and what saves them. The container or a parent must bind a RemoteSaveLoadService,
/// which must have loaded its document before the first record is used.
void installRecords(Container& game);

}
