#pragma once

#include "engine/data/Json.h"

#include <QString>
#include <optional>

/// JSON for texts that cannot be relied on: a reader that never fails, and accessors that answer a default.
namespace Quillmere::JsonWorkaround {

/// What cannot be read is null. Commas may be missing or doubled, and what follows the first value is ignored.
Json decode(const QString& text);
/// Null unless it is an object or a list.
Json Decode(const QString& text);
std::optional<QString> DecodeString(const QString& text);
/// None for null; any other kind is a JsonError, and 5 is no floating value.
std::optional<double> DecodeDouble(const QString& text);
std::optional<bool> DecodeBool(const QString& text);

QString encode(const Json& value);

/// These read the member's text form; 0, false or the empty text where that fails or there is no such member.
namespace JsonObject {

/// Throws when the key is there already.
void SetValue(Json& object, const QString& key, Json value);
bool Contains(const Json& object, const QString& key);
/// A floating value is cut.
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

/// A floating value gives 0.
int GetInt(const Json& list, int index);
double GetDouble(const Json& list, int index);
bool GetBool(const Json& list, int index);
QString GetString(const Json& list, int index);
/// Also from an element that is a text holding JSON.
Json GetObject(const Json& list, int index);
Json GetArray(const Json& list, int index);

}

/// These convert the member, and throw when it is absent or cannot be converted. Null is 0, false or the empty text.
namespace JsonTable {

bool IsTable(const Json& table, const QString& key);
bool IsArray(const Json& table, const QString& key);
Json GetSubtable(const Json& table, const QString& key);
Json ToArray(const Json& table, const QString& key);
/// Rounds halves to the even neighbour.
int ToInt(const Json& table, const QString& key);
double ToDouble(const Json& table, const QString& key);
bool ToBoolean(const Json& table, const QString& key);
QString ToString(const Json& table, const QString& key);
/// Of an object, a text, a boolean or a whole number within 32 bits; else the empty text.
QString ToJson(const Json& table, const QString& key);

}

}
