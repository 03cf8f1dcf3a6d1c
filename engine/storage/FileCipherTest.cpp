/*
 * Pins the file format from three sides: the block cipher against a fixed key and result, a stored
 * file that must stay readable, and round trips through encrypt and decrypt. A change that alters
 * the format but still reads its own output fails on the stored file.
 */
#include "engine/storage/FileCipher.h"
#include "engine/storage/Rijndael.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

Rijndael::Block block(const char* hex) {
    Rijndael::Block block;
    std::ranges::copy(QByteArray::fromHex(hex), block.begin());
    return block;
}

TEST(FileCipherTest, knowsTheBlockCipher) {
    const Rijndael cipher(block("2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe"));
    const auto plain = block("3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8");
    const auto secret = block("a49e1cebf5ddfbed6b4e10b82dec1f3fdffcf80381ee3e8163e21c74f8618ed3");
    EXPECT_EQ(cipher.encrypt(plain), secret);
    EXPECT_EQ(cipher.decrypt(secret), plain);
}

// The first document of a new kingdom.
const QByteArray File = "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8gISIjJCUmJygpKissLS4vMDEyMzQ1Njc4OTo7PD0+P88uGv22"
                        "ddhz00TlM0CFxosUH4aizgoKrZsdKk8Gdz7uYPCk/qJGhTFI3DqL6noPXeVFFZ8srviEzeYwgRPUjihSWa0rTl+FTzi/"
                        "heJcpHViWcbtjuyqxLT/VbhwNQ6MVg==";

TEST(FileCipherTest, readsFilesOfEarlierInstallations) {
    EXPECT_EQ(decrypt(File, "RvasaqPreoheiZ.ifx"),
              R"({"Increment":0,"DeviceId":null,"Data":{},"$version":"LocalData_v1"})");
}

TEST(FileCipherTest, encryptsTheSameTextDifferentlyEachTime) {
    // These lengths surround the block of 32 bytes: 31 gets one byte of padding, 0 and 32 get a
    // whole block.
    for (int size : {0, 1, 31, 32, 33, 1000}) {
        const QByteArray plain(size, 'x');
        const QByteArray one = encrypt(plain, "Tür"), other = encrypt(plain, "Tür");
        EXPECT_NE(one, other);
        EXPECT_EQ(decrypt(one, "Tür"), plain);
        EXPECT_EQ(decrypt(other, "Tür"), plain);
    }
}

TEST(FileCipherTest, refusesWhatItCannotRead) {
    EXPECT_THROW(decrypt(File, "N.ipz"), std::runtime_error);
    // In turn: nothing, no Base64, 63 bytes where 96 are the least, 159 bytes, which are not whole
    // blocks, and a line break, which strict decoding refuses.
    for (const QByteArray& broken : {QByteArray(), QByteArray("{}"), File.first(84), File.chopped(4), File + "\n"})
        EXPECT_THROW(decrypt(broken, "RvasaqPreoheiZ.ifx"), std::runtime_error) << broken.toStdString();
}

}
}
