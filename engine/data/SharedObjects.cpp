#include "engine/data/SharedObjects.h"

#include "engine/data/JsonReader.h"

namespace Quillmere {

namespace {

const std::string* textOf(const Json* json) { return json ? std::get_if<std::string>(&json->value) : nullptr; }

}

std::shared_ptr<void> SharedObjects::read(const SharedType& type, const JsonReader& from) {
    const std::string* id = textOf(from.json.find("$ref"));
    if (!id) return readHere(type, from);
    if (!_read.contains(*id)) {
        // Members are read in the order of their description, so a reference may be read before the object itself.
        const Json* place = find(*id);
        if (!place) from.fail(QStringLiteral("There is no object \"%1\".").arg(QString::fromStdString(*id)));
        readHere(type, from.member("$ref", *place));
    }
    const Object& object = _read.at(*id);
    if (object.type != &type)
        from.fail(QStringLiteral("The object \"%1\" is of another kind.").arg(QString::fromStdString(*id)));
    return object.object;
}

std::shared_ptr<void> SharedObjects::readHere(const SharedType& type, const JsonReader& from) {
    const std::string* id = textOf(from.json.find("$id"));
    if (id)
        if (auto found = _read.find(*id); found != _read.end() && found->second.type == &type)
            return found->second.object;
    const auto object = type.make();
    if (id) _read[*id] = {object, &type};
    type.contentType().read(object.get(), from);
    return object;
}

const Json* SharedObjects::find(const std::string& id) {
    if (_places.empty()) index(_text);
    const auto found = _places.find(id);
    return found == _places.end() ? nullptr : found->second;
}

void SharedObjects::index(const Json& json) {
    if (const std::string* id = textOf(json.find("$id"))) _places.emplace(*id, &json);
    if (const auto* list = std::get_if<Json::List>(&json.value))
        for (const Json& element : *list)
            index(element);
    if (const auto* object = std::get_if<Json::Object>(&json.value))
        for (const JsonMember& member : *object)
            index(member.value);
}

}
