/*
 * Changes a JSON document by cutting and inserting bytes in its text, so that untouched parts keep
 * their spelling. applyJsonPatch() lets a PatchedText work on a copy, one operation after the
 * other; each path is resolved to a view into the current text, and splice() replaces that view. A
 * failed condition throws Misfit, which ends the whole patch, and the caller's document is
 * assigned only after the last check. Scanning, parsing and copying draw on one budget of effort.
 */
#include "server/JsonPatch.h"

#include "server/RawJson.h"

#include <QList>
#include <nlohmann/json.hpp>

namespace Quillmere {

namespace {

struct Misfit {};

void require(bool condition) {
    if (!condition) throw Misfit();
}

/// The path from the document to a value.
using JsonPointer = QByteArrayList;

// An empty text gives an empty list, which means the whole document. "/a/b" splits into "", "a"
// and "b", and the first piece is dropped. "/" names a member whose name is empty.
JsonPointer pointerOf(QByteArrayView operation, QByteArrayView member) {
    const auto text = rawText(rawMember(operation, member));
    require(text && (text->isEmpty() || text->startsWith('/')));
    JsonPointer pointer = text->split('/').mid(1);
    // ~1 must be replaced before ~0. "~01" stands for "~1"; in the other order it would become
    // "/".
    for (QByteArray& name : pointer)
        name.replace("~1", "/").replace("~0", "~");
    return pointer;
}

QByteArrayView valueOf(QByteArrayView operation) {
    const QByteArrayView value = rawMember(operation, "value");
    // A missing value is a null view and is refused. The JSON value null is a text of four
    // characters and passes.
    require(!value.isNull());
    return value;
}

bool isNamed(const RawEntry& member, const QByteArray& name) {
    return member.name.contains('\\') ? rawText('"' + member.name.toByteArray() + '"') == name : member.name == name;
}

/// Applies operations to the text itself, for a parsed tree would need fifty times the memory.
class PatchedText {
public:
    PatchedText(QByteArray text, qsizetype largest) : _text(std::move(text)), _largest(largest) {}

    void apply(QByteArrayView operation) {
        // A missing operation becomes an empty text, matches none of the names and is refused
        // below.
        const QByteArray op = rawText(rawMember(operation, "op")).value_or(QByteArray());
        const JsonPointer path = pointerOf(operation, "path");
        if (op == "add") return add(path, valueOf(operation));
        if (op == "remove") return remove(path);
        if (op == "replace") return splice(find(path), valueOf(operation));
        if (op == "test") return test(find(path), valueOf(operation));

        require(op == "copy" || op == "move");
        const JsonPointer from = pointerOf(operation, "from");
        // A copy, since remove() and add() change the text that the view points into.
        const QByteArray value = find(from).toByteArray();
        if (op == "move") {
            // A value cannot be moved into itself: from /l to /l/0 is refused. Moving it to its
            // own place is allowed.
            require(path.size() <= from.size() || path.first(from.size()) != from);
            remove(from);
        }
        add(path, value);
    }

    const QByteArray& text() const { return _text; }

private:
    /// An existing entry, or the place for a new one.
    struct Slot {
        std::optional<RawEntry> entry;
        /// Whether a new entry of this name may go behind the last one.
        bool isAtEnd = false;
    };

    Slot slotOf(QByteArrayView container, const QByteArray& name) {
        const bool isObject = container.startsWith('{');
        require(isObject || container.startsWith('['));
        // Accepts an index only in its usual spelling. "01" reads as 1, which is written "1", so
        // it becomes -1 and matches no entry; so does "-".
        const qsizetype wanted = QByteArray::number(name.toLongLong()) == name ? name.toLongLong() : -1;
        qsizetype index = 0;
        for (RawEntries entries(container); const auto entry = entries.next(); ++index) {
            constexpr qsizetype effortOfAnEntry = 16, effortOfDecoding = 16;
            // The fixed share makes many tiny entries count too. An entry of 10 bytes costs 26, or
            // 416 when its name has to be decoded.
            spend((entry->whole.size() + effortOfAnEntry) * (entry->name.contains('\\') ? effortOfDecoding : 1));
            if (isObject ? isNamed(*entry, name) : index == wanted) return {entry};
        }
        // After the loop `index` is the number of entries, so the index just behind the last one
        // may be added, but none further on.
        return {std::nullopt, isObject || name == "-" || index == wanted};
    }

    // The view is valid until the next splice(). Each step but the last must lead to an object or
    // an array, or slotOf() refuses it.
    QByteArrayView find(const JsonPointer& path) {
        QByteArrayView value = _text;
        for (const QByteArray& name : path) {
            const Slot slot = slotOf(value, name);
            require(slot.entry.has_value());
            value = slot.entry->value;
        }
        return value;
    }

    void add(const JsonPointer& path, QByteArrayView value) {
        if (path.isEmpty()) return splice(_text, value);
        const QByteArrayView container = find(path.first(path.size() - 1));
        const Slot slot = slotOf(container, path.last());
        const bool isObject = container.startsWith('{');
        if (slot.entry && isObject) return splice(slot.entry->value, value);
        // Adding to an array moves the later entries back: the empty view at the start of the
        // entry marks the place, and 0 added at /l/0 turns [1] into [0,1].
        if (slot.entry) return splice(slot.entry->whole.first(0), value.toByteArray() + ',');

        require(slot.isAtEnd);
        // Behind the opening bracket, an empty container has nothing but blanks and the closing
        // one, so its first entry gets no comma.
        QByteArray entry = container.sliced(1).trimmed().size() > 1 ? "," : "";
        if (isObject) entry += QByteArray::fromStdString(nlohmann::json(path.last().toStdString()).dump()) + ':';
        // An empty view just before the closing bracket.
        splice(container.last(1).first(0), entry.append(value));
    }

    void remove(const JsonPointer& path) {
        require(!path.isEmpty());
        const Slot slot = slotOf(find(path.first(path.size() - 1)), path.last());
        require(slot.entry.has_value());
        const char *begin = slot.entry->whole.begin(), *end = slot.entry->whole.end();
        // One comma goes with the entry, the one behind it or, for the last entry, the one before
        // it. An only entry has neither. Reading *end is possible because at least the closing
        // bracket follows.
        if (*end == ',')
            ++end;
        else if (begin[-1] == ',')
            --begin;
        splice({begin, end}, {});
    }

    /// Compares two values, whatever the order of their members.
    void test(QByteArrayView found, QByteArrayView expected) {
        constexpr qsizetype effortOfParsing = 64;
        // Parsing builds trees, so each byte counts 64 times; with the full budget both values
        // together may have 512 KiB.
        spend((found.size() + expected.size()) * effortOfParsing);
        require(nlohmann::json::parse(found.begin(), found.end()) ==
                nlohmann::json::parse(expected.begin(), expected.end()));
    }

    /// Replaces a part of the text. `old` must be a view into it.
    void splice(QByteArrayView old, QByteArrayView replacement) {
        // Checked before the change, so the text never grows beyond the limit, not even between
        // two operations.
        require(_text.size() - old.size() + replacement.size() <= _largest);
        spend(_text.size() / 8 + replacement.size());
        _text.replace(old.data() - _text.constData(), old.size(), replacement);
    }

    void spend(qsizetype effort) { require((_effortLeft -= effort) >= 0); }

    QByteArray _text;
    const qsizetype _largest;
    /// The number of bytes that may still be scanned.
    qsizetype _effortLeft = 32 * 1024 * 1024;
};

}

std::optional<int> applyJsonPatch(QByteArray& document, QByteArrayView patch, qsizetype largest) try {
    require(patch.startsWith('['));
    PatchedText patched(document, largest);
    int count = 0;
    for (RawEntries operations(patch); const auto operation = operations.next(); ++count)
        patched.apply(operation->value);
    // Valid pieces can still add up to a document that is nested too deeply.
    require(isStandardJson(patched.text()));
    document = patched.text();
    return count;
} catch (const Misfit&) {
    return std::nullopt;
}

}
