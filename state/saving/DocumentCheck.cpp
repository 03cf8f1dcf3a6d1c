/*
 * Tries to read each known record of a save document and sorts the outcome into readable,
 * unreadable or newer. The table of records is built at compile time from SavedRepositories and
 * pairs each key with a reader for its type. Both public functions search that table through
 * recordsThatAre() and differ only in the finding they ask for.
 */
#include "state/saving/DocumentCheck.h"

#include "state/SavedRepositories.h"

#include <array>

namespace Quillmere {
namespace {

template<class Stored>
bool read(const QString& text) {
    return StringSerializationAPI::Deserialize<Stored>(text) != nullptr;
}

/// The key under which records of this type are stored. A map of records has the key of the record type.
template<class Stored>
constexpr const char* keyOf() {
    // Unwraps the type until one has a key. For a map of shared pointers to TownData it goes from
    // the map to the pointer, then to TownData, and takes the key there.
    if constexpr (requires { Stored::SerializationKey; })
        return Stored::SerializationKey;
    else if constexpr (requires { typename Stored::mapped_type; })
        return keyOf<typename Stored::mapped_type>();
    else
        return keyOf<typename Stored::element_type>();
}

struct SavedRecord {
    const char* key;
    // A plain function pointer, so that readers of different types fit into one array.
    bool (*read)(const QString& text);
};

template<class Stored>
constexpr SavedRecord savedRecord{keyOf<Stored>(), read<Stored>};

// The argument is there only for its type, from which the compiler deduces the repositories.
template<class... Repositories>
constexpr auto recordsOf(RepositoryList<Repositories...>) {
    // The kingdom's repository saves three records.
    return std::array{savedRecord<typename Repositories::Stored>..., savedRecord<TutorialsData>,
                      savedRecord<LoadedScenesData>};
}

constexpr auto Records = recordsOf(SavedRepositories());

enum class Finding { Readable, Unreadable, Newer };

// A null result counts as unreadable, just like a JsonError. Exceptions of other kinds go on to
// the caller.
Finding examine(bool (*read)(const QString&), const QString& text) {
    try {
        return read(text) ? Finding::Readable : Finding::Unreadable;
    } catch (const UnknownLayout&) {
        return Finding::Newer;
    } catch (const JsonError&) {
        return Finding::Unreadable;
    }
}

QStringList recordsThatAre(Finding finding, const LocalData& document) {
    QStringList keys;
    for (const auto& record : Records) {
        const QString* text = document.Data.find(QString(record.key));
        // A missing or empty text is no finding at all, so a young game that lacks some records is
        // not reported as damaged.
        if (text && !text->isEmpty() && examine(record.read, *text) == finding) keys << record.key;
    }
    return keys;
}

}

bool isFromNewerGame(const LocalData& document) { return !recordsThatAre(Finding::Newer, document).isEmpty(); }

QStringList unreadableRecords(const LocalData& document) { return recordsThatAre(Finding::Unreadable, document); }

}
