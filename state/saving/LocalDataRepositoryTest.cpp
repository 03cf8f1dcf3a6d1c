/*
 * Checks how LocalDataRepository reads, replaces and writes its two files, using encrypted files
 * in a temporary folder. write() makes a file in the form that the repository expects, and town()
 * asks a new repository each time, so its answer comes from the disk and not from an earlier
 * object's memory.
 */
#include "state/saving/LocalDataRepository.h"
#include "engine/storage/FileCipher.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

// These repeat the names in the repository. Changing one there makes tests fail here, as it
// should: the files of an earlier installation would no longer be found.
const QString Main = "RvasaqPreoheiZ.ifx", Backup = "N.ipz";

struct LocalDataRepositoryTest : testing::Test {
    void write(const QString& file, const QString& town) {
        LocalData document;
        document.Data["TownDatas"] = town;
        folder.write(file, encrypt(StringSerializationAPI::Serialize(document).toUtf8(), Main));
    }
    QString town() { return LocalDataRepository(folder).Get("TownDatas").LocalData; }

    TemporaryFolder folder;
    CapturedLog log;
};

TEST_F(LocalDataRepositoryTest, aNewDeviceBeginsWithAnEmptyDocument) {
    EXPECT_TRUE(LocalDataRepository(folder).Data().Data.empty());
    // Only the last line is compared, because each missing file has logged lines of its own before
    // it.
    EXPECT_EQ(log.lines.back(), "error: Both LocalData and its Backup failed to load...");
}

TEST_F(LocalDataRepositoryTest, anEarlierInstallationsGameIsFound) {
    write(Main, "one");
    write(Backup, "an older one");
    const auto texts = LocalDataRepository(folder).Get("TownDatas");
    EXPECT_EQ(texts.LocalData, "one");
    EXPECT_EQ(texts.BackupData, "an older one");
    EXPECT_TRUE(log.lines.empty());
}

TEST_F(LocalDataRepositoryTest, theBackupStandsInForADamagedFile) {
    write(Backup, "saved");
    // In turn: an empty file, text that was never encrypted, a wrong pass phrase, and, rightly
    // encrypted, text that is no JSON, nothing at all, and JSON of another kind.
    for (const QByteArray& damaged : {QByteArray(), QByteArray("{}"), encrypt("{}", "another phrase"),
                                      encrypt("no document", Main), encrypt("", Main), encrypt("[1]", Main)}) {
        folder.write(Main, damaged);
        // town() returns the main document's text, so this shows that the backup was copied into
        // its place.
        EXPECT_EQ(town(), "saved") << damaged.toStdString();
    }
}

TEST_F(LocalDataRepositoryTest, savingKeepsTheFormerStateOrACopyOfTheNewOne) {
    LocalDataRepository repository(folder);
    repository.Load();
    repository.Save(false);
    EXPECT_FALSE(folder.has(Main)) << "an empty document is not worth a file";

    repository.Set("TownDatas", "first");
    repository.Save(false);
    // There was no former file that the first save could have kept.
    EXPECT_FALSE(folder.has(Backup));
    repository.Set("TownDatas", "second");
    repository.Save(false);
    // The second save copied the file with "first" to the backup before it wrote "second".
    EXPECT_EQ(LocalDataRepository(folder).Get("TownDatas").BackupData, "first");
    repository.Save(true);
    // The bytes are equal because the new file is copied after the write and not encrypted a
    // second time.
    EXPECT_EQ(folder.read(Main), folder.read(Backup));
    EXPECT_EQ(town(), "second");
}

}
}
