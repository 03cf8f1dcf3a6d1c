#pragma once

#include <QByteArray>

#include <stdexcept>
#include <string>
#include <variant>
#include <vector>

namespace Quillmere {

struct JsonMember;

/// A JSON text taken apart. Members keep their order, whole numbers their 64 bits. Texts are UTF-8.
struct Json {
    using List = std::vector<Json>;
    using Object = std::vector<JsonMember>;

    std::variant<std::nullptr_t, bool, qint64, double, std::string, List, Object> value;

    /// Throws a JsonError when the text is not JSON, is nested too deeply or holds a number out of range.
    static Json parse(QByteArrayView text);

    bool isNull() const { return value.index() == 0; }
    /// The member of this name, or null when there is none or this is no object.
    const Json* find(std::string_view name) const;
    /// The kind of this value for messages, such as "a text".
    const char* kindName() const;
};

struct JsonMember {
    std::string name;
    Json value;
};

class JsonError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}
