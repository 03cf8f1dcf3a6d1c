/*
 * Hashes texts and files and keeps the results as named entries to check content against later.
 * Each entry stores its algorithm, so a check repeats the calculation that made the entry and
 * compares the two texts. Entries are searched one by one, by identifier or by file URL, and the
 * whole list can be written as JSON and read back.
 */
#include "devtools/library/ChecksumCheckerModule.h"

#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <QFileInfo>
#include <nlohmann/json.hpp>
#include <openssl/evp.h>

namespace Quillmere {

namespace {

QString hashText(const QByteArray& bytes, const QString& algorithm) {
    // OpenSSL gives null for a name it does not know, which ends in the exception below. That is a
    // `std::invalid_argument`, not a `ChecksumCheckerException`.
    const EVP_MD* kind = EVP_get_digestbyname(qUtf8Printable(algorithm));
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!kind || EVP_Digest(bytes.constData(), std::size_t(bytes.size()), digest, &size, kind, nullptr) != 1)
        throw std::invalid_argument("There is no hash algorithm " + algorithm.toStdString());
    // Checks compare the hashes as text, so upper case has to be kept or stored entries would no
    // longer match. SHA256, for example, gives 32 bytes and thus 64 characters.
    return QString::fromLatin1(QByteArray(reinterpret_cast<const char*>(digest), size).toHex().toUpper());
}

}

QString ChecksumCheckerModule::CreateHashFromString(const QString& text, const QString& algorithm) const {
    return hashText(text.toUtf8(), algorithm);
}

QString ChecksumCheckerModule::CreateHashFromFile(const QString& filePath, const QString& algorithm) const {
    const QFileInfo file(filePath);
    return hashText(Folder(file.path()).read(file.fileName()), algorithm);
}

void ChecksumCheckerModule::AddHashForString(const QString& identifier, const QString& content,
                                             const QString& algorithm) {
    add({identifier, CreateHashFromString(content, algorithm), "", algorithm});
}

void ChecksumCheckerModule::AddHashForFile(const QString& identifier, const QString& fileUrl,
                                           const QString& algorithm) {
    add({identifier, CreateHashFromFile(fileUrl, algorithm), fileUrl, algorithm});
}

void ChecksumCheckerModule::add(ChecksumEntry entry) {
    // Identifiers are compared, but file URLs are not: two entries may name the same file, and
    // `byUrl` then finds the first.
    if (std::ranges::count(_checksums.entries, entry.Identifier, &ChecksumEntry::Identifier))
        throw ChecksumCheckerException("Entry '" + entry.Identifier + "' already exists!");
    _checksums.entries.push_back(std::move(entry));
}

void ChecksumCheckerModule::RemoveHash(const QString& identifier) {
    const auto found = std::ranges::find(_checksums.entries, identifier, &ChecksumEntry::Identifier);
    if (found == _checksums.entries.end()) throw ChecksumCheckerException("Entry '" + identifier + "' doesn't exists!");
    _checksums.entries.erase(found);
}

// False means that the content differs. An unknown identifier throws instead.
bool ChecksumCheckerModule::CheckString(const QString& identifier, const QString& content) const {
    const ChecksumEntry& entry = byId(identifier);
    return entry.Checksum == CreateHashFromString(content, entry.Algorithm);
}

// The URL only selects the entry. The file itself is not read; the caller passes its content.
bool ChecksumCheckerModule::CheckFile(const QString& fileUrl, const QByteArray& content) const {
    const ChecksumEntry& entry = byUrl(fileUrl);
    return entry.Checksum == hashText(content, entry.Algorithm);
}

// The reference points into the vector, so it must not be kept while entries are added, removed or
// replaced.
const ChecksumEntry& ChecksumCheckerModule::byId(const QString& identifier) const {
    const auto found = std::ranges::find(_checksums.entries, identifier, &ChecksumEntry::Identifier);
    if (found == _checksums.entries.end())
        throw ChecksumCheckerException("Unable to find a entry for identifier = " + identifier);
    return *found;
}

const ChecksumEntry& ChecksumCheckerModule::byUrl(const QString& url) const {
    const auto found = std::ranges::find(_checksums.entries, url, &ChecksumEntry::FileUrl);
    // Entries made from texts have an empty URL, so a search for an empty one would find the first
    // of those.
    if (url.isEmpty() || found == _checksums.entries.end())
        throw ChecksumCheckerException("Unable to find a entry for url = " + url);
    return *found;
}

QString ChecksumCheckerModule::JsonRepresentation() const {
    // The text is parsed again only to indent it by four spaces. `ordered_json` keeps the order of
    // the members, where plain `json` would sort them by name.
    return QString::fromStdString(nlohmann::ordered_json::parse(toJson(_checksums).toStdString()).dump(4));
}

void ChecksumCheckerModule::InitializeFromJson(const QString& json) {
    // The text is read before the assignment, so the old entries stay if reading throws.
    if (!json.isEmpty()) _checksums = fromJson<Checksums>(json.toUtf8());
}

}
