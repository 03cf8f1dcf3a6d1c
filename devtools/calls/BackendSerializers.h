#pragma once

#include "engine/data/GeneralForm.h"

#include <QString>

// Alternatives to GraphSerializerImplementation with the same two functions.
namespace Quillmere {

/// Plain JSON, without the names of types.
struct DocumentSerializer {
    static QString SerializeObject(const auto& value) { return QString::fromUtf8(toJson(value)); }

    template<class T>
    static std::unique_ptr<T> Deserialize(const QString& json) {
        return std::make_unique<T>(fromJson<T>(json.toUtf8()));
    }
};
using DocumentSerializerSceneObject = DocumentSerializer;

/// Refuses both operations.
struct SerialisationAPISerializer {
    static QString SerializeObject(const auto&) { refuse(); }

    template<class T>
    static std::unique_ptr<T> Deserialize(const QString&) {
        refuse();
    }

private:
    [[noreturn]] static void refuse() { throw std::logic_error("The operation is not implemented."); }
};

/// Writes # for the $ of the three marks that the backend's database refuses, within texts as well.
template<class Inner>
struct MarkReplacingSerializer {
    static QString SerializeObject(const auto& value) { return replaced(Inner::SerializeObject(value), '$', '#'); }

    template<class T>
    static std::unique_ptr<T> Deserialize(const QString& json) {
        return Inner::template Deserialize<T>(replaced(json, '#', '$'));
    }

private:
    static QString replaced(QString json, char from, char to) {
        for (const QString mark : {"version", "type", "content"})
            json.replace(from + mark, to + mark);
        return json;
    }
};
using SerialisationAPISerializerSceneObject = MarkReplacingSerializer<SerialisationAPISerializer>;

}
