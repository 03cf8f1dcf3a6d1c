#pragma once

#include "engine/data/Json.h"
#include "engine/data/Members.h"

namespace Quillmere {

/// The form of configuration, content and other plain files.
///
///     auto config = fromJson<TapConfig>(file.readAll());
///     file.write(toJson(config));
///
/// Members that the text lacks keep their defaults, and those that it has beyond them are ignored. A list or map in
/// the text replaces the default one. A text that cannot be read is a JsonError, which names the member:
/// "limits.Farm: a whole number is expected, but there is a text."
template<class T>
QByteArray toJson(const T& value);
template<class T>
T fromJson(QByteArrayView text);
/// Reads into an object that cannot be moved. After an error a part of it has been read.
template<class T>
void readJson(QByteArrayView text, T& value);

QByteArray toGeneralForm(const void* value, const DataType& type);
void fromGeneralForm(QByteArrayView text, void* value, const DataType& type);

template<class T>
QByteArray toJson(const T& value) {
    return toGeneralForm(&value, dataType<T>());
}

template<class T>
void readJson(QByteArrayView text, T& value) {
    fromGeneralForm(text, &value, dataType<T>());
}

template<class T>
T fromJson(QByteArrayView text) {
    T value{};
    readJson(text, value);
    return value;
}

}
