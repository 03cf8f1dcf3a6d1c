/*
 * Passes a file's bytes between its folder and the repository, through the cipher if encryption is
 * on.
 */
#include "engine/storage/FileRepository.h"

#include "engine/storage/FileCipher.h"

namespace Quillmere {

QByteArray StoredFile::read() const {
    if (!HasFile()) throw error("No File At " + FilePath());
    const QByteArray text = _folder.read(_name);
    // Stands before the test for encryption, so an empty plain file gets this message too.
    if (text.isEmpty()) throw error("Encrypted Data Length 0");
    if (!_useEncryption) return text;

    // What decrypt throws goes on to the caller as it is, without the owner's name.
    const QByteArray plain = decrypt(text, _name);
    if (plain.isEmpty()) throw error("Decrypted Data Length 0");
    return plain;
}

void StoredFile::write(const QByteArray& text) const {
    _folder.write(_name, _useEncryption ? encrypt(text, _name) : text);
}

FileError StoredFile::error(const QString& fault) const { return FileError(_owner + " - " + fault); }

}
