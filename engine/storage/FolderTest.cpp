/*
 * Checks a DataFolder on a nested path below a temporary folder, with a new fixture for each test.
 * Writing, copying and removing are judged by what read() and has() then give, privacy by the
 * permissions on the disk.
 */
#include "engine/testing/TemporaryFolder.h"

#include <QFileInfo>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct FolderTest : testing::Test {
    TemporaryFolder temporary;
    DataFolder folder{temporary.path("not/there/yet")};
};

TEST_F(FolderTest, keepsFiles) {
    EXPECT_FALSE(folder.has("a"));
    // The longer text goes first, so a write that did not shorten the file would leave a tail
    // after "new".
    folder.write("a", "old and long");
    folder.write("a", "new");
    folder.copy("a", "b");
    folder.write("a", "");
    EXPECT_EQ(folder.read("a"), "");
    EXPECT_EQ(folder.read("b"), "new");
    folder.remove("b");
    // Removing a file that is already gone must not throw.
    folder.remove("b");
    EXPECT_FALSE(folder.has("b"));
}

TEST_F(FolderTest, hidesFilesFromOtherReaders) {
    folder.write("key", "secret", DataFolder::Readers::Nobody);
    const auto others = QFile::ReadGroup | QFile::ReadOther | QFile::WriteGroup | QFile::WriteOther;
    EXPECT_FALSE(QFileInfo(folder.path("key")).permissions() & others);
}

TEST_F(FolderTest, namesTheFileThatFails) {
    // A path below a plain file cannot exist, so both attempts have to fail.
    folder.write("file", "");
    for (const auto& attempt : {+[](DataFolder& folder) { folder.read("file/inside"); },
                                +[](DataFolder& folder) { folder.write("file/inside", ""); }})
        try {
            attempt(folder);
            ADD_FAILURE() << "no error";
        } catch (const FileError& error) {
            EXPECT_NE(std::string(error.what()).find("not/there/yet/file/inside: "), std::string::npos) << error.what();
        }
}

}
}
