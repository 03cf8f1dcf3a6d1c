#pragma once

#include "engine/data/Json.h"

#include <QString>
#include <optional>

/// Reads JSON that may be malformed: the parser never fails, and the accessors return defaults.
namespace Quillmere::JsonWorkaround {

/// Parses a text. Unreadable parts become null. Commas may be missing or doubled, and what follows the first value is
/// ignored.
Json decode(const QString& text);
/// Null unless it is an object or a list.
Json Decode(const QString& text);
std::optional<QString> DecodeString(const QString& text);
/// No value for null. Values of another kind throw a JsonError, also 5 in place of a floating-point value.
std::optional<double> DecodeDouble(const QString& text);
std::optional<bool> DecodeBool(const QString& text);

QString encode(const Json& value);

/// These functions convert the member's text form. They return 0, false or an empty text when that fails or when there
/// is no such member.
namespace JsonObject {

/// Throws when the key is there already.
void SetValue(Json& object, const QString& key, Json value);
bool Contains(const Json& object, const QString& key);
/// A floating-point value is truncated.
int GetInt(const Json& object, const QString& key);
double GetDouble(const Json& object, const QString& key);
bool GetBool(const Json& object, const QString& key);
QString GetString(const Json& object, const QString& key);
/// Null for another kind. Both throw when there is no such member.
Json GetObject(const Json& object, const QString& key);
Json GetArray(const Json& object, const QString& key);

}

/// Reads the elements of a list.
namespace JsonArray {

/// 0 for a floating-point value.
int GetInt(const Json& list, int index);
double GetDouble(const Json& list, int index);
bool GetBool(const Json& list, int index);
QString GetString(const Json& list, int index);
/// The element may also be a text that contains JSON.
Json GetObject(const Json& list, int index);
Json GetArray(const Json& list, int index);

}

/// These convert the member, and throw when it is absent or cannot be converted. Null is 0, false or the empty text.
namespace JsonTable {

bool IsTable(const Json& table, const QString& key);
bool IsArray(const Json& table, const QString& key);
Json GetSubtable(const Json& table, const QString& key);
Json ToArray(const Json& table, const QString& key);
/// Rounds to the nearest whole number, and halves to the even one.
int ToInt(const Json& table, const QString& key);
double ToDouble(const Json& table, const QString& key);
bool ToBoolean(const Json& table, const QString& key);
QString ToString(const Json& table, const QString& key);
/// The JSON text of an object, a text, a boolean or a whole number within 32 bits. An empty text for other values.
QString ToJson(const Json& table, const QString& key);

}

}
