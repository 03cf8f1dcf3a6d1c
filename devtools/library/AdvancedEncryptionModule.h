#pragma once

#include "core/modules/ModuleManager.h"

#include <QString>
#include <stdexcept>

namespace Quillmere {

/// The input is damaged, or the password is another one.
struct CryptorError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Raw Deflate, without a header.
namespace Compressor {

inline constexpr qsizetype LargestResult = 64 * 1024 * 1024;

QByteArray Compress(const QByteArray& data);
/// Throws a CryptorError, also when the result would be larger than `LargestResult`.
QByteArray Decompress(const QByteArray& data);

}

/// Encrypts with a password, as AES-256-CBC. The format has a fixed salt and does not notice every change of the
/// ciphertext, so secrets belong in the Vault. An empty password stands for the module's own.
class AdvancedEncryptionModule : public IModule {
public:
    explicit AdvancedEncryptionModule(QString password = {}) : Password(std::move(password)) {}

    QString Password;

    /// Base64, and another text each time. An empty text stays empty.
    QString EncryptString(const QString& text, const QString& password, bool compressText) const;
    QString DecryptString(const QString& text, const QString& password, bool decompressText) const;

    /// These use the password itself, texts and files use its digest: neither opens what the other has encrypted.
    QByteArray Encrypt(const QByteArray& data, const QString& password) const;
    QByteArray Decrypt(const QByteArray& data, const QString& password) const;

    /// The file stays as it is.
    QByteArray EncryptFile(const QString& filePath, const QString& password) const;
    QByteArray DecryptFile(const QString& filePath, const QString& password) const;

private:
    QByteArray bytesOf(const QString& password) const { return (password.isEmpty() ? Password : password).toUtf8(); }
    QByteArray digestOf(const QString& password) const;
};

}
