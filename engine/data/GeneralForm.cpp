/*
 * Joins a DataType to the JSON writer and reader; parsing ends before the value is touched, so its
 * errors change nothing.
 */
#include "engine/data/GeneralForm.h"

#include "engine/data/JsonReader.h"
#include "engine/data/JsonWriter.h"

namespace Quillmere {

QByteArray toGeneralForm(const void* value, const DataType& type) {
    JsonWriter writer(JsonForm::General);
    type.write(value, writer);
    return writer.take();
}

void fromGeneralForm(QByteArrayView text, void* value, const DataType& type) {
    const Json json = Json::parse(text);
    type.read(value, JsonReader(json));
}

}
