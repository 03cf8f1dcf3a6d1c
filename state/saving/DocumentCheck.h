#pragma once

#include <QStringList>

namespace Quillmere {

struct LocalData;

/// Whether a newer version of the game has saved some record of this document in a layout that this one does not know.
/// This version can neither open nor save such a game.
bool isFromNewerGame(const LocalData& document);

/// The keys of the records that are no JSON, or not of their kind.
QStringList unreadableRecords(const LocalData& document);

}
