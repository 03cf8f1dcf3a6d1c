/*
 * Checks applyJsonPatch() with one operation at a time on the same small document, comparing
 * results byte by byte, and isStandardJson() with texts just inside and outside its rules.
 */
#include "server/JsonPatch.h"
#include "server/RawJson.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(JsonPatchTest, followsTheStandardAndKeepsTheRestToTheLetter) {
    // Made of things that are easily damaged or misread: a number written 5.0, uneven blanks, a
    // string with a bracket and a comma, and an escaped name that also contains a slash.
    const QByteArray document = R"({"a":5.0, "l":[1, {"x":"],"}], "\u0062/":{}})";
    const struct {
        const char* operation;
        /// Null for a patch that must be refused.
        const char* result;
    } cases[] = {
        {R"("op":"replace","path":"/l/1/x","value":null)", R"({"a":5.0, "l":[1, {"x":null}], "\u0062/":{}})"},
        {R"("op":"add","path":"/b~1/\"","value":1)", R"({"a":5.0, "l":[1, {"x":"],"}], "\u0062/":{"\"":1}})"},
        {R"("op":"add","path":"/l/0","value":0)", R"({"a":5.0, "l":[0,1, {"x":"],"}], "\u0062/":{}})"},
        {R"("op":"add","path":"/l/2","value":0)", R"({"a":5.0, "l":[1, {"x":"],"},0], "\u0062/":{}})"},
        {R"("op":"remove","path":"/l/1")", R"({"a":5.0, "l":[1], "\u0062/":{}})"},
        {R"("op":"remove","path":"/l/1/x")", R"({"a":5.0, "l":[1, {}], "\u0062/":{}})"},
        {R"("op":"move","from":"/a","path":"/l/-")", R"({ "l":[1, {"x":"],"},5.0], "\u0062/":{}})"},
        {R"("op":"copy","from":"/l/0","path":"/a")", R"({"a":1, "l":[1, {"x":"],"}], "\u0062/":{}})"},
        {R"("op":"test","path":"","value":{"b/":{},"l":[1,{"x":"],"}],"a":5})", document.constData()},
        {R"("op":"test","path":"/a","value":6)", nullptr},
        {R"("op":"add","path":"/a/b","value":1)", nullptr},
        {R"("op":"remove","path":"/a/b")", nullptr},
        {R"("op":"add","path":"/l/3","value":1)", nullptr},
        {R"("op":"replace","path":"/l/01","value":1)", nullptr},
        {R"("op":"add","path":"/c")", nullptr},
        {R"("op":"move","from":"/l","path":"/l/0")", nullptr},
        {R"("op":"copy","from":"","path":"/twice")", nullptr},
    };
    for (const auto& [operation, result] : cases) {
        QByteArray patched = document;
        // The document has 44 bytes, so most operations fit into 80. Copying it whole into itself
        // adds 9 bytes for ,"twice": and another 44, which makes 97 and is refused.
        const auto count = applyJsonPatch(patched, "[{" + QByteArray(operation) + "}]", 80);
        EXPECT_EQ(count.has_value(), result != nullptr) << operation;
        // A refused patch must leave the document as it was.
        EXPECT_STREQ(patched.constData(), result ? result : document.constData()) << operation;
    }
}

TEST(JsonPatchTest, onlyStandardJsonThatGamesCanReadPasses) {
    const auto nested = [](int depth) { return QByteArray(depth, '[') + QByteArray(depth, ']'); };
    EXPECT_TRUE(isStandardJson(nested(100)));
    // Brackets inside a string do not count as nesting.
    EXPECT_TRUE(isStandardJson('"' + nested(500) + '"'));
    // The explicit length keeps the zero byte and the quote behind it in the text. 101 levels are
    // one more than the deepest that passes.
    for (const QByteArray& text : QByteArrayList{"", "[2.e3]", R"(["\x00"])", "[\"\t\"]", "[01]", "[\"\xff\"]", "[1,]",
                                                 "\xef\xbb\xbf{}", QByteArray("{}\0\"", 4), nested(101)})
        EXPECT_FALSE(isStandardJson(text)) << text.toStdString();
}

}
}
