/*
 * Turns a text into a marked, encrypted and authenticated one, and back. seal() and open() each
 * make a Cipher for one message, with the key that key() loads or creates at the first use. A
 * Cipher has a fixed order of calls: the constructor takes key, nonce and name, run() takes the
 * whole text once, and tag() or fits() ends it.
 */
#include "engine/storage/Vault.h"

#include "engine/device/Log.h"
#include "engine/storage/RandomBytes.h"

#include <memory>
#include <openssl/evp.h>

namespace Quillmere {

namespace {

// A sealed text is this mark and the Base64 text of nonce, ciphertext and tag.
const QByteArray Mark = "sealed:";
constexpr int NonceSize = 12, TagSize = 16;

const QString KeyFile = "vault.key";
constexpr int KeySize = 32;

unsigned char* bytes(QByteArray& array) { return reinterpret_cast<unsigned char*>(array.data()); }
const unsigned char* bytes(const QByteArray& array) { return reinterpret_cast<const unsigned char*>(array.data()); }

// OpenSSL reports success as 1 in the calls that are checked here.
void checkOpenSsl(int result) {
    if (result != 1) throw std::runtime_error("The cipher of the protected storage has failed");
}

/// AES-256-GCM in one direction.
class Cipher {
public:
    // The values matter, since OpenSSL takes 0 for decrypting and 1 for encrypting.
    enum Direction { Opening, Sealing };

    Cipher(Direction direction, const QByteArray& key, const QByteArray& nonce, const QString& name) {
        if (!_context) throw std::bad_alloc();
        checkOpenSsl(
            EVP_CipherInit_ex(_context.get(), EVP_aes_256_gcm(), nullptr, bytes(key), bytes(nonce), direction));
        // With no output buffer, the name goes in as associated data: it is not part of the sealed
        // text, but the tag depends on it.
        const QByteArray bound = name.toUtf8();
        checkOpenSsl(EVP_CipherUpdate(_context.get(), nullptr, &_length, bytes(bound), int(bound.size())));
    }

    QByteArray run(const QByteArray& input) {
        QByteArray output(input.size(), Qt::Uninitialized);
        checkOpenSsl(EVP_CipherUpdate(_context.get(), bytes(output), &_length, bytes(input), int(input.size())));
        return output;
    }

    QByteArray tag() {
        QByteArray tag(TagSize, Qt::Uninitialized);
        checkOpenSsl(EVP_CipherFinal_ex(_context.get(), nullptr, &_length));
        checkOpenSsl(EVP_CIPHER_CTX_ctrl(_context.get(), EVP_CTRL_GCM_GET_TAG, TagSize, tag.data()));
        return tag;
    }

    // A tag that does not match is an answer here and not a failure of the cipher, so the final
    // call isn't passed to checkOpenSsl().
    bool fits(QByteArray tag) {
        checkOpenSsl(EVP_CIPHER_CTX_ctrl(_context.get(), EVP_CTRL_GCM_SET_TAG, TagSize, tag.data()));
        return EVP_CipherFinal_ex(_context.get(), nullptr, &_length) == 1;
    }

private:
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> _context{EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free};
    int _length = 0;
};

}

QByteArray Vault::seal(const QByteArray& plain, const QString& name) {
    // GCM must not meet the same nonce twice under one key, so each call draws a new one and
    // stores it in front.
    const QByteArray nonce = randomBytes(NonceSize);
    Cipher cipher(Cipher::Sealing, key(), nonce, name);
    // This needs its own statement: tag() must run after the encryption, and the operands of +
    // have no fixed order.
    const QByteArray secret = cipher.run(plain);
    return Mark + (nonce + secret + cipher.tag()).toBase64();
}

QByteArray Vault::open(const QByteArray& stored, const QString& name) {
    if (!stored.startsWith(Mark)) return stored;
    const QByteArray sealed = QByteArray::fromBase64(stored.sliced(Mark.size()));
    // An empty text still makes 12 + 16 = 28 bytes; anything shorter cannot be split.
    if (sealed.size() >= NonceSize + TagSize) {
        Cipher cipher(Cipher::Opening, key(), sealed.first(NonceSize), name);
        const QByteArray plain = cipher.run(sealed.sliced(NonceSize).chopped(TagSize));
        // The decrypted bytes may be given out only after the tag has confirmed them.
        if (cipher.fits(sealed.last(TagSize))) return plain;
    }
    throw std::runtime_error("The protected value of " + name.toStdString() + " cannot be opened");
}

const QByteArray& Vault::key() {
    if (!_key.isEmpty()) return _key;
    QByteArray key;
    if (_folder.has(KeyFile)) key = _folder.read(KeyFile);
    if (key.size() != KeySize) {
        // An empty key means a first run or an empty file, and is replaced without a message.
        if (!key.isEmpty()) Log::error("The key of the protected storage is damaged; what it protected is lost");
        key = randomBytes(KeySize);
        // The key is written before it is kept in memory. If writing throws, nothing gets sealed
        // with a key that would be lost.
        _folder.write(KeyFile, key, DataFolder::Readers::Nobody);
    }
    return _key = key;
}

}
