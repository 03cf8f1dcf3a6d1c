#include "engine/data/MD5Helper.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(MD5HelperTest, digestsTextsAsUtf8OrAsAscii) {
    EXPECT_EQ(MD5Hash::GenerateString(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(MD5Helper::CalculateHash("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(MD5Helper::CalculateHash("Mühle"), MD5Hash::GenerateString("M?hle"));
    EXPECT_NE(MD5Hash::GenerateString("Mühle"), MD5Hash::GenerateString("M?hle"));
}

}
}
