#pragma once

#include <QMetaEnum>
#include <QString>

#include <memory>
#include <optional>

class QDate;

namespace Quillmere {

class DateTime;
struct Json;
class JsonReader;
class JsonWriter;
class Members;

/// How the values of one C++ type are read and written. The work is done once for all types, in the source file;
/// the templates below only reach into objects and containers.
class DataType {
public:
    /// JSON's null leaves the value as it is, unless the type has a "none" of its own.
    void read(void* value, const JsonReader& from) const;
    virtual void write(const void* value, JsonWriter& to) const = 0;
    /// Writes the value with the name of its type, for readers that cannot know it.
    virtual void writeTyped(const void* value, JsonWriter& to) const;
    /// The name of this type in JSON texts.
    virtual const char* typeName() const { return nullptr; }

protected:
    ~DataType() = default;

private:
    virtual void readNull(void*) const {}
    virtual void readValue(void* value, const JsonReader& from) const = 0;
};

/// The layout of a saved record. A record that is stored in another way than before gets the next number; its
/// description then says what older layouts had otherwise.
struct RecordLayout {
    const char* record;
    int number;
};

/// The one description of a C++ type.
template<class T>
const DataType& dataType();

template<>
const DataType& dataType<bool>();
template<>
const DataType& dataType<int>();
template<>
const DataType& dataType<qint64>();
template<>
const DataType& dataType<float>();
template<>
const DataType& dataType<double>();
template<>
const DataType& dataType<QString>();
template<>
const DataType& dataType<DateTime>();
template<>
const DataType& dataType<QDate>();
/// A JSON value that is kept as it is, to be read later as the type that it holds.
template<>
const DataType& dataType<Json>();

/// A type whose values can be the keys of a map.
class KeyType : public DataType {
public:
    /// Whether values of this type are written as texts outside of maps, too.
    virtual bool isText() const = 0;
    virtual QString toName(const void* key) const = 0;
    virtual bool fromName(void* key, const QString& name) const = 0;
};

class EnumerationType final : public KeyType {
public:
    explicit EnumerationType(QMetaEnum names) : _names(names) {}
    void write(const void* value, JsonWriter& to) const override;
    bool isText() const override { return true; }
    QString toName(const void* key) const override;
    bool fromName(void* key, const QString& name) const override;

private:
    void readValue(void* value, const JsonReader& from) const override;

    QMetaEnum _names;
};

class ObjectType : public DataType {
public:
    void write(const void* value, JsonWriter& to) const override;
    void writeTyped(const void* value, JsonWriter& to) const override;

private:
    void readValue(void* value, const JsonReader& from) const override;
    void writeMembers(const void* value, JsonWriter& to) const;
    int layoutOf(const JsonReader& from) const;
    virtual void describeMembers(void* object, Members& members) const = 0;
    virtual void validate(const void* object) const = 0;
    virtual RecordLayout layout() const { return {}; }
};

class ListType : public DataType {
public:
    void write(const void* value, JsonWriter& to) const override;

private:
    void readValue(void* value, const JsonReader& from) const override;
    virtual void clear(void* list) const = 0;
    virtual void readElement(void* list, const JsonReader& from) const = 0;
    virtual void writeElements(const void* list, JsonWriter& to) const = 0;
};

class MapType : public DataType {
public:
    void write(const void* value, JsonWriter& to) const override;

protected:
    void writeEntry(const void* key, const DataType& valueType, const void* value, JsonWriter& to) const;

private:
    void readValue(void* value, const JsonReader& from) const override;
    void readEntry(void* map, const QString& name, const JsonReader& from) const;
    virtual const KeyType& keyType() const = 0;
    virtual void clear(void* map) const = 0;
    /// Reads one entry. False when the name is no key of this map.
    virtual bool readEntryNamed(const QString& name, void* map, const JsonReader& from) const = 0;
    virtual void writeEntries(const void* map, JsonWriter& to) const = 0;
};

class OptionalType : public DataType {
public:
    void write(const void* value, JsonWriter& to) const override;

private:
    void readValue(void* value, const JsonReader& from) const override;
    virtual const DataType& contentType() const = 0;
    virtual const void* content(const void* optional) const = 0;
    virtual void* makeContent(void* optional) const = 0;
};

/// An object that several others may share: read, they share it again.
class SharedType : public DataType {
public:
    void write(const void* value, JsonWriter& to) const override;

    virtual const DataType& contentType() const = 0;
    virtual std::shared_ptr<void> make() const = 0;

private:
    void readNull(void* pointer) const override { set(pointer, nullptr); }
    void readValue(void* value, const JsonReader& from) const override;
    virtual const void* content(const void* pointer) const = 0;
    virtual void set(void* pointer, const std::shared_ptr<void>& content) const = 0;
};

template<class T>
class ObjectOf final : public ObjectType {
    void describeMembers(void* object, Members& members) const override;
    void validate(const void* object) const override {
        if constexpr (requires(const T& value) { value.validate(); }) static_cast<const T*>(object)->validate();
    }
    RecordLayout layout() const override {
        if constexpr (requires { RecordLayout(T::Layout); })
            return T::Layout;
        else
            return {};
    }
    const char* typeName() const override {
        if constexpr (requires { T::TypeName; })
            return T::TypeName;
        else
            return nullptr;
    }
};

/// A list or map of shared objects holds no null pointer: a null in the text is left out.
template<class T>
bool isNothing(const T&) {
    return false;
}
template<class T>
bool isNothing(const std::shared_ptr<T>& object) {
    return !object;
}

template<class T>
class ListOf final : public ListType {
    using Element = typename T::value_type;

    void clear(void* list) const override { static_cast<T*>(list)->clear(); }
    void readElement(void* list, const JsonReader& from) const override {
        Element element{};
        dataType<Element>().read(&element, from);
        if (!isNothing(element)) static_cast<T*>(list)->push_back(std::move(element));
    }
    void writeElements(const void* list, JsonWriter& to) const override {
        for (const Element& element : *static_cast<const T*>(list))
            dataType<Element>().write(&element, to);
    }
};

template<class T>
class MapOf final : public MapType {
    using Key = typename T::key_type;
    using Value = typename T::mapped_type;

    const KeyType& keyType() const override { return static_cast<const KeyType&>(dataType<Key>()); }
    void clear(void* map) const override { static_cast<T*>(map)->clear(); }
    bool readEntryNamed(const QString& name, void* map, const JsonReader& from) const override {
        Key key{};
        if (!keyType().fromName(&key, name)) return false;
        Value value{};
        dataType<Value>().read(&value, from);
        if (!isNothing(value)) static_cast<T*>(map)->set(key, std::move(value));
        return true;
    }
    void writeEntries(const void* map, JsonWriter& to) const override {
        for (const auto& [key, value] : *static_cast<const T*>(map))
            writeEntry(&key, dataType<Value>(), &value, to);
    }
};

template<class T>
class OptionalOf final : public OptionalType {
    using Optional = std::optional<T>;

    void readNull(void* optional) const override { static_cast<Optional*>(optional)->reset(); }
    const DataType& contentType() const override { return dataType<T>(); }
    const void* content(const void* optional) const override {
        const auto& value = *static_cast<const Optional*>(optional);
        return value ? &*value : nullptr;
    }
    void* makeContent(void* optional) const override { return &static_cast<Optional*>(optional)->emplace(); }
};

template<class T>
class SharedOf final : public SharedType {
    using Shared = std::shared_ptr<T>;
    using Content = std::remove_const_t<T>;

    const DataType& contentType() const override { return dataType<Content>(); }
    const void* content(const void* pointer) const override { return static_cast<const Shared*>(pointer)->get(); }
    std::shared_ptr<void> make() const override { return std::make_shared<Content>(); }
    void set(void* pointer, const std::shared_ptr<void>& content) const override {
        *static_cast<Shared*>(pointer) = std::static_pointer_cast<Content>(content);
    }
};

template<class T>
struct DataTypeOf {
    static auto make() {
        if constexpr (std::is_enum_v<T>) {
            static_assert(sizeof(T) == sizeof(int));
            return EnumerationType(QMetaEnum::fromType<T>());
        } else if constexpr (requires { typename T::mapped_type; }) {
            return MapOf<T>();
        } else if constexpr (requires(T list, typename T::value_type element) { list.push_back(element); }) {
            return ListOf<T>();
        } else {
            return ObjectOf<T>();
        }
    }
};
template<class T>
struct DataTypeOf<std::optional<T>> {
    static auto make() { return OptionalOf<T>(); }
};
template<class T>
struct DataTypeOf<std::shared_ptr<T>> {
    static auto make() { return SharedOf<T>(); }
};

template<class T>
const DataType& dataType() {
    static const auto type = DataTypeOf<T>::make();
    return type;
}

}
