/*
 * Checks the general JSON form through one sample type with scalars, a list, maps, an optional, a
 * private member and a base class, and checks OrderedMap by itself. The describe methods drive
 * both writing and reading. Texts and error messages are compared exactly, so a change of member
 * order, number format or wording fails here.
 */
#include "engine/data/GeneralForm.h"
#include "engine/data/OrderedMap.h"

#include <QPointF>
#include <gtest/gtest.h>

#include <cmath>

namespace Quillmere {
namespace {

struct Range {
    float x = 0;
    float y = 0;
    void describe(Members& members) {
        members("x", x);
        members("y", y);
    }
};

struct Base {
    QString id = "base";
    void describe(Members& members) { members("id", id); }
};

class Sample : public Base {
public:
    int count = 3;
    double amount = 5;
    OrderedMap<Qt::DayOfWeek, Range> ranges{{Qt::Monday, {1, 2}}};
    OrderedMap<int, QString> names;
    std::vector<Qt::DayOfWeek> kinds{Qt::Tuesday};
    std::optional<Range> extra;

    // The private _hidden can be passed on from inside the class. The base comes last, which puts
    // id at the end of the text.
    void describe(Members& members) {
        members("count", count);
        members("amount", amount);
        members("_hidden", _hidden);
        members("ranges", ranges);
        members("names", names);
        members("kinds", kinds);
        members("extra", extra);
        Base::describe(members);
    }

private:
    bool _hidden = true;
};

std::string errorOf(const char* text) {
    try {
        fromJson<Sample>(text);
    } catch (const JsonError& error) {
        return error.what();
    }
    return "none";
}

TEST(GeneralForm, WritesEveryMemberInTheOrderOfTheDescription) {
    Sample sample;
    sample.names.set(7, "seven \"x\"\n");
    // An enumeration is expected by name as a map key but by number in a list, and whole
    // floating-point values keep their ".0".
    EXPECT_EQ(toJson(sample),
              QByteArray(R"({"count":3,"amount":5.0,"_hidden":true,"ranges":{"Monday":{"x":1.0,"y":2.0}},)"
                         R"("names":{"7":"seven \"x\"\n"},"kinds":[)" +
                         QByteArray::number(int(Qt::Tuesday)) + R"(],"extra":null,"id":"base"})"));
}

TEST(GeneralForm, KeepsDefaultsThatTheTextLacksAndReplacesListsAndMapsWhole) {
    // The default Monday range must vanish, 7.0 passes as the whole number 7, and 0 is kept though
    // no DayOfWeek has that value.
    const auto sample =
        fromJson<Sample>(R"({"unknown":[1],"ranges":{"Tuesday":{"y":0.1}},"kinds":["Monday",0],"count":7.0})");
    EXPECT_EQ(sample.count, 7);
    EXPECT_EQ(sample.id, "base");
    ASSERT_EQ(sample.ranges.size(), 1u);
    EXPECT_EQ(sample.ranges.at(Qt::Tuesday).y, 0.1f);
    EXPECT_EQ(sample.kinds, (std::vector{Qt::Monday, Qt::DayOfWeek(0)}));
    EXPECT_EQ(toJson(fromJson<Sample>(toJson(sample))), toJson(sample));
}

TEST(GeneralForm, NamesTheMemberThatCannotBeRead) {
    EXPECT_EQ(errorOf(R"({"ranges":{"Monday":{"x":"wide"}}})"),
              "ranges.Monday.x: a number is expected, but there is a text.");
    EXPECT_EQ(errorOf(R"({"kinds":["Monday","Munday"]})"), "kinds[1]: \"Munday\" is no DayOfWeek.");
    EXPECT_EQ(errorOf(R"({"names":{"x":"y"}})"), "names.x: \"x\" is no key of this map.");
    // 3000000000 is whole but above 2147483647, the largest 32-bit int.
    EXPECT_EQ(errorOf(R"({"count":3000000000})"), "count: 3000000000 is out of range.");
    EXPECT_EQ(errorOf("[]"), "an object is expected, but there is a list.");
}

TEST(GeneralForm, RefusesWhatIsNoJson) {
    // In turn: empty, cut off, too large for a double, followed by more text, invalid UTF-8, and
    // nested very deeply.
    for (const QByteArray& text : {QByteArray(), QByteArray("{"), QByteArray("{\"count\":1e999}"), QByteArray("{} x"),
                                   QByteArray("\"\xff\""), QByteArray(100000, '[')})
        EXPECT_THROW(fromJson<Sample>(text), JsonError) << text.left(20).toStdString();
    Sample endless;
    // JSON has no notation for infinity, so writing has to fail too.
    endless.amount = HUGE_VAL;
    EXPECT_THROW(toJson(endless), JsonError);
}

TEST(OrderedMap, KeepsThePlaceOfAReplacedValue) {
    OrderedMap<QString, int> map{{"a", 1}, {"b", 2}, {"a", 3}};
    EXPECT_EQ(map, (OrderedMap<QString, int>{{"a", 3}, {"b", 2}}));
    EXPECT_TRUE(map.remove(QString("a")));
    // The missing "c" is added with 0 behind "b", which became first when "a" was removed.
    EXPECT_EQ(map["c"], 0);
    EXPECT_EQ(map.begin()->first, "b");
    EXPECT_THROW(map.at(QString("a")), std::out_of_range);
}

}
}
