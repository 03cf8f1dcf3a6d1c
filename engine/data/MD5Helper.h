#pragma once

#include <QString>

namespace Quillmere {

/// MD5 digests in the forms that other services expect. They are no protection against attackers.
namespace MD5Hash {

/// 32 lower-case hexadecimal digits, of the text's UTF-8 bytes.
QString GenerateString(const QString& text);
/// The absolute value of the digest's first four bytes as an int. The lowest int has none and stays negative.
int GenerateInt(const QString& text);

}

namespace MD5Helper {

/// As GenerateString, but each character outside ASCII counts as "?".
QString CalculateHash(const QString& text);

}

}
