#pragma once

#include <QByteArray>
#include <optional>

namespace Quillmere {

/// Applies a JSON Patch (RFC 6902) to the text of a document; what no operation touches stays to the letter. Both must
/// be valid JSON. Gives the number of operations. Gives none, and leaves the document alone, when an operation fails,
/// when the result is too large or too deep, or when the work would keep other callers waiting.
std::optional<int> applyJsonPatch(QByteArray& document, QByteArrayView patch, qsizetype largest);

}
