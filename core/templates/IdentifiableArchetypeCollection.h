#pragma once

#include <QString>

#include <stdexcept>
#include <vector>

namespace Quillmere {

/// The templates of one kind, each found by the text that its `GetIdentifier` returns.
template<class T>
class IdentifiableArchetypeCollection {
public:
    IdentifiableArchetypeCollection() = default;
    explicit IdentifiableArchetypeCollection(std::vector<T> archetypes) : archetypes(std::move(archetypes)) {}

    /// Throws unless exactly one bears the identifier.
    const T& GetArchetypeOf(const QString& identifier) const {
        const T* found = nullptr;
        for (const T& archetype : archetypes) {
            if (archetype.GetIdentifier() != identifier) continue;
            if (found) throw error("There are more than one Archetype registered with ID %1", identifier);
            found = &archetype;
        }
        if (!found) throw error("There is no Archetype for ID %1", identifier);
        return *found;
    }

    std::vector<T> archetypes;

private:
    static std::runtime_error error(const char* message, const QString& identifier) {
        return std::runtime_error(QString(message).arg(identifier).toStdString());
    }
};

}
