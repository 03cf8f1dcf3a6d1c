#pragma once

#include "engine/data/Json.h"

#include <QString>

namespace Quillmere {

/// Which JSON form is read or written.
enum class JsonForm {
    /// Configuration, content and other plain files.
    General,
    /// Saved records and what is exchanged with the backend: types and layouts are named.
    Versioned,
};

class SharedObjects;

/// A place in a JSON text from which a value is read. It knows the path to that place, for error messages.
class JsonReader {
public:
    explicit JsonReader(const Json& json, JsonForm form = JsonForm::General)
        : json(json), form(form), shared(nullptr) {}
    JsonReader(const Json& json, SharedObjects& shared) : json(json), form(JsonForm::Versioned), shared(&shared) {}

    JsonReader member(const char* name, const Json& value) const { return {value, *this, name, -1}; }
    JsonReader element(const Json& value, qsizetype index) const { return {value, *this, nullptr, index}; }

    /// Throws a JsonError: "regions.1.towns[2]: a number is expected, but there is a text."
    [[noreturn]] void fail(const QString& what) const;
    [[noreturn]] void expected(const char* kind) const;

    const Json& json;
    const JsonForm form;
    /// The shared objects of the text that is read; none in the general form.
    SharedObjects* const shared;

private:
    JsonReader(const Json& json, const JsonReader& parent, const char* name, qsizetype index)
        : json(json), form(parent.form), shared(parent.shared), _parent(&parent), _name(name), _index(index) {}

    QString path() const;

    const JsonReader* _parent = nullptr;
    const char* _name = nullptr;
    qsizetype _index = -1;
};

}
