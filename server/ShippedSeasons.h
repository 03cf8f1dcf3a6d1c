#pragma once

#include <QString>

namespace Quillmere {

/// The grades and rewards, as JSON text, of a season that the server makes by itself. The files of content/seasons/
/// take turns, the first in season 1. Throws a ContentError when one of them is not sound.
QString shippedSeason(int seasonID);

/// Why this text can't be the grades and rewards of a season. Empty when it can.
QString faultOfSeason(const QString& reward);

}
