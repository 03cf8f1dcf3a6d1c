/*
 * Reads JSON text tolerantly and converts the values found in it. LooseReader goes through the
 * text once, and its steps take what they consume from the front of one shared view, so the order
 * of calls is the order of the text. The accessors find a member or an element and often convert
 * it by way of textForm. The JsonObject and JsonArray functions answer a default when a conversion
 * fails, while the JsonTable functions end in refuseCast.
 */
#include "devtools/library/JsonWorkaround.h"

#include "engine/data/GeneralForm.h"

#include <QLocale>

#include <cmath>
#include <unordered_map>

namespace Quillmere::JsonWorkaround {

namespace {

class LooseReader {
public:
    explicit LooseReader(QStringView text) : _rest(text) {}

    Json value(int depth = 0) {
        // Dropping the rest of the text stops every level: each enclosing object or list finds no
        // closing sign and becomes null, and so does the whole result.
        if (depth > DeepestNesting) _rest = {};
        if (!hasMore()) return {};
        if (skip('{')) return object(depth);
        if (skip('[')) return list(depth);
        if (skip('"')) {
            const auto characters = text();
            return characters ? Json{*characters} : Json();
        }
        const QStringView token = word();
        if (token == u"true" || token == u"false") return {token == u"true"};
        return !token.isEmpty() && (token.front().isDigit() || token.front() == '-') ? number(token) : Json();
    }

private:
    // Bounds the recursion, which long runs of opening brackets could otherwise drive until the
    // stack is used up. The outermost value has depth 0, so 101 nested lists can be read, but an
    // element inside the innermost one voids the result.
    static constexpr int DeepestNesting = 100;

    Json object(int depth) {
        Json::Object members;
        // Maps a name to its index in members, so a repeated name replaces the earlier value in
        // its place: in {"a":1,"b":true,"a":2} the second a finds index 0, and 1 becomes 2.
        std::unordered_map<std::string, std::size_t> places;
        while (!skip('}')) {
            if (skip(',')) continue;
            const auto name = skip('"') ? text() : std::nullopt;
            // The reading position stays at the failure. In [{"a" 1}] the object becomes null in
            // front of the 1, the list reads that 1 as its next element, meets the closing brace
            // and becomes null too.
            if (!name || !skip(':')) return {};
            const auto [place, isNew] = places.emplace(*name, members.size());
            if (isNew) members.push_back({*name, {}});
            members[place->second].value = value(depth + 1);
        }
        return {std::move(members)};
    }

    Json list(int depth) {
        Json::List elements;
        while (!skip(']')) {
            if (skip(',')) continue;
            // value does not consume these two signs and would return null for them again and
            // again, so the loop could not end without this check.
            if (!hasMore() || _rest.front() == '}' || _rest.front() == ':') return {};
            elements.push_back(value(depth + 1));
        }
        return {std::move(elements)};
    }

    /// Reads a text after its opening quote. No value when the closing quote is missing.
    std::optional<std::string> text() {
        QString characters;
        while (!_rest.isEmpty()) {
            const QChar character = take(1).front();
            if (character == '"') return characters.toStdString();
            characters += character == '\\' ? escaped() : QString(character);
        }
        return std::nullopt;
    }

    /// Reads an escape sequence after its backslash. An unknown one is dropped.
    QString escaped() {
        const QStringView sign = take(1);
        if (sign == u"u") {
            bool isNumber = false;
            // The digits are taken only when they form a number. Otherwise just the backslash and
            // the u are lost, and the following characters count as ordinary text.
            const ushort unit = _rest.left(4).toUShort(&isNumber, 16);
            return isNumber && take(4).size() == 4 ? QString(QChar(unit)) : QString();
        }
        // The two strings run in parallel: n has index 5 in the first, and index 5 of the second
        // is the line feed. An empty sign, at the end of the text, is handled apart because a
        // search for it would answer 0.
        const qsizetype place = sign.isEmpty() ? -1 : QStringView(u"\"\\/bfnrt").indexOf(sign);
        return place < 0 ? QString() : QString(QChar(u"\"\\/\b\f\n\r\t"[place]));
    }

    // A token that cannot be converted gives a zero of its own kind: 12x and 99999999999999999999
    // give a whole 0, while 1e999 overflows to infinity and gives 0.0.
    static Json number(QStringView token) {
        if (!token.contains('.') && !token.contains('e', Qt::CaseInsensitive)) return {qint64(token.toLongLong())};
        const double floating = token.toDouble();
        return {std::isfinite(floating) ? floating : 0.0};
    }

    QStringView word() {
        const auto end = std::ranges::find_if(
            _rest, [](QChar character) { return character.isSpace() || QStringView(u"{}[],:\"").contains(character); });
        return take(end - _rest.begin());
    }

    bool hasMore() {
        while (!_rest.isEmpty() && _rest.front().isSpace())
            take(1);
        return !_rest.isEmpty();
    }
    bool skip(char16_t sign) { return hasMore() && _rest.front() == sign && !take(1).isEmpty(); }
    QStringView take(qsizetype count) {
        const QStringView taken = _rest.left(count);
        _rest = _rest.sliced(taken.size());
        return taken;
    }

    QStringView _rest;
};

template<class Kind>
bool is(const Json& json) {
    return std::holds_alternative<Kind>(json.value);
}

template<class Kind>
Json ifKind(const Json& json) {
    return is<Kind>(json) ? json : Json();
}

[[noreturn]] void refuseCast(const Json& json) {
    throw JsonError(std::string("The value cannot be cast: it is ") + json.kindName() + '.');
}

template<class Kind>
std::optional<Kind> cast(const Json& json) {
    if (json.isNull()) return std::nullopt;
    if (!is<Kind>(json)) refuseCast(json);
    return std::get<Kind>(json.value);
}

// The common form that conversions start from. A text comes without quotes, and a floating-point
// number with the fewest digits that read back as the same value. Missing and null values give an
// empty text.
QString textForm(const Json* json) {
    if (!json || json->isNull()) return {};
    if (const auto* text = std::get_if<std::string>(&json->value)) return QString::fromStdString(*text);
    if (const auto* flag = std::get_if<bool>(&json->value)) return *flag ? "True" : "False";
    if (const auto* number = std::get_if<double>(&json->value))
        return QString::number(*number, 'g', QLocale::FloatingPointShortest);
    return encode(*json);
}

bool meansTrue(const QString& text) { return text.toLower() == "true" || text == "1"; }

// Has to precede a cast to int, which is undefined for a double outside the range. NaN fails both
// comparisons and is refused as well.
bool fits32Bits(double number) {
    return number >= std::numeric_limits<int>::min() && number <= std::numeric_limits<int>::max();
}

const Json* memberOf(const Json& object, const QString& key) { return object.find(key.toStdString()); }

const Json& required(const Json& object, const QString& key) {
    if (const Json* member = memberOf(object, key)) return *member;
    throw std::out_of_range("There is no entry " + key.toStdString());
}

const Json* elementOf(const Json& list, int index) {
    const auto* elements = std::get_if<Json::List>(&list.value);
    return elements && index >= 0 && index < std::ssize(*elements) ? &(*elements)[std::size_t(index)] : nullptr;
}

}

Json decode(const QString& text) { return LooseReader(text).value(); }

Json Decode(const QString& text) {
    Json value = decode(text);
    return is<Json::Object>(value) || is<Json::List>(value) ? value : Json();
}

std::optional<QString> DecodeString(const QString& text) {
    const Json value = decode(text);
    return is<std::string>(value) ? std::optional(textForm(&value)) : std::nullopt;
}

std::optional<double> DecodeDouble(const QString& text) { return cast<double>(decode(text)); }
std::optional<bool> DecodeBool(const QString& text) { return cast<bool>(decode(text)); }

QString encode(const Json& value) { return QString::fromUtf8(toJson(value)); }

void JsonObject::SetValue(Json& object, const QString& key, Json value) {
    if (Contains(object, key)) throw JsonError("Object already contains key!");
    // A null value becomes an object with its first member. The check for the key comes earlier,
    // so a refusal leaves the object unchanged.
    if (object.isNull()) object.value = Json::Object();
    std::get<Json::Object>(object.value).push_back({key.toStdString(), std::move(value)});
}

bool JsonObject::Contains(const Json& object, const QString& key) { return memberOf(object, key); }

int JsonObject::GetInt(const Json& object, const QString& key) {
    const double number = std::trunc(GetDouble(object, key));
    return fits32Bits(number) ? int(number) : 0;
}

double JsonObject::GetDouble(const Json& object, const QString& key) { return GetString(object, key).toDouble(); }
bool JsonObject::GetBool(const Json& object, const QString& key) { return meansTrue(GetString(object, key)); }
QString JsonObject::GetString(const Json& object, const QString& key) { return textForm(memberOf(object, key)); }
Json JsonObject::GetObject(const Json& object, const QString& key) {
    return ifKind<Json::Object>(required(object, key));
}
Json JsonObject::GetArray(const Json& object, const QString& key) { return ifKind<Json::List>(required(object, key)); }

int JsonArray::GetInt(const Json& list, int index) { return GetString(list, index).toInt(); }
double JsonArray::GetDouble(const Json& list, int index) { return GetString(list, index).toDouble(); }
bool JsonArray::GetBool(const Json& list, int index) { return meansTrue(GetString(list, index)); }
QString JsonArray::GetString(const Json& list, int index) { return textForm(elementOf(list, index)); }
// Encoding and decoding again lets an object and a text that contains one take the same path. A
// missing element gives an empty text and therefore null, not an exception.
Json JsonArray::GetObject(const Json& list, int index) { return ifKind<Json::Object>(decode(GetString(list, index))); }
Json JsonArray::GetArray(const Json& list, int index) { return ifKind<Json::List>(decode(GetString(list, index))); }

bool JsonTable::IsTable(const Json& table, const QString& key) { return is<Json::Object>(required(table, key)); }
bool JsonTable::IsArray(const Json& table, const QString& key) { return is<Json::List>(required(table, key)); }

Json JsonTable::GetSubtable(const Json& table, const QString& key) {
    const auto members = cast<Json::Object>(required(table, key));
    return members ? Json{*members} : Json();
}

Json JsonTable::ToArray(const Json& table, const QString& key) {
    const auto elements = cast<Json::List>(required(table, key));
    return elements ? Json{*elements} : Json();
}

int JsonTable::ToInt(const Json& table, const QString& key) {
    const Json& entry = required(table, key);
    bool fits = true;
    const double number = is<std::string>(entry) ? textForm(&entry).toInt(&fits) : std::nearbyint(ToDouble(table, key));
    if (!fits || !fits32Bits(number)) refuseCast(entry);
    return int(number);
}

double JsonTable::ToDouble(const Json& table, const QString& key) {
    const Json& entry = required(table, key);
    // cast gives no value for null, which so becomes 0, and true becomes 1. Neither reaches the
    // text conversion below, which would refuse them.
    if (entry.isNull() || is<bool>(entry)) return cast<bool>(entry).value_or(false);
    bool isNumber = false;
    const double number = textForm(&entry).toDouble(&isNumber);
    if (!isNumber) refuseCast(entry);
    return number;
}

bool JsonTable::ToBoolean(const Json& table, const QString& key) {
    const Json& entry = required(table, key);
    if (!is<std::string>(entry)) return ToDouble(table, key) != 0;
    const QString text = textForm(&entry).trimmed().toLower();
    if (text != "true" && text != "false") refuseCast(entry);
    return text == "true";
}

QString JsonTable::ToString(const Json& table, const QString& key) {
    const Json& entry = required(table, key);
    if (is<Json::Object>(entry) || is<Json::List>(entry)) refuseCast(entry);
    return textForm(&entry);
}

QString JsonTable::ToJson(const Json& table, const QString& key) {
    const Json& entry = required(table, key);
    const bool isSmallInteger = is<qint64>(entry) && fits32Bits(ToDouble(table, key));
    return is<Json::Object>(entry) || is<std::string>(entry) || is<bool>(entry) || isSmallInteger ? encode(entry) : "";
}

}
