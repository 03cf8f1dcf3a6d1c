#pragma once

#include <QByteArray>
#include <QByteArrayView>
#include <optional>

namespace Quillmere {

/// Whether the text is JSON by the standard, and nested no deeper than games can read. Qt's parser lets more pass.
bool isStandardJson(QByteArrayView text);

// What players and designers store must come back to the letter, down to 5.0 and the order of members.
// These work on the text itself, which must be valid JSON already.

/// A member of an object, or an element of a list.
struct RawEntry {
    /// As it stands between its quotes. Null in a list.
    QByteArrayView name;
    QByteArrayView value;
    /// Everything between the commas or brackets around the entry.
    QByteArrayView whole;
};

/// Goes through an object or a list once. Other values have no entries.
class RawEntries {
public:
    explicit RawEntries(QByteArrayView json);

    std::optional<RawEntry> next();

private:
    QByteArrayView _rest;
};

/// The text of an object's member as it stands there, or null when it has none.
QByteArrayView rawMember(QByteArrayView object, QByteArrayView name);

/// What a JSON text says, in UTF-8. None for any other value.
std::optional<QByteArray> rawText(QByteArrayView value);

/// The object with a member replaced, or added at its end.
QByteArray withRawMember(QByteArray object, QByteArrayView name, QByteArrayView value);

}
