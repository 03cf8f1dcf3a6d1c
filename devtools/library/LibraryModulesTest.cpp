/*
 * Tests the checksum, encryption and save modules by what they return, throw and leave in a
 * temporary folder. Digests and file contents are spelled out, so a change to a stored format
 * shows up here. The save tests share a fixture whose modules work on one folder and one set of
 * preferences, which lets a second module read what the first one wrote.
 */
#include "devtools/library/AdvancedEncryptionModule.h"
#include "devtools/library/ChecksumCheckerModule.h"
#include "devtools/library/SaveLoadModule.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"

#include <QRandomGenerator>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ThrowsMessage;

TEST(ChecksumCheckerModuleTest, knowsItsAlgorithms) {
    // The digests of "abc" are published test values. The comparison covers only the given
    // beginning, which is the whole digest for MD5, and expects capital letters.
    const std::pair<QString, const char*> beginnings[] = {
        {HashAlgorithms::MD5, "900150983CD24FB0D6963F7D28E17F72"},
        {HashAlgorithms::SHA1, "A9993E36"},
        {HashAlgorithms::SHA256, "BA7816BF"},
        {HashAlgorithms::SHA384, "CB00753F"},
        {HashAlgorithms::SHA512, "DDAF35A1"},
        {HashAlgorithms::RIPEMD160, "8EB208F7"},
    };
    const ChecksumCheckerModule module;
    for (const auto& [algorithm, beginning] : beginnings)
        EXPECT_TRUE(module.CreateHashFromString("abc", algorithm).startsWith(beginning)) << qPrintable(algorithm);
    EXPECT_THROW(module.CreateHashFromString("abc", "Guess"), std::invalid_argument);
}

TEST(ChecksumCheckerModuleTest, checksAgainstWhatWasRecorded) {
    const TemporaryFolder folder;
    // The explicit length keeps the zero byte in the middle from ending the data. The first byte
    // is not valid UTF-8, so a detour through text would change the contents.
    const QByteArray binary("\xff\0\xfe", 3);
    folder.write("map", binary);
    ChecksumCheckerModule first, module;
    first.AddHashForString("motto", "abc", "MD5");
    first.AddHashForFile("map", folder.path("map"), "SHA256");
    module.InitializeFromJson(first.JsonRepresentation());
    // An empty text has to leave the entries from the line before in place, because the checks
    // below still rely on them.
    module.InitializeFromJson("");

    EXPECT_TRUE(module.CheckString("motto", "abc"));
    EXPECT_FALSE(module.CheckString("motto", "abd"));
    EXPECT_TRUE(module.CheckFile(folder.path("map"), binary));
    EXPECT_THAT([&] { module.AddHashForString("motto", "", "MD5"); },
                ThrowsMessage<std::exception>("Entry 'motto' already exists!"));
    EXPECT_THAT([&] { module.GetChecksumByFile(""); },
                ThrowsMessage<std::exception>("Unable to find a entry for url = "));
    module.RemoveHash("motto");
    EXPECT_THAT([&] { module.RemoveHash("motto"); }, ThrowsMessage<std::exception>("Entry 'motto' doesn't exists!"));
}

TEST(AdvancedEncryptionModuleTest, writesTheAgreedFormat) {
    const AdvancedEncryptionModule module("meadow");
    EXPECT_EQ(module.Encrypt("twenty bytes of text", "").toHex(),
              "ea61aaf2a6d7e8aae25648317c0c52f72d6aecde8291c47455e7c026c0115047");
    const QString secret = module.EncryptString("twenty bytes of text", "", false);
    // Base64 writes 4 characters for every 3 bytes begun, so 44 characters have room for 32 bytes,
    // the length of the result above.
    EXPECT_EQ(secret.size(), 44);
    // Equal input gives different results here, so only the size can be compared with a fixed
    // value.
    EXPECT_NE(secret, module.EncryptString("twenty bytes of text", "", false));
    EXPECT_EQ(module.EncryptString("", "", true), "");
    EXPECT_EQ(Compressor::Decompress(QByteArray::fromHex("4b4c4a0600")), "abc");
}

TEST(AdvancedEncryptionModuleTest, readsWhatItWrote) {
    const AdvancedEncryptionModule module("meadow");
    // This makes 18000 characters but 21000 bytes in UTF-8, as the ü takes two bytes.
    const QString text = QString("Mühle ").repeated(3000);
    for (const bool compress : {false, true})
        EXPECT_EQ(module.DecryptString(module.EncryptString(text, "", compress), "meadow", compress), text);

    const TemporaryFolder folder;
    folder.write("plain", "short");
    folder.write("secret", module.EncryptFile(folder.path("plain"), ""));
    EXPECT_EQ(module.DecryptFile(folder.path("secret"), ""), "short");
    // A file and a text are encrypted in different forms, and the check below shows that one
    // cannot be read as the other.
    EXPECT_NE(folder.read("secret"), module.Encrypt("short", ""));
    EXPECT_THROW(module.DecryptString(folder.read("secret").toBase64(), "", false), CryptorError) << "it has no prefix";
}

TEST(AdvancedEncryptionModuleTest, survivesHostileInput) {
    const AdvancedEncryptionModule module("meadow");
    EXPECT_THROW(module.DecryptString("not Base64!", "", false), CryptorError);
    // One byte more than the limit is enough to be refused. The repeated letter keeps the packed
    // form small.
    const QByteArray bomb = Compressor::Compress(QByteArray(Compressor::LargestResult + 1, 'a'));
    EXPECT_THROW(Compressor::Decompress(bomb), CryptorError);

    QRandomGenerator random(1);
    const QString text = QString::number(1e300, 'f');
    const QByteArray packed = Compressor::Compress(text.toUtf8());
    const QByteArray secret = QByteArray::fromBase64(module.EncryptString(text, "", true).toLatin1());
    const auto damaged = [&](QByteArray bytes) {
        // The factor runs from 1 to 255 and is never 0, so the chosen byte is sure to change.
        // About half of the results are then also cut to a random shorter length, possibly to
        // nothing.
        bytes[random.bounded(bytes.size())] ^= char(random.bounded(1, 256));
        return random.bounded(2) ? bytes : bytes.first(random.bounded(bytes.size()));
    };
    for (int round = 0; round < 3000; ++round) {
        try {
            // Every twentieth round decrypts, which makes 150 of the 3000, and the others only
            // unpack. Damage may go unnoticed or raise a CryptorError, but another exception fails
            // the test.
            round % 20 ? void(Compressor::Decompress(damaged(packed)))
                       : void(module.DecryptString(damaged(secret).toBase64(), "", true));
        } catch (const CryptorError&) {
        }
    }
}

struct SaveLoadModuleTest : testing::Test {
    // Each call builds a new module over the same folder and preferences, which stands for a
    // restart of the program.
    SaveLoadModule plain(const char* name = "values") { return {folder, preferences, modules, name}; }
    SaveLoadAndBackup withBackup(const QString& name = "values") {
        return {folder, preferences, modules, name, name + ".old"};
    }
    void store(int coins, const char* name = "values") {
        auto module = withBackup(name);
        module.Set("coins", coins);
        module.Save();
    }

    CapturedLog log;
    TemporaryFolder folder;
    // The members are built in the order of their declaration, so the folder has to come before
    // the preferences that use it.
    Preferences preferences{folder};
    ModuleManager modules;
    ChecksumCheckerModule& checksums = modules.RegisterModule<ChecksumCheckerModule>();
};

TEST_F(SaveLoadModuleTest, keepsFiveTypes) {
    auto module = plain();
    module.Set("coins", 5);
    module.Set("sound", true);
    module.Set("zoom", 0.1f);
    module.Set("rank", QChar('A'));
    module.Set("motto", QString("two\r\nlines"));
    // Keys and characters with a line break are refused, whereas a text merely loses its breaks,
    // as "twolines" shows below.
    EXPECT_THROW(module.Set("two\nlines", 1), SaveLoadModule::SaveLoadException);
    EXPECT_THROW(module.Set("rank", QChar('\n')), SaveLoadModule::SaveLoadException);
    module.Save();
    EXPECT_EQ(folder.read("values"),
              "coins\nSystem.Int32\n5\n\nsound\nSystem.Boolean\nTrue\n\nzoom\nSystem.Single\n0.1\n\n"
              "rank\nSystem.Char\nA\n\nmotto\nSystem.String\ntwolines\n\n");

    auto later = plain();
    EXPECT_EQ(later.Get<float>("zoom"), 0.1f);
    EXPECT_EQ(later.SaveString(), module.SaveString());
    // The default is also stored, so the next call finds 3 without one. The comparison of the save
    // strings has to come first, since this adds a value.
    EXPECT_EQ(later.Get("lives", 3), 3);
    EXPECT_EQ(later.Get<int>("lives"), 3);
    EXPECT_THAT([&] { later.Get<float>("coins"); },
                ThrowsMessage<std::exception>("Value with key = 'coins' is not of type 'System.Single'!"));
}

TEST_F(SaveLoadModuleTest, hashesKeysAndSavesAnEmptiedStore) {
    auto module = plain();
    module.UseKeyHashing(checksums);
    module.Set("abc", 5);
    module.Save();
    EXPECT_TRUE(folder.read("values").startsWith("BA7816BF"));
    EXPECT_EQ(module.Get<int>("abc"), 5);

    auto cleared = plain();
    // Clearing counts as a change even though nothing was loaded, so saving replaces the file with
    // an empty one.
    cleared.Clear();
    cleared.Save();
    EXPECT_EQ(folder.read("values"), "");
}

TEST_F(SaveLoadModuleTest, writesNothingWithoutTheChecksumModule) {
    modules.UnregisterAllModules();
    // The checksum is needed before the file is written, so the failure leaves no file behind.
    EXPECT_THROW(store(5), SaveLoadModule::SaveLoadException);
    EXPECT_FALSE(folder.has("values"));
}

TEST_F(SaveLoadModuleTest, theBackupReplacesADamagedFile) {
    // The first file is well formed but does not match its checksum, and the second is gone. The
    // last two lose their checksum first, so that reading itself has to fail: one has 3 lines
    // where 4 make a value, the other has abc as a number.
    const std::function<void()> mishaps[] = {
        [&] { folder.write("values", "coins\nSystem.Int32\n999\n\n"); },
        [&] { folder.remove("values"); },
        [&] { preferences.remove("SL.values"), folder.write("values", "coins\nSystem.Int32\n6\n"); },
        [&] { preferences.remove("SL.values"), folder.write("values", "coins\nSystem.Int32\nabc\n\n"); },
    };
    for (const auto& mishap : mishaps) {
        store(5);
        // Loading before this change copies the file with 5 to the backup, so 5 is what remains
        // after the mishap.
        store(6);
        mishap();
        EXPECT_EQ(withBackup().Get<int>("coins"), 5);
    }
    store(7);
    store(8, "others");
    EXPECT_EQ(withBackup().Get<int>("coins"), 7) << "another file has a checksum of its own";
}

}
}
