/*
 * Checks plain and protected preferences against the real INI file in a temporary folder. Tests
 * write through one object and read through another, or look at the raw file with onDisk(). Since
 * QSettings writes with a delay, save() has to come before onDisk(). Log messages are captured
 * where damage is expected.
 */
#include "engine/storage/Preferences.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"

#include <QFileInfo>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::HasSubstr;

struct PreferencesTest : testing::Test {
    TemporaryFolder folder;
    Vault vault{folder};

    std::string onDisk() { return folder.read("preferences.ini").toStdString(); }
};

TEST_F(PreferencesTest, outliveTheRun) {
    // These characters have a meaning in INI files or need escaping, so they show that a value
    // comes back exactly.
    const QString odd = "@a;\"b\"=c, ü\n";
    {
        Preferences preferences(folder);
        EXPECT_FALSE(preferences.has("DEVICE_ID"));
        EXPECT_EQ(preferences.read("DEVICE_ID", "none"), "none");
        preferences.write("DEVICE_ID", odd);
        preferences.write("gone", "1");
        preferences.remove("gone");
        preferences.save();
        EXPECT_THAT(onDisk(), HasSubstr("DEVICE_ID"));
    }
    const Preferences preferences(folder);
    EXPECT_EQ(preferences.read("DEVICE_ID"), odd);
    EXPECT_FALSE(preferences.has("gone"));
}

TEST_F(PreferencesTest, protectCredentials) {
    ProtectedPreferences credentials(folder, vault);
    credentials.write("USER_PIN", "98765");
    credentials.save();
    EXPECT_THAT(onDisk(), testing::Not(HasSubstr("98765")));
    // A new vault has no key in memory, so it must find the one that the first vault wrote to the
    // folder.
    Vault later(folder);
    EXPECT_EQ(ProtectedPreferences(folder, later).read("USER_PIN"), "98765");
}

TEST_F(PreferencesTest, readCredentialsOfEarlierVersionsAndProtectThemWithTheNextWrite) {
    folder.write("preferences.ini", "[General]\nUSER_PIN=98765\n");
    ProtectedPreferences credentials(folder, vault);
    EXPECT_EQ(credentials.read("USER_PIN"), "98765");
    // The read passes the unsealed text through unchanged, and the write seals it.
    credentials.write("USER_PIN", credentials.read("USER_PIN"));
    credentials.save();
    EXPECT_THAT(onDisk(), testing::Not(HasSubstr("98765")));
}

TEST_F(PreferencesTest, countDamagedCredentialsAsMissing) {
    const QByteArray sealed = vault.seal("98765", "USER_PIN");
    // Three damaged values: one moved to another key, one cut off, one changed.
    QByteArray changed = sealed;
    // The mark "sealed:" takes 7 characters, so index 20 is character 13 of the Base64 text. That
    // falls into the 12 bytes of the nonce, and the tag no longer fits. The text cut to 20
    // characters decodes to 9 bytes, fewer than nonce and tag need.
    changed[20] = changed[20] == 'A' ? 'B' : 'A';
    for (const QByteArray& stored : {vault.seal("98765", "USER_ID"), sealed.first(20), changed}) {
        CapturedLog log;
        // The plain class stores the sealed text as it is, and its temporary object writes the
        // file when it is destroyed at the end of this statement.
        Preferences(folder).write("USER_PIN", stored);
        ProtectedPreferences credentials(folder, vault);
        EXPECT_FALSE(credentials.has("USER_PIN"));
        EXPECT_THAT(log.lines, testing::ElementsAre(HasSubstr("USER_PIN")));
    }
}

TEST_F(PreferencesTest, surviveADamagedFile) {
    // One line has no equals sign and one section header is not closed, yet the constructor warns
    // only once and the intact entry survives.
    folder.write("preferences.ini", "[General]\nkept=1\nn\xff\xfe garbage\n[half\n");
    CapturedLog log;
    Preferences preferences(folder);
    EXPECT_EQ(log.lines.size(), 1u);
    EXPECT_EQ(preferences.read("kept"), "1");
    preferences.write("new", "2");
    preferences.save();
    EXPECT_THAT(onDisk(), HasSubstr("new=2"));
}

TEST_F(PreferencesTest, makeANewKeyForADamagedOne) {
    // The fixture's vault loads its key at the first use, so it still meets this file of 5 bytes.
    // Sealing replaces the key and logs the loss; opening then uses the key in memory and logs
    // nothing more.
    folder.write("vault.key", "short");
    CapturedLog log;
    EXPECT_EQ(vault.open(vault.seal("98765", "USER_PIN"), "USER_PIN"), "98765");
    EXPECT_THAT(log.lines, testing::ElementsAre(HasSubstr("lost")));
    EXPECT_EQ(folder.read("vault.key").size(), 32);
    const auto others = QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther;
    EXPECT_FALSE(QFileInfo(folder.path("vault.key")).permissions() & others);
}

}
}
