#pragma once

#include <QByteArray>
#include <optional>

namespace Quillmere {

/// Applies a JSON Patch (RFC 6902) to the text of a document; the rest of the text is not changed. Both must be valid
/// JSON. Returns the number of operations. Returns no value, and does not change the document, when an operation fails,
/// when the result is too large or too deeply nested, or when the work would keep other callers waiting.
std::optional<int> applyJsonPatch(QByteArray& document, QByteArrayView patch, qsizetype largest);

}
