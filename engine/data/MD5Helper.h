#pragma once

#include <QString>

namespace Quillmere {

/// MD5 digests as other parties expect them. They prove nothing against an attacker.
namespace MD5Hash {

/// 32 lower-case hexadecimal digits, of the text's UTF-8 bytes.
QString GenerateString(const QString& text);
/// The digest's first four bytes as a number without its sign, but for the one number that has no positive twin.
int GenerateInt(const QString& text);

}

namespace MD5Helper {

/// As GenerateString, but each character outside ASCII counts as "?".
QString CalculateHash(const QString& text);

}

}
