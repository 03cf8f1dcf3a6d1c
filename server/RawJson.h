#pragma once

#include <QByteArray>
#include <QByteArrayView>

namespace Quillmere {

// What players and designers store must come back to the letter, down to 5.0 and the order of members.
// These work on the text itself, which must be valid JSON already.

/// The text of an object's member as it stands there, or null when it has none.
QByteArrayView rawMember(QByteArrayView object, QByteArrayView name);

/// The object with a member replaced, or added at its end.
QByteArray withRawMember(QByteArray object, QByteArrayView name, QByteArrayView value);

}
