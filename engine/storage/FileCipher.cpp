/*
 * Turns bytes into Base64 text and back with a chained block cipher: each plain block is combined
 * with the ciphertext block before it, the first one with a random initialisation vector. The key
 * is derived from the pass phrase and the salt in the file, so decrypt needs nothing but the text
 * and the same phrase.
 */
#include "engine/storage/FileCipher.h"

#include "engine/storage/RandomBytes.h"
#include "engine/storage/Rijndael.h"

#include <QPasswordDigestor>
#include <algorithm>
#include <stdexcept>

namespace Quillmere {

namespace {

// A file is the Base64 text of a salt, an initialisation vector and the ciphertext, all in blocks.
using Block = Rijndael::Block;
// 32 bytes, where AES has 16, so an AES routine cannot take the place of Rijndael here. The key is
// as long.
constexpr qsizetype BlockSize = sizeof(Block);

Rijndael cipherFor(const QString& passPhrase, const QByteArray& salt) {
    // Part of the file format: with another count or hash, existing files no longer open.
    constexpr int rounds = 1000;
    const QByteArray key =
        QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha1, passPhrase.toUtf8(), salt, rounds, BlockSize);
    Block block;
    std::ranges::copy(key, block.begin());
    return Rijndael(block);
}

Block blockAt(const QByteArray& bytes, qsizetype position) {
    Block block;
    std::copy_n(bytes.begin() + position, BlockSize, block.begin());
    return block;
}

Block operator^(Block a, const Block& b) {
    std::ranges::transform(a, b, a.begin(), std::bit_xor());
    return a;
}

void append(QByteArray& bytes, const Block& block) {
    bytes.append(reinterpret_cast<const char*>(block.data()), BlockSize);
}

/// Every block ends with as many bytes of padding as the last one says; there is always one.
void removePadding(QByteArray& plain) {
    // There is a last byte because decrypt insists on a block of ciphertext. If it is 5, the text
    // must end with five bytes of 5.
    const auto padding = static_cast<unsigned char>(plain.back());
    const bool sound = padding > 0 && padding <= BlockSize && plain.endsWith(QByteArray(padding, char(padding)));
    if (!sound) throw std::runtime_error("The pass phrase is wrong, or the encrypted text is damaged");
    plain.chop(padding);
}

}

QByteArray encrypt(const QByteArray& plain, const QString& passPhrase) {
    const QByteArray salt = randomBytes(BlockSize);
    const Rijndael cipher = cipherFor(passPhrase, salt);
    // From 1 to 32: 33 bytes get 31 more, and 32 bytes get a whole block.
    const auto padding = char(BlockSize - plain.size() % BlockSize);
    const QByteArray padded = plain + QByteArray(padding, padding);

    QByteArray result = salt + randomBytes(BlockSize);
    // The last block of the result is the vector at first, then the newest ciphertext.
    for (qsizetype i = 0; i < padded.size(); i += BlockSize)
        append(result, cipher.encrypt(blockAt(padded, i) ^ blockAt(result, result.size() - BlockSize)));
    return result.toBase64();
}

QByteArray decrypt(const QByteArray& text, const QString& passPhrase) {
    const auto decoded = QByteArray::fromBase64Encoding(text, QByteArray::AbortOnBase64DecodingErrors);
    const QByteArray& bytes = *decoded;
    // Salt, vector and one block make 96 bytes, the least there can be, since even an empty text
    // is padded.
    if (!decoded || bytes.size() < 3 * BlockSize || bytes.size() % BlockSize != 0)
        throw std::runtime_error("The text is not an encrypted one");

    const Rijndael cipher = cipherFor(passPhrase, bytes.first(BlockSize));
    QByteArray plain;
    plain.reserve(bytes.size());
    for (qsizetype i = 2 * BlockSize; i < bytes.size(); i += BlockSize)
        append(plain, cipher.decrypt(blockAt(bytes, i)) ^ blockAt(bytes, i - BlockSize));
    removePadding(plain);
    return plain;
}

}
