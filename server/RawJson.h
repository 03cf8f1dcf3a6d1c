#pragma once

#include <QByteArray>
#include <QByteArrayView>
#include <optional>

namespace Quillmere {

/// Whether the text is JSON by the standard, and nested no deeper than games can read. Qt's parser accepts more.
bool isStandardJson(QByteArrayView text);

// Stored JSON must be returned unchanged, down to numbers such as 5.0 and the order of members. These functions
// therefore work on the text itself, which must already be valid JSON.

/// A member of an object, or an element of a list.
struct RawEntry {
    /// The member's name as written between its quotes, with escapes. Null for an element of a list.
    QByteArrayView name;
    QByteArrayView value;
    /// Everything between the commas or brackets around the entry.
    QByteArrayView whole;
};

/// Iterates over the entries of an object or a list. Other values have none.
class RawEntries {
public:
    explicit RawEntries(QByteArrayView json);

    std::optional<RawEntry> next();

private:
    QByteArrayView _rest;
};

/// The text of a member's value, as written in the object. Null when there is no such member.
QByteArrayView rawMember(QByteArrayView object, QByteArrayView name);

/// The unescaped characters of a JSON string in UTF-8. No value for other kinds.
std::optional<QByteArray> rawText(QByteArrayView value);

/// The object with a member replaced, or added at its end.
QByteArray withRawMember(QByteArray object, QByteArrayView name, QByteArrayView value);

}
