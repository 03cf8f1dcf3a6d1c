/*
 * Checks which texts are read as a version, which are refused, and how versions are ordered.
 */
#include "core/configuration/Version.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(VersionTest, readsThreeNumbersAndIgnoresTheRest) {
    EXPECT_EQ(Version::FromString("1.2.3"), (Version{1, 2, 3}));
    EXPECT_EQ(Version::FromString("1.2.3.9"), (Version{1, 2, 3}));
    // toInt skips outer blanks and takes a leading zero or plus.
    EXPECT_EQ(Version::FromString(" 01.+2.3 ").ToString(), "1.2.3");
    // Empty, too short, not a number, and too large for an int.
    for (const char* text : {"", "1.2", "1.x.3", "1.2.99999999999"})
        EXPECT_THROW(Version::FromString(text), std::invalid_argument) << text;
}

TEST(VersionTest, ordersByMajorThenMinorThenIncrement) {
    EXPECT_LT((Version{1, 2, 3}), (Version{1, 10, 0}));
    EXPECT_GT((Version{2, 0, 0}), (Version{1, 9, 9}));
    EXPECT_GT((Version{1, 2, 4}), (Version{1, 2, 3}));
}

}
}
