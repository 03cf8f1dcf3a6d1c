#include "engine/data/StringSerializationAPI.h"
#include "engine/data/OrderedMap.h"
#include "engine/time/DateTime.h"

#include <QDate>
#include <cmath>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct Reward {
    double amount = 1;
    void describe(Members& members) { members("amount", amount); }
};

/// A record in its third layout. The first kept its days in a map, the second had no sails.
struct MillData {
    static constexpr RecordLayout Layout{"MillData", 3};
    static constexpr auto TypeName = "Quillmere.MillData";

    QString name;
    Qt::DayOfWeek day = Qt::Monday;
    std::vector<int> days;
    int sails = 4;
    DateTime built;
    QDate lastUsed = QDate(2024, 2, 29);
    std::shared_ptr<const Reward> next;
    std::vector<std::shared_ptr<const Reward>> rewards;
    OrderedMap<int, float> prices;
    OrderedMap<Qt::DayOfWeek, bool> open;

    void describe(Members& members) {
        members("name", name);
        members("day", day);
        if (members.layout < 2) {
            OrderedMap<int, bool> flags;
            members("days", flags);
            for (const auto& [day, flag] : flags)
                days.push_back(day);
        } else {
            members("days", days);
        }
        if (members.layout < 3)
            sails = 6;
        else
            members("sails", sails);
        members("built", built);
        members("lastUsed", lastUsed);
        members("next", next);
        members("rewards", rewards);
        members("prices", prices);
        members("open", open);
    }
};

struct Request {
    static constexpr auto TypeName = "Mills+Request";
    QString key;
    AnyValue saved;
    void describe(Members& members) {
        members("key", key);
        members("saved", saved);
    }
};

std::string complaintOf(const char* text) {
    try {
        StringSerializationAPI::Deserialize<MillData>(text);
    } catch (const JsonError& error) {
        return error.what();
    }
    return "none";
}

TEST(StringSerializationAPI, WritesTheFormOfSavedRecords) {
    MillData mill;
    mill.built = *DateTime::fromText("2024-01-31T23:59:59.1234567Z");
    mill.prices = {{3, 0.1f}};
    mill.open = {{Qt::Friday, true}};
    const QString text = StringSerializationAPI::Serialize(mill);
    EXPECT_EQ(text.toStdString(),
              R"({"name":null,"day":"Monday","days":[],"sails":4,"built":"2024-01-31T23:59:59.1234567Z",)"
              R"("lastUsed":"2024-02-29T00:00:00.0000000","next":null,"rewards":[],"prices":[{"Key":3,"Value":0.1}],)"
              R"("open":{"Friday":true},"$version":"MillData_v3"})");
    EXPECT_EQ(StringSerializationAPI::Serialize(*StringSerializationAPI::Deserialize<MillData>(text)), text);
}

TEST(StringSerializationAPI, KeepsSharedObjectsShared) {
    MillData mill;
    mill.next = std::make_shared<Reward>(Reward{5});
    mill.rewards = {std::make_shared<Reward>(), mill.next, mill.next};
    const QString text = StringSerializationAPI::Serialize(mill);
    EXPECT_TRUE(
        text.contains(R"("next":{"amount":5.0,"$id":"1"},"rewards":[{"amount":1.0},{"$ref":"1"},{"$ref":"1"}])"))
        << text.toStdString();
    const auto read = StringSerializationAPI::Deserialize<MillData>(text);
    EXPECT_EQ(read->next->amount, 5);
    EXPECT_EQ(read->next, read->rewards[2]);
    EXPECT_NE(read->next, read->rewards[0]);

    const auto turned = StringSerializationAPI::Deserialize<MillData>(
        R"({"next":{"$ref":"7"},"rewards":[null,{"$id":"7","amount":2}]})");
    EXPECT_EQ(turned->next, turned->rewards[0]) << "nobody has to look for a null among them";
    EXPECT_EQ(turned->next->amount, 2);
    EXPECT_EQ(complaintOf(R"({"next":{"$ref":"7"}})"), "next: There is no object \"7\".");
}

TEST(StringSerializationAPI, ReadsBackWhatItWroteForNumbersWithoutEnd) {
    MillData mill;
    mill.next = std::make_shared<Reward>(Reward{HUGE_VAL});
    mill.prices = {{1, HUGE_VALF}, {2, -HUGE_VALF}, {3, std::nanf("")}};
    const auto read = StringSerializationAPI::Deserialize<MillData>(StringSerializationAPI::Serialize(mill));
    EXPECT_EQ(read->next->amount, std::numeric_limits<double>::max());
    constexpr float most = std::numeric_limits<float>::max();
    EXPECT_EQ(read->prices, (OrderedMap<int, float>{{1, most}, {2, -most}, {3, 0}}));
    EXPECT_EQ(complaintOf(R"({"prices":[{"Key":1,"Value":3.5e38}]})"), "prices[0].Value: 3.5e+38 is out of range.");
}

TEST(StringSerializationAPI, ReadsOlderLayouts) {
    const auto first = StringSerializationAPI::Deserialize<MillData>(
        R"({"days":[{"Key":3,"Value":true},{"Key":5,"Value":false}],"sails":9,"$version":"MillData_v1"})");
    EXPECT_EQ(first->days, (std::vector{3, 5}));
    EXPECT_EQ(first->sails, 6);
    EXPECT_EQ(StringSerializationAPI::Deserialize<MillData>(R"({"days":[1],"$version":"MillData_v2"})")->sails, 6);
    EXPECT_EQ(StringSerializationAPI::Deserialize<MillData>(R"({"days":[1]})")->sails, 4);
    EXPECT_EQ(complaintOf(R"({"$version":"MillData_v4"})"),
              R"(There is no migration path from "MillData_v4" to "MillData_v3")");
}

TEST(StringSerializationAPI, HasNothingForWhatIsNoJson) {
    EXPECT_EQ(StringSerializationAPI::Deserialize<MillData>("{"), nullptr);
    EXPECT_EQ(StringSerializationAPI::Deserialize<MillData>("null"), nullptr);
    EXPECT_EQ(complaintOf("[]"), "an object is expected, but there is a list.");
}

TEST(GraphSerializerImplementation, NamesTypesAndReplacesReservedMembersEverywhere) {
    MillData mill;
    mill.name = "a $type of mill";
    const QString text = GraphSerializerImplementation::SerializeObject(Request{"k", AnyValue(mill)});
    EXPECT_TRUE(text.startsWith(R"({"key":"k","saved":{"name":"a #type of mill",)"));
    EXPECT_TRUE(text.endsWith(R"(,"#version":"MillData_v3","#type":"Quillmere.MillData"},"#type":"Mills+Request"})"));
    EXPECT_EQ(
        GraphSerializerImplementation::Deserialize<MillData>(R"({"name":"#type","#version":"MillData_v3"})")->name,
        "$type");

    const qint64 number = 5250082658427387904;
    const QString wrapped = GraphSerializerImplementation::SerializeObject(number);
    EXPECT_EQ(wrapped, R"({"#type":"System.Int64","#content":5250082658427387904})");
    EXPECT_EQ(*GraphSerializerImplementation::Deserialize<qint64>(wrapped), number);
    EXPECT_EQ(*GraphSerializerImplementation::Deserialize<qint64>("5250082658427387904"), number);
}

}
}
