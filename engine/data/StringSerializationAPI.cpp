#include "engine/data/StringSerializationAPI.h"

#include "engine/data/JsonReader.h"
#include "engine/data/JsonWriter.h"
#include "engine/data/SharedObjects.h"
#include "engine/device/Log.h"

namespace Quillmere {

namespace {

constexpr std::array<const char*, 3> ReservedMembers = {"version", "type", "content"};

void renameReserved(QString& text, QChar from, QChar to) {
    for (const char* member : ReservedMembers)
        text.replace(from + QLatin1StringView(member), to + QLatin1StringView(member));
}

class AnyType final : public DataType {
    void write(const void* value, JsonWriter& to) const override {
        const auto& any = *static_cast<const AnyValue*>(value);
        any.type->writeTyped(any.value, to);
    }
    void readValue(void*, const JsonReader& from) const override { from.fail("Nothing says what this value is."); }
};

}

template<>
const DataType& dataType<AnyValue>() {
    static const AnyType type;
    return type;
}

QByteArray StringSerializationAPI::write(const void* value, const DataType& type) {
    JsonWriter writer(JsonForm::Versioned);
    type.write(value, writer);
    return writer.take();
}

bool StringSerializationAPI::read(const QByteArray& text, void* value, const DataType& type) {
    Json json;
    try {
        json = Json::parse(text);
    } catch (const JsonError&) {
        Log::error("Could not parse serializedState!");
        return false;
    }
    return read(json, value, type);
}

bool StringSerializationAPI::read(const Json& json, void* value, const DataType& type) {
    if (json.isNull()) return false;
    SharedObjects shared(json);
    type.read(value, JsonReader(json, shared));
    return true;
}

QString GraphSerializerImplementation::toBackend(const void* value, const DataType& type) {
    JsonWriter writer(JsonForm::Versioned);
    type.writeTyped(value, writer);
    QString text = QString::fromUtf8(writer.take());
    renameReserved(text, '$', '#');
    return text;
}

QString GraphSerializerImplementation::fromBackend(QString text) {
    renameReserved(text, '#', '$');
    return text;
}

}
