#pragma once

#include "engine/data/Members.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

/// The save document: all records of one game, each as a JSON text under its key.
struct LocalData {
    static constexpr RecordLayout Layout{"LocalData", 1};
    static constexpr auto TypeName = "Quillmere.LocalData";

    /// The number of this save in its run.
    qint64 Increment = 0;
    /// The device that saved last.
    QString DeviceId;
    OrderedMap<QString, QString> Data;

    void describe(Members& members) {
        members("Increment", Increment);
        members("DeviceId", DeviceId);
        members("Data", Data);
    }
};

}
