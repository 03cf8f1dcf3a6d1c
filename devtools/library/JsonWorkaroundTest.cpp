/*
 * Tests the tolerant parser and its three groups of accessors with fixed cases, and then the
 * parser alone with extreme nesting and random text. The fixed cases show where damage costs one
 * value and where it costs the whole result.
 */
#include "devtools/library/JsonWorkaround.h"

#include <QRandomGenerator>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

using namespace JsonWorkaround;

TEST(JsonWorkaroundTest, readsWhatCanBeRead) {
    const std::pair<const char*, const char*> cases[] = {
        {"[1,,2,]", "[1,2]"},
        {"[1 2 maybe] and more", "[1,2,null]"},
        {R"({"a":1,"b":true,"a":2})", R"({"a":2,"b":true})"},
        {R"({"a" 1})", "null"},
        {"{a:1}", "null"},
        {"[1,2", "null"},
        {"[}", "null"},
        {"[:]", "null"},
        {"[1e5,-2.5,12x,1e999]", "[1e5,-2.5,0,0.0]"},
        {R"("\u00fc\n\/\"")", R"("ü\n/\"")"},
        {R"("open)", "null"},
        {"", "null"},
    };
    // Both sides pass through encode, so the expected JSON may be written freely and only the
    // values count.
    for (const auto& [text, read] : cases)
        EXPECT_EQ(encode(decode(text)), encode(Json::parse(read))) << text;
    EXPECT_TRUE(Decode("5").isNull());
    EXPECT_THROW(DecodeDouble("5"), JsonError);
}

TEST(JsonWorkaroundTest, accessorsAnswerADefault) {
    const Json object = decode(R"({"cut":7.9,"text":"12","word":"abc","loud":"TRUE","huge":1e30})");
    // The 7.9 is truncated, while 1e30 is a valid number that does not fit into an int and
    // therefore gives the default.
    for (const auto& [key, number] : {std::pair{"cut", 7}, {"text", 12}, {"word", 0}, {"absent", 0}, {"huge", 0}})
        EXPECT_EQ(JsonObject::GetInt(object, key), number) << key;
    EXPECT_TRUE(JsonObject::GetBool(object, "loud"));
    EXPECT_THROW(JsonObject::GetObject(object, "absent"), std::out_of_range);

    const Json list = decode(R"([true,1,2,{"a":1},"[3]"])");
    // Flags are judged by their text form: the number 1 reads as "1" and is true, but 2 is neither
    // "1" nor "true".
    EXPECT_TRUE(JsonArray::GetBool(list, 0) && JsonArray::GetBool(list, 1) && !JsonArray::GetBool(list, 2));
    EXPECT_EQ(encode(JsonArray::GetObject(list, 3)), R"({"a":1})");
    EXPECT_EQ(encode(JsonArray::GetArray(list, 4)), "[3]");
    // Index 5 is the first one behind the five elements, so both ends of the range are covered.
    EXPECT_EQ(JsonArray::GetString(list, 5) + JsonArray::GetString(list, -1), "");
}

TEST(JsonWorkaroundTest, aTableConvertsOrRefuses) {
    const Json table = decode(R"({"half":2.5,"flag":true,"text":"7","none":null,"large":9000000000,"list":[]})");
    for (const auto& [key, number] : {std::pair{"half", 2}, {"flag", 1}, {"text", 7}, {"none", 0}})
        EXPECT_EQ(JsonTable::ToInt(table, key), number) << key;
    EXPECT_THROW(JsonTable::ToInt(table, "large"), JsonError);
    EXPECT_THROW(JsonTable::ToBoolean(table, "list"), JsonError);
    EXPECT_THROW(JsonTable::GetSubtable(table, "list"), JsonError);
    EXPECT_EQ(JsonTable::ToJson(table, "text"), "\"7\"");
    EXPECT_EQ(JsonTable::ToJson(table, "large"), "");
}

TEST(JsonWorkaroundTest, anyTextEndsInValidJson) {
    // Recursion this deep would exhaust the stack. The parser gives up at its nesting limit, and
    // null is the proof that it did.
    EXPECT_TRUE(decode(QString(1'000'000, '[')).isNull());
    EXPECT_TRUE(decode(QString(R"({"a":)").repeated(100'000)).isNull());
    // The pieces combine into nearly valid JSON, broken escapes, lone surrogates and numbers that
    // overflow. Both square brackets are listed twice and so are drawn twice as often as the
    // others.
    const QStringList pieces = {"{",
                                "}",
                                "[",
                                "[",
                                "]",
                                "]",
                                ",",
                                ":",
                                "\"",
                                "\"k\":",
                                "\\",
                                "\\u",
                                "d800",
                                "-",
                                "1",
                                ".",
                                "e",
                                " ",
                                "true",
                                "ü",
                                QChar(0),
                                QChar(0xdc00),
                                "99999999999999999999"};
    // The fixed seed makes each run try the same texts, so a failure can be repeated.
    QRandomGenerator random(1);
    for (int round = 0; round < 20'000; ++round) {
        QString text;
        for (int count = random.bounded(24); count > 0; --count)
            text += pieces[random.bounded(pieces.size())];
        ASSERT_NO_THROW(Json::parse(encode(decode(text)).toUtf8())) << text.toStdString();
    }
}

}
}
