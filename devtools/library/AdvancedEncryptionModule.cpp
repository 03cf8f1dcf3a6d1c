/*
 * Encrypts texts, byte arrays and files with a password, and can compress texts first.
 * `EncryptString` puts random bytes in front of the text, encrypts the whole and writes it as
 * Base64; `DecryptString` goes the same way back, so both need the same compression flag. All
 * methods share one cipher routine and differ in the form of the password they give it. Errors
 * found in the data are thrown as a `CryptorError`.
 */
#include "devtools/library/AdvancedEncryptionModule.h"

#include "engine/storage/Folder.h"
#include "engine/storage/RandomBytes.h"

#include <QCryptographicHash>
#include <QFileInfo>
#include <QPasswordDigestor>
#include <QScopeGuard>
#include <openssl/evp.h>
#include <zlib.h>

namespace Quillmere {

namespace {

// Key and IV follow from the password alone, so equal texts would otherwise give equal results. In
// CBC each block depends on those before it, so random bytes at the start change the whole
// ciphertext.
constexpr int RandomPrefixSize = 8;
// zlib takes a negative window size as the wish for no header and no checksum. Both directions
// must use the same value.
constexpr int RawDeflate = -15;

// `constData` does not detach, so writing through this pointer would also change other arrays that
// share the data. It is used for writing only on `output` and `piece`, which are freshly made.
unsigned char* octets(const QByteArray& array) {
    return reinterpret_cast<unsigned char*>(const_cast<char*>(array.constData()));
}

namespace AESCryptor {

// The values go straight to OpenSSL, where 0 decrypts and 1 encrypts, so the order must stay.
enum Direction { Decrypting, Encrypting };

QByteArray run(Direction direction, const QByteArray& input, const QByteArray& password) {
    constexpr int KeySize = 32, BlockSize = 16, Iterations = 1000;
    const QByteArray salt = QByteArray::fromHex("3DA75CE2910BF46E");
    // The 48 derived bytes are split: the first 32 are the key, the last 16 the IV. Another salt,
    // iteration count or hash would make existing data unreadable.
    const QByteArray derived =
        QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha1, password, salt, Iterations, KeySize + BlockSize);
    const unsigned char* key = octets(derived);

    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    // Padding adds 1 to 16 bytes: 20 bytes become 32, and 16 become 32 as well. One extra block is
    // therefore enough.
    QByteArray output(input.size() + BlockSize, Qt::Uninitialized);
    int size = 0, lastSize = 0;
    // The final call checks the padding when decrypting. That is where a wrong password usually
    // shows, though by chance the padding can still fit.
    if (!context || EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, key, key + KeySize, direction) != 1 ||
        EVP_CipherUpdate(context.get(), octets(output), &size, octets(input), int(input.size())) != 1 ||
        EVP_CipherFinal_ex(context.get(), octets(output) + size, &lastSize) != 1)
        throw CryptorError("The data is damaged, or the password is wrong.");
    return output.first(size + lastSize);
}

}

QByteArray contentOf(const QString& filePath) {
    const QFileInfo file(filePath);
    return Folder(file.path()).read(file.fileName());
}

/// Lets zlib work through the input, piece by piece.
QByteArray pump(z_stream& stream, int (*step)(z_stream*, int), int flush, const QByteArray& input) {
    stream.next_in = octets(input);
    stream.avail_in = uInt(input.size());
    QByteArray output, piece(4096, Qt::Uninitialized);
    // The input is given at once and only the output comes in pieces. If a stream breaks off
    // early, inflate can make no progress and returns `Z_BUF_ERROR`, so the loop ends with an
    // exception instead of running on.
    for (int state = Z_OK; state != Z_STREAM_END;) {
        stream.next_out = octets(piece);
        stream.avail_out = uInt(piece.size());
        state = step(&stream, flush);
        if (state != Z_OK && state != Z_STREAM_END) throw CryptorError("The data is no Deflate stream.");
        output.append(piece.constData(), piece.size() - stream.avail_out);
        // Checking after each piece stops a small input that unpacks to a huge one, at most 4096
        // bytes past the limit. The limit holds for compressed results too.
        if (output.size() > Compressor::LargestResult) throw CryptorError("The data is too large.");
    }
    return output;
}

}

QByteArray Compressor::Compress(const QByteArray& data) {
    z_stream stream{};
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, RawDeflate, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::bad_alloc();
    // The guard also frees zlib's state when `pump` throws. It is set up only after the
    // initialisation has succeeded.
    const auto end = qScopeGuard([&] { deflateEnd(&stream); });
    return pump(stream, deflate, Z_FINISH, data);
}

QByteArray Compressor::Decompress(const QByteArray& data) {
    z_stream stream{};
    if (inflateInit2(&stream, RawDeflate) != Z_OK) throw std::bad_alloc();
    const auto end = qScopeGuard([&] { inflateEnd(&stream); });
    return pump(stream, inflate, Z_NO_FLUSH, data);
}

QString AdvancedEncryptionModule::EncryptString(const QString& text, const QString& password, bool compressText) const {
    if (text.isEmpty()) return {};
    // Compression has to come before encryption, as ciphertext hardly shrinks. The prefix stays
    // outside the compressed part, so it can be cut off before decompressing.
    const QByteArray plain =
        randomBytes(RandomPrefixSize) + (compressText ? Compressor::Compress(text.toUtf8()) : text.toUtf8());
    return QString::fromLatin1(AESCryptor::run(AESCryptor::Encrypting, plain, digestOf(password)).toBase64());
}

QString AdvancedEncryptionModule::DecryptString(const QString& text, const QString& password,
                                                bool decompressText) const {
    if (text.isEmpty()) return {};
    // Without this flag Qt skips characters that are not Base64, and a damaged text would go on to
    // the cipher.
    const auto secret = QByteArray::fromBase64Encoding(text.toLatin1(), QByteArray::AbortOnBase64DecodingErrors);
    if (!secret) throw CryptorError("The text is not Base64.");
    const QByteArray plain = AESCryptor::run(AESCryptor::Decrypting, *secret, digestOf(password));
    // `sliced` requires at least this many bytes, and a wrong password can leave fewer.
    if (plain.size() < RandomPrefixSize) throw CryptorError("The decrypted text is too short.");
    const QByteArray data = plain.sliced(RandomPrefixSize);
    return QString::fromUtf8(QByteArrayView(decompressText ? Compressor::Decompress(data) : data));
}

// No random prefix is added here, so the same data and password give the same bytes each time. The
// same holds for files.
QByteArray AdvancedEncryptionModule::Encrypt(const QByteArray& data, const QString& password) const {
    return AESCryptor::run(AESCryptor::Encrypting, data, bytesOf(password));
}

QByteArray AdvancedEncryptionModule::Decrypt(const QByteArray& data, const QString& password) const {
    return AESCryptor::run(AESCryptor::Decrypting, data, bytesOf(password));
}

QByteArray AdvancedEncryptionModule::EncryptFile(const QString& filePath, const QString& password) const {
    return AESCryptor::run(AESCryptor::Encrypting, contentOf(filePath), digestOf(password));
}

QByteArray AdvancedEncryptionModule::DecryptFile(const QString& filePath, const QString& password) const {
    return AESCryptor::run(AESCryptor::Decrypting, contentOf(filePath), digestOf(password));
}

// The 32 raw bytes of the digest, not their hexadecimal text, serve as the password. `bytesOf` has
// already replaced an empty password by then.
QByteArray AdvancedEncryptionModule::digestOf(const QString& password) const {
    return QCryptographicHash::hash(bytesOf(password), QCryptographicHash::Sha256);
}

}
