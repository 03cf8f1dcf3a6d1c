#pragma once

#include "engine/data/Json.h"
#include "engine/data/Members.h"

namespace Quillmere {

/// A record has a layout that this version of the game does not know.
class UnknownLayout : public JsonError {
public:
    using JsonError::JsonError;
};

/// The form of saved records: they carry the name of their layout, enumerations are names, shared objects stay shared.
class StringSerializationAPI {
public:
    template<class T>
    static QString Serialize(const T& value) {
        return QString::fromUtf8(write(&value, dataType<T>()));
    }

    /// Returns null when the text is JSON's null, or no JSON at all, which is logged. A text that is JSON but no T, or
    /// of an unknown layout, is a JsonError.
    template<class T>
    static std::unique_ptr<T> Deserialize(const QString& text) {
        auto value = std::make_unique<T>();
        return read(text.toUtf8(), value.get(), dataType<T>()) ? std::move(value) : nullptr;
    }

    /// Returns null for JSON's null.
    template<class T>
    static std::unique_ptr<T> Deserialize(const Json& json) {
        auto value = std::make_unique<T>();
        return read(json, value.get(), dataType<T>()) ? std::move(value) : nullptr;
    }

private:
    static QByteArray write(const void* value, const DataType& type);
    static bool read(const QByteArray& text, void* value, const DataType& type);
    static bool read(const Json& json, void* value, const DataType& type);
};

/// The JSON that the backend expects: the outer object names its type, and the members that are not the value's own
/// begin with # instead of $, within texts as well.
class GraphSerializerImplementation {
public:
    template<class T>
    static QString SerializeObject(const T& value) {
        return toBackend(&value, dataType<T>());
    }

    template<class T>
    static std::unique_ptr<T> Deserialize(const QString& text) {
        return StringSerializationAPI::Deserialize<T>(fromBackend(text));
    }

private:
    static QString toBackend(const void* value, const DataType& type);
    static QString fromBackend(QString text);
};

/// A member for any value: it is written with the name of its type. It does not keep the value alive.
class AnyValue {
public:
    template<class T>
    explicit AnyValue(const T& value) : value(&value), type(&dataType<T>()) {}

    const void* value;
    const DataType* type;
};

template<>
const DataType& dataType<AnyValue>();

}
