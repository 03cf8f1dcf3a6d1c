#pragma once

#include "engine/data/GeneralForm.h"

#include <QStringList>

namespace Quillmere {

/// One step of a JSON Patch.
struct Diff {
    enum Kind { None, Add, Remove, Replace };

    Kind Operation = None;
    /// The path from the root to the changed value.
    QStringList PathSegments;
    /// Null for a removal.
    Json Value;

    /// The segments as a JSON Pointer.
    QString Path() const;

    /// A step can be written, but not read.
    void describe(Members& members) {
        QString path = Path();
        members.number("op", Operation);
        members("path", path);
        members("value", Value);
    }
};

/// The steps that turn one JSON value into another.
struct JsonDiff {
    std::vector<Diff> Diffs;

    /// An element of a list that has changed is replaced whole, unless `identifier` names a member by which it is
    /// recognised. Two lists that differ in too many places to compare are replaced whole as well.
    static JsonDiff Generate(const Json& a, const Json& b, std::string_view identifier = {});

    static JsonDiff FromObjects(const auto& a, const auto& b) {
        return Generate(Json::parse(toJson(a)), Json::parse(toJson(b)));
    }
};

}
