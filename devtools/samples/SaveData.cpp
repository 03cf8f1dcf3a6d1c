/*
 * Writes a SaveData as JSON in which a type name stands beside each value, and reads it back by
 * that name. On saving, the index of the variant's alternative picks the name; on loading, the
 * position of the name picks the case in valueOf. The order of SaveData::Value, savedTypeNames and
 * those cases must therefore change together.
 */
#include "devtools/samples/SaveData.h"

#include "engine/data/GeneralForm.h"

namespace Quillmere {

namespace {

struct TypedValue {
    QString type;
    Json value;

    void describe(Members& members) {
        members("$type", type);
        members("$value", value);
    }
};
using TypedValues = OrderedMap<QString, TypedValue>;

/// The names of the types in the file, in the order of the variant.
const QStringList savedTypeNames = {"System.String", "System.Int32", "System.Collections.Generic.Dictionary"};

SaveData::Value valueOf(const TypedValue& typed) {
    // indexOf gives -1 for an unknown name, which ends in the default case.
    switch (const QByteArray text = toJson(typed.value); savedTypeNames.indexOf(typed.type)) {
    case 0:
        return fromJson<QString>(text);
    case 1:
        return fromJson<int>(text);
    case 2:
        return fromJson<SaveData::Numbers>(text);
    default:
        throw JsonError("There is no type " + typed.type.toStdString());
    }
}

}

void SaveLoad::Save(const SaveData& saveData) const {
    TypedValues values;
    for (const auto& [key, value] : saveData.data) {
        // The text is parsed again so that the value nests as JSON and not as a quoted string: 1
        // becomes {"$type":"System.Int32","$value":1}.
        const QByteArray text = std::visit([](const auto& held) { return toJson(held); }, value);
        values.set(key, {savedTypeNames[qsizetype(value.index())], Json::parse(text)});
    }
    folder.write(fileName, toJson(values));
}

SaveData SaveLoad::Load() const {
    SaveData saveData;
    for (const auto& [key, typed] : fromJson<TypedValues>(folder.read(fileName)))
        saveData.Set(key, valueOf(typed));
    return saveData;
}

}
