/*
 * Saves and loads a small described object through real files in a temporary folder, encrypted and
 * plain, and checks the messages of loads that fail.
 */
#include "engine/storage/FileRepository.h"
#include "engine/data/Describe.h"
#include "engine/testing/TemporaryFolder.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct Recipe {
    QString name;
    int eggs = 0;

    // The names and their order appear in the plain JSON that a test below expects.
    DESCRIBE(name, eggs)
};

using Recipes = FileRepository<Recipe>;
using testing::HasSubstr;
using testing::ThrowsMessage;

TEST(FileRepositoryTest, keepsAnObjectThatOnlyItsOwnNameOpens) {
    const TemporaryFolder folder;
    const Recipes recipes(folder);
    EXPECT_FALSE(recipes.HasFile());
    recipes.Save({"Pancake", 3});
    EXPECT_TRUE(folder.has("loam.tide"));
    EXPECT_FALSE(folder.read("loam.tide").contains("Pancake"));
    EXPECT_EQ(recipes.Load().name, "Pancake");
    EXPECT_EQ(recipes.Load().eggs, 3);

    // The copy holds the same ciphertext, but its new name is now the pass phrase, so it does not
    // open. In the last case the name is right, but the encrypted text goes to the deserializer as
    // it is.
    folder.copy("loam.tide", "other");
    EXPECT_ANY_THROW(Recipes(folder, "other").Load());
    EXPECT_ANY_THROW(Recipes(folder, "loam.tide", false).Load());
}

TEST(FileRepositoryTest, keepsPlainTextWhenAskedTo) {
    const TemporaryFolder folder;
    const Recipes recipes(folder, "plain", false);
    recipes.Save({"Waffle", 2});
    EXPECT_EQ(folder.read("plain"), R"({"name":"Waffle","eggs":2})");
    EXPECT_EQ(recipes.Load().name, "Waffle");
}

TEST(FileRepositoryTest, saysWhyAFileCannotBeLoaded) {
    const TemporaryFolder folder;
    // The flag is captured by value because the inner function outlives the call that received it.
    const auto loading = [&](bool encrypted) { return [&, encrypted] { Recipes(folder, "file", encrypted).Load(); }; };
    EXPECT_THAT(loading(true), ThrowsMessage<FileError>(HasSubstr(" - No File At ")));
    folder.write("file", "");
    EXPECT_THAT(loading(true), ThrowsMessage<FileError>(HasSubstr(" - Encrypted Data Length 0")));
    EXPECT_THAT(loading(false), ThrowsMessage<FileError>(HasSubstr(" - Encrypted Data Length 0")));
}

}
}
