#pragma once

#include "engine/data/DataType.h"
#include "engine/data/Json.h"

#include <unordered_map>

namespace Quillmere {

/// The objects that one text holds once and refers to from several places.
class SharedObjects {
public:
    explicit SharedObjects(const Json& text) : _text(text) {}

    /// The object that stands or is referred to at this place.
    std::shared_ptr<void> read(const SharedType& type, const JsonReader& from);

private:
    struct Object {
        std::shared_ptr<void> object;
        const SharedType* type;
    };

    std::shared_ptr<void> readHere(const SharedType& type, const JsonReader& from);
    const Json* find(const std::string& id);
    void index(const Json& json);

    const Json& _text;
    std::unordered_map<std::string, Object> _read;
    std::unordered_map<std::string, const Json*> _places;
};

}
