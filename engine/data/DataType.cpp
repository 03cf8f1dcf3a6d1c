/*
 * Translates values to JSON and back, with one description for each kind of type. The descriptions
 * work on untyped pointers, so a value must be of exactly the type that its description stands
 * for. Reading enters through DataType::read, which unwraps typed content and tells null from
 * other values; lists, maps and records call it again for their parts. Records describe their
 * members once, and a visitor either writes or reads them. The general form writes plain JSON,
 * while the versioned one adds layout names to records, names enumeration values and lets shared
 * objects refer to each other.
 */
#include "engine/data/DataType.h"

#include "engine/data/EnumNames.h"
#include "engine/data/JsonReader.h"
#include "engine/data/JsonWriter.h"
#include "engine/data/Members.h"
#include "engine/data/SharedObjects.h"
#include "engine/data/StringSerializationAPI.h"
#include "engine/device/Log.h"
#include "engine/time/DateTime.h"

#include <cstring>
#include <limits>

namespace Quillmere {

namespace {

// No map of the game is larger. Larger ones are refused, for look-ups in an OrderedMap walk all entries.
constexpr std::size_t MostEntries = 10000;

/// The game writes no null into the lists and maps of its records. Among shared objects it is left out.
void warnOfNull(const JsonReader& entry) {
    if (entry.form == JsonForm::Versioned && entry.json.isNull()) Log::warning("A list or map has a null for an entry");
}

// The cast is unchecked, so T must be the type that the caller's pointer really points to.
template<class T>
const T& as(const void* value) {
    return *static_cast<const T*>(value);
}
template<class T>
T& as(void* value) {
    return *static_cast<T*>(value);
}

class BooleanType final : public DataType {
    const char* typeName() const override { return "System.Boolean"; }
    void write(const void* value, JsonWriter& to) const override { to.boolean(as<bool>(value)); }
    void readValue(void* value, const JsonReader& from) const override {
        const bool* read = std::get_if<bool>(&from.json.value);
        // The reader's expected() must not return, for the pointer is used right after it. The
        // other types rely on this too.
        if (!read) from.expected("a boolean");
        as<bool>(value) = *read;
    }
};

/// The whole number at this place; 5.0 is one.
qint64 wholeNumber(const JsonReader& from, qint64 least, qint64 greatest) {
    const auto& json = from.json.value;
    const double* decimal = std::get_if<double>(&json);
    const qint64* whole = std::get_if<qint64>(&json);
    if (!whole && !decimal) from.expected("a whole number");
    // The bounds come first because a cast of a larger decimal to qint64 is undefined; they lie
    // just inside its range of about 9.22e18. The last test finds fractions: 5.5 is cut to 5,
    // which differs, while 5.0 passes.
    if (decimal && (*decimal < -9.0e18 || *decimal > 9.0e18 || *decimal != double(qint64(*decimal))))
        from.fail(QStringLiteral("%1 is no whole number in range.").arg(*decimal));
    const qint64 number = whole ? *whole : qint64(*decimal);
    // The caller's limits are narrower for an int: 3000000000 gets this far and is refused here,
    // so the caller's cast loses nothing.
    if (number < least || number > greatest) from.fail(QStringLiteral("%1 is out of range.").arg(number));
    return number;
}

QString nameOf(const RecordLayout& layout, int number) {
    // A record "Town" with the number 3 is named "Town_v3".
    return QStringLiteral("%1_v%2").arg(QLatin1StringView(layout.record)).arg(number);
}

/// Whether a newer game wrote this layout. Any other unknown name is damaged.
bool isLaterLayout(const RecordLayout& own, const QString& name) {
    // With an own layout of "Town_v3", "Town_v5" is later. "Town_v05" also gives 5, but the name
    // built from it differs, so it counts as damaged. A text without a number gives 0.
    const int number = name.section("_v", -1).toInt();
    return number > own.number && name == nameOf(own, number);
}

template<class T>
class IntegerType final : public KeyType {
    const char* typeName() const override { return sizeof(T) == 4 ? "System.Int32" : "System.Int64"; }
    void write(const void* value, JsonWriter& to) const override { to.integer(as<T>(value)); }
    void readValue(void* value, const JsonReader& from) const override {
        as<T>(value) = T(wholeNumber(from, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    }
    bool isText() const override { return false; }
    QString toName(const void* key) const override { return QString::number(as<T>(key)); }
    bool fromName(void* key, const QString& name) const override {
        bool isNumber = false;
        const qint64 number = name.toLongLong(&isNumber);
        // The key is overwritten even if the name is refused. Comparing it with the full number
        // finds what does not fit: "3000000000" changes when it is cut to an int.
        as<T>(key) = T(number);
        return isNumber && as<T>(key) == number;
    }
};

template<class T>
class NumberType final : public DataType {
    const char* typeName() const override { return sizeof(T) == 4 ? "System.Single" : "System.Double"; }
    void write(const void* value, JsonWriter& to) const override { to.number(as<T>(value)); }
    void readValue(void* value, const JsonReader& from) const override {
        const auto& json = from.json.value;
        const qint64* whole = std::get_if<qint64>(&json);
        const double* decimal = std::get_if<double>(&json);
        if (!whole && !decimal) from.expected("a number");
        // Whole numbers are accepted as well. They pass through a double, so those beyond 2^53 can
        // be rounded.
        const double number = whole ? double(*whole) : *decimal;
        // The greatest float is written in rounded digits, which read as a double are slightly above it.
        if (!std::isfinite(T(number))) from.fail(QStringLiteral("%1 is out of range.").arg(number));
        as<T>(value) = T(number);
    }
};

class TextType final : public KeyType {
    const char* typeName() const override { return "System.String"; }
    void write(const void* value, JsonWriter& to) const override {
        const auto& text = as<QString>(value);
        // Null and empty are different values here: only a null QString becomes JSON's null, and
        // an empty one is written as "".
        text.isNull() ? to.null() : to.text(text);
    }
    void readNull(void* value) const override { as<QString>(value) = QString(); }
    void readValue(void* value, const JsonReader& from) const override {
        const auto* text = std::get_if<std::string>(&from.json.value);
        if (!text) from.expected("a text");
        // An empty text must not become a null QString, which stands for JSON's null.
        as<QString>(value) = text->empty() ? QLatin1StringView("") : QString::fromStdString(*text);
    }
    bool isText() const override { return true; }
    QString toName(const void* key) const override { return as<QString>(key); }
    bool fromName(void* key, const QString& name) const override {
        as<QString>(key) = name;
        return true;
    }
};

class MomentType final : public DataType {
    const char* typeName() const override { return "System.DateTime"; }
    void write(const void* value, JsonWriter& to) const override { to.text(as<DateTime>(value).toText()); }
    void readValue(void* value, const JsonReader& from) const override {
        const auto* text = std::get_if<std::string>(&from.json.value);
        // Something other than a text and a text that is no date end in the same error.
        const auto moment = text ? DateTime::fromText(QString::fromStdString(*text)) : std::nullopt;
        if (!moment) from.expected("a date with its time");
        as<DateTime>(value) = *moment;
    }
};

/// Days are stored as their first moment, without a zone.
class DayType final : public DataType {
    void write(const void* value, JsonWriter& to) const override {
        to.text(as<QDate>(value).toString(Qt::ISODate) + "T00:00:00.0000000");
    }
    void readValue(void* value, const JsonReader& from) const override {
        const auto* text = std::get_if<std::string>(&from.json.value);
        // Only the first ten characters count, so any time or zone behind them is ignored. A
        // shorter text is no error for substr and fails as an invalid date.
        const auto day = text ? QDate::fromString(QString::fromStdString(text->substr(0, 10)), Qt::ISODate) : QDate();
        if (!day.isValid()) from.expected("a date");
        as<QDate>(value) = day;
    }
};

class AnyJsonType final : public DataType {
    void write(const void* value, JsonWriter& to) const override {
        std::visit([&](const auto& content) { write(content, to); }, as<Json>(value).value);
    }
    void readNull(void* value) const override { as<Json>(value) = {}; }
    // The whole subtree is copied as it is. Names such as "$version" within it stay ordinary
    // members.
    void readValue(void* value, const JsonReader& from) const override { as<Json>(value) = from.json; }

    void write(std::nullptr_t, JsonWriter& to) const { to.null(); }
    void write(bool value, JsonWriter& to) const { to.boolean(value); }
    void write(qint64 value, JsonWriter& to) const { to.integer(value); }
    void write(double value, JsonWriter& to) const { to.number(value); }
    void write(const std::string& text, JsonWriter& to) const { to.text(QString::fromStdString(text)); }
    void write(const Json::List& elements, JsonWriter& to) const {
        to.beginList();
        // A pointer selects the write for const void*, not the one for bool, as the language
        // prefers that conversion. So each element goes through std::visit again, to any depth.
        for (const Json& element : elements)
            write(&element, to);
        to.endList();
    }
    void write(const Json::Object& members, JsonWriter& to) const {
        to.beginObject();
        for (const JsonMember& member : members) {
            to.name(member.name);
            write(&member.value, to);
        }
        to.endObject();
    }
};

// Writes each member as it is described, so the order of the description is the order in the text.
class WrittenMembers final : public Members {
public:
    WrittenMembers(JsonWriter& to, int layout) : Members(layout), _to(to) {}

private:
    void member(const char* name, void* value, const DataType& type) override {
        _to.name(name);
        type.write(value, _to);
    }

    JsonWriter& _to;
};

class ReadMembers final : public Members {
public:
    ReadMembers(const JsonReader& from, const Json::Object& object, int layout)
        : Members(layout), _from(from), _object(object) {}

private:
    void member(const char* name, void* value, const DataType& type) override {
        // A member that the text lacks keeps the value it had, and members that the description
        // does not name are passed over. This lets a text have fewer or more members than the
        // record.
        if (const Json* json = find(name)) type.read(value, _from.member(name, *json));
    }

    /// Texts mostly list members in the order of the description: the search goes on where the last one ended.
    const Json* find(std::string_view name) {
        // For members a, b and c described in this order, each search succeeds at its first try. A
        // name that is missing costs one full round, after which _next is back where it was, so
        // the next search is quick again. For an empty object the loop does not run, and the
        // remainder by zero is never reached.
        for (std::size_t tried = 0; tried < _object.size(); ++tried) {
            const JsonMember& member = _object[_next];
            _next = (_next + 1) % _object.size();
            if (member.name == name) return &member.value;
        }
        return nullptr;
    }

    const JsonReader& _from;
    const Json::Object& _object;
    std::size_t _next = 0;
};

}

// Like those below, this description is built on first use, so static objects elsewhere can ask
// for it during their own initialisation. It is one object for the whole run, and the reference
// stays valid.
template<>
const DataType& dataType<bool>() {
    static const BooleanType type;
    return type;
}
template<>
const DataType& dataType<int>() {
    static const IntegerType<int> type;
    return type;
}
template<>
const DataType& dataType<qint64>() {
    static const IntegerType<qint64> type;
    return type;
}
template<>
const DataType& dataType<float>() {
    static const NumberType<float> type;
    return type;
}
template<>
const DataType& dataType<double>() {
    static const NumberType<double> type;
    return type;
}
template<>
const DataType& dataType<QString>() {
    static const TextType type;
    return type;
}

template<>
const DataType& dataType<Json>() {
    static const AnyJsonType type;
    return type;
}
template<>
const DataType& dataType<DateTime>() {
    static const MomentType type;
    return type;
}
template<>
const DataType& dataType<QDate>() {
    static const DayType type;
    return type;
}

void DataType::read(void* value, const JsonReader& from) const {
    // Undoes what writeTyped wraps around a value. The wrapper is opened before the test for null,
    // so a wrapped null still reaches readNull. The type's name beside the content is not looked
    // at here.
    if (from.form == JsonForm::Versioned)
        if (const Json* content = from.json.find("$content")) return read(value, from.member("$content", *content));
    from.json.isNull() ? readNull(value) : readValue(value, from);
}

// A number or text has no members that a type name could stand among, so the value moves into
// "$content". Records override this and put the name beside their members.
void DataType::writeTyped(const void* value, JsonWriter& to) const {
    to.beginObject();
    to.writeType(typeName());
    to.name("$content");
    write(value, to);
    to.endObject();
}

void EnumerationType::write(const void* value, JsonWriter& to) const {
    // Only writing depends on the form: readValue takes a number or a name in either.
    if (to.form == JsonForm::General)
        to.integer(as<int>(value));
    else
        to.text(toName(value));
}

void EnumerationType::readValue(void* value, const JsonReader& from) const {
    const auto* name = std::get_if<std::string>(&from.json.value);
    // A number is checked only for the range of an int, not for having a name in the enumeration.
    if (!name)
        as<int>(value) = int(wholeNumber(from, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
    else if (!fromName(value, QString::fromStdString(*name)))
        from.fail(QStringLiteral("\"%1\" is no %2.")
                      .arg(QString::fromStdString(*name), QLatin1StringView(_names.enumName())));
}

QString EnumerationType::toName(const void* key) const { return enumName(_names, as<int>(key)); }

bool EnumerationType::fromName(void* key, const QString& name) const {
    const auto value = enumValue(_names, name);
    // An unknown name leaves 0 in the key, so the result must be checked before the key is used.
    as<int>(key) = value.value_or(0);
    return value.has_value();
}

void ObjectType::write(const void* value, JsonWriter& to) const {
    to.beginObject();
    writeMembers(value, to);
    to.endObject();
}

void ObjectType::writeTyped(const void* value, JsonWriter& to) const {
    to.beginObject();
    writeMembers(value, to);
    to.writeType(typeName());
    to.endObject();
}

void ObjectType::writeMembers(const void* value, JsonWriter& to) const {
    const RecordLayout own = layout();
    WrittenMembers members(to, own.number);
    // One description serves both directions and therefore takes a mutable pointer. The cast is
    // harmless as long as describeMembers changes nothing itself, for WrittenMembers passes the
    // members on as const.
    describeMembers(const_cast<void*>(value), members);
    // Records without a layout name have no "$version", nor has any record in the general form.
    if (!own.record || to.form == JsonForm::General) return;
    to.name("$version");
    to.text(nameOf(own, own.number));
}

void ObjectType::readValue(void* value, const JsonReader& from) const {
    const auto* object = std::get_if<Json::Object>(&from.json.value);
    if (!object) from.expected("an object");
    // The members get the layout that the text was written in, which can be older than the current
    // one.
    ReadMembers members(from, *object, layoutOf(from));
    describeMembers(value, members);
    try {
        // Validation needs the complete record, so it runs after all members are read. What it
        // throws is reported through the reader, like a fault in the text; the value has already
        // been changed by then.
        validate(value);
    } catch (const std::exception& fault) {
        from.fail(fault.what());
    }
}

int ObjectType::layoutOf(const JsonReader& from) const {
    const RecordLayout own = layout();
    const Json* version = own.record && from.form == JsonForm::Versioned ? from.json.find("$version") : nullptr;
    // A text without a version is taken to be of the current layout.
    if (!version) return own.number;
    const auto* name = std::get_if<std::string>(&version->value);
    if (!name) from.member("$version", *version).expected("a text");
    // The names are tried from the newest down: with the current number 3, these are those ending
    // in _v3, _v2 and _v1.
    for (int number = own.number; number > 0; --number)
        if (nameOf(own, number) == QString::fromStdString(*name)) return number;
    const std::string fault =
        "There is no migration path from \"" + *name + "\" to \"" + nameOf(own, own.number).toStdString() + '"';
    // A type of its own lets callers tell the data of a newer game from damaged data.
    if (isLaterLayout(own, QString::fromStdString(*name))) throw UnknownLayout(fault);
    throw JsonError(fault);
}

void ListType::write(const void* value, JsonWriter& to) const {
    to.beginList();
    writeElements(value, to);
    to.endList();
}

void ListType::readValue(void* value, const JsonReader& from) const {
    const auto* elements = std::get_if<Json::List>(&from.json.value);
    if (!elements) from.expected("a list");
    // The list is replaced, not extended. It is cleared only once the text is known to be a list,
    // but a fault in a later element leaves it partly filled.
    clear(value);
    for (std::size_t i = 0; i < elements->size(); ++i) {
        const JsonReader element = from.element((*elements)[i], i);
        warnOfNull(element);
        readElement(value, element);
    }
}

void MapType::write(const void* value, JsonWriter& to) const {
    // JSON names are texts, so in the versioned form a map with other keys becomes a list of
    // entries, such as {"Key": 7, "Value": ...}. The general form writes the same key as the name
    // "7".
    const bool asObject = to.form == JsonForm::General || keyType().isText();
    asObject ? to.beginObject() : to.beginList();
    writeEntries(value, to);
    asObject ? to.endObject() : to.endList();
}

void MapType::writeEntry(const void* key, const DataType& valueType, const void* value, JsonWriter& to) const {
    // This condition must match the one in write, or named members would end up in a list.
    if (to.form == JsonForm::General || keyType().isText()) {
        to.name(keyType().toName(key).toUtf8());
        valueType.write(value, to);
        return;
    }
    to.beginObject();
    to.name("Key");
    keyType().write(key, to);
    to.name("Value");
    valueType.write(value, to);
    to.endObject();
}

// Both shapes are accepted whatever the form and the type of key. The size is checked before the
// map is cleared: 10000 entries pass, 10001 are refused with the old content intact.
void MapType::readValue(void* value, const JsonReader& from) const {
    const auto& json = from.json.value;
    const auto* object = std::get_if<Json::Object>(&json);
    const auto* list = std::get_if<Json::List>(&json);
    if (!object && !list) from.expected("an object");
    if ((object ? object->size() : list->size()) > MostEntries)
        from.fail(QStringLiteral("The map has too many entries."));
    clear(value);
    if (object) {
        for (const JsonMember& member : *object)
            readEntry(value, QString::fromStdString(member.name), from.member(member.name.c_str(), member.value));
        return;
    }
    for (std::size_t i = 0; i < list->size(); ++i) {
        const JsonReader entry = from.element((*list)[i], i);
        const Json* key = entry.json.find("Key");
        const Json* content = entry.json.find("Value");
        if (!key || !content) entry.fail(QStringLiteral("An entry has a \"Key\" and a \"Value\"."));
        // Keys from a list are turned into text, 7 into "7", so that both shapes go through
        // readEntry. A key held as a decimal is refused, even 7.0.
        const auto* number = std::get_if<qint64>(&key->value);
        const auto* text = std::get_if<std::string>(&key->value);
        if (!number && !text) entry.member("Key", *key).expected("a whole number");
        readEntry(value, number ? QString::number(*number) : QString::fromStdString(*text),
                  entry.member("Value", *content));
    }
}

void MapType::readEntry(void* map, const QString& name, const JsonReader& from) const {
    warnOfNull(from);
    // A name that does not fit the key type ends the whole reading instead of being skipped.
    if (!readEntryNamed(name, map, from)) from.fail(QStringLiteral("\"%1\" is no key of this map.").arg(name));
}

void OptionalType::write(const void* value, JsonWriter& to) const {
    const void* held = content(value);
    held ? contentType().write(held, to) : to.null();
}

void SharedType::write(const void* value, JsonWriter& to) const {
    const void* object = content(value);
    if (!object) return to.null();
    // The general form has no references: an object that is shared by two places is written out
    // twice.
    if (to.form == JsonForm::General) return contentType().write(object, to);
    // If the writer can refer to the object, nothing else is written. Otherwise the content
    // follows, and the object is made known as referable only after it is complete.
    if (to.refer(object)) return;
    contentType().write(object, to);
    to.referable(object);
}

void SharedType::readValue(void* value, const JsonReader& from) const {
    // With a store of shared objects, the store decides which object is meant. Without one, each
    // place gets a new object of its own, which is set only after it was read, so a fault keeps
    // the old one.
    if (from.shared) return set(value, from.shared->read(*this, from));
    const auto object = make();
    contentType().read(object.get(), from);
    set(value, object);
}

void OptionalType::readValue(void* value, const JsonReader& from) const {
    // Null does not get here, as read has sent it to readNull. The content is made first and then
    // filled in place.
    contentType().read(makeContent(value), from);
}

}
