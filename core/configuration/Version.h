#pragma once

#include "engine/data/Describe.h"

#include <QString>

namespace Quillmere {

/// The version of the game or of its configuration.
struct Version {
    int major = 0;
    int minor = 0;
    int increment = 0;

    /// Reads "1.4.12"; what follows a third point is ignored. Throws when three whole numbers are not there.
    static Version FromString(const QString& text);
    static Version FromApplication();

    QString ToString() const;

    auto operator<=>(const Version&) const = default;

    DESCRIBE(major, minor, increment)
};

}
