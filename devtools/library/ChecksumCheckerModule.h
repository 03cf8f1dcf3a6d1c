#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/data/Describe.h"

#include <stdexcept>

namespace Quillmere {

/// The names of the algorithms that the module offers.
namespace HashAlgorithms {
inline const QString MD5 = "MD5", SHA1 = "SHA1", SHA256 = "SHA256", SHA384 = "SHA384", SHA512 = "SHA512",
                     RIPEMD160 = "RIPEMD160";
}

struct ChecksumEntry {
    QString Identifier, Checksum;
    /// Empty for an entry that was made from a text.
    QString FileUrl;
    QString Algorithm;

    DESCRIBE(Identifier, Checksum, FileUrl, Algorithm)
};

struct Checksums {
    std::vector<ChecksumEntry> entries;

    DESCRIBE(entries)
};

/// Hashes texts and files, and keeps hashes by name to check them against later. A hash is upper-case hexadecimal.
class ChecksumCheckerModule : public IModule {
public:
    struct ChecksumCheckerException : std::runtime_error {
        explicit ChecksumCheckerException(const QString& message) : std::runtime_error(message.toStdString()) {}
    };

    QString CreateHashFromString(const QString& text, const QString& algorithm) const;
    QString CreateHashFromFile(const QString& filePath, const QString& algorithm) const;

    void AddHashForString(const QString& identifier, const QString& content, const QString& algorithm);
    void AddHashForFile(const QString& identifier, const QString& fileUrl, const QString& algorithm);
    void RemoveHash(const QString& identifier);
    void ClearHashes() { _checksums.entries.clear(); }

    QString GetChecksumById(const QString& id) const { return byId(id).Checksum; }
    QString GetChecksumByFile(const QString& url) const { return byUrl(url).Checksum; }
    bool CheckString(const QString& identifier, const QString& content) const;
    bool CheckFile(const QString& fileUrl, const QByteArray& content) const;

    QString JsonRepresentation() const;
    /// Replaces the entries by those in the text. An empty text changes nothing.
    void InitializeFromJson(const QString& json);

private:
    void add(ChecksumEntry entry);
    const ChecksumEntry& byId(const QString& identifier) const;
    const ChecksumEntry& byUrl(const QString& url) const;

    Checksums _checksums;
};

}
