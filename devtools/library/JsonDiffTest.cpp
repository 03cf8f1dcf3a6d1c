/*
 * Checks the steps by their exact text for small cases, by their number for two long lists, and by
 * applying them to random values. For the last, the JSON Patch of nlohmann serves as an
 * independent judge.
 */
#include "devtools/library/JsonDiff.h"

#include <QRandomGenerator>
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace Quillmere {
namespace {

// Indexed by `Diff::Kind`, so the order must follow that enum.
const char* const operationNames[] = {"", "add", "remove", "replace"};

std::string stepsBetween(const QByteArray& a, const QByteArray& b, std::string_view identifier = {}) {
    QStringList steps;
    for (const Diff& diff : JsonDiff::Generate(Json::parse(a), Json::parse(b), identifier).Diffs)
        steps << QString("%1 %2 %3").arg(operationNames[diff.Operation], diff.Path(), toJson(diff.Value));
    return steps.join("; ").toStdString();
}

nlohmann::json randomJson(QRandomGenerator& random, int depth) {
    // At depth 0 only kind 0 is possible, a number, which ends the recursion. Kinds 2 and 3 both
    // give a list.
    const int kind = random.bounded(depth > 0 ? 4 : 1);
    // With just three different numbers, equal elements are frequent, and lists can be matched in
    // several ways.
    if (kind == 0) return random.bounded(3);
    auto value = kind == 1 ? nlohmann::json::object() : nlohmann::json::array();
    for (int count = random.bounded(7); count > 0; --count) {
        const auto inner = randomJson(random, depth - 1);
        // Two of the names hold characters that a path must escape, and one is empty. A name drawn
        // again overwrites its value.
        if (kind == 1)
            value[std::array{"id", "a/b", "~1", ""}[random.bounded(4)]] = inner;
        else
            value.push_back(inner);
    }
    return value;
}

TEST(JsonDiffTest, namesTheStepsInTheirOrder) {
    // Removals show null as their value. A replaced root has an empty path, which leaves two
    // spaces in a row.
    const std::array<const char*, 3> cases[] = {
        {R"({"A":[1]})", R"({"A":[1]})", ""},
        {R"({"A":1,"B":2})", R"({"B":3,"C":4})", "replace /B 3; add /C 4; remove /A null"},
        {"[1,2,3]", "[1,5,3]", "replace /1 5"},
        {"[1,2,3]", "[1,3]", "remove /1 null"},
        {"[1,3]", "[1,2,3]", "add /1 2"},
        {"[1,2]", "[2,1]", "add /0 2; remove /2 null"},
        {"[1,0,0,1]", "[1,0,0,0,1]", "add /3 0"},
        {R"({"a/b~":1})", R"({"a/b~":2})", "replace /a~1b~0 2"},
        {"[]", R"({"A":1})", R"(replace  {"A":1})"},
        {R"([{"id":1,"n":1}])", R"([{"id":1,"n":2}])", R"(replace /0 {"id":1,"n":2})"},
    };
    for (const auto& [a, b, steps] : cases)
        EXPECT_EQ(stepsBetween(a, b), steps) << a << " to " << b;
    // The element with id 1 goes first, so the one with id 2 is already at index 0 when its member
    // changes.
    EXPECT_EQ(stepsBetween(R"([{"id":1},{"id":2,"n":1}])", R"([{"id":2,"n":2}])", "id"),
              "remove /0 null; replace /0/n 2");
    EXPECT_EQ(toJson(JsonDiff::FromObjects(std::vector{1}, std::vector{2}).Diffs),
              R"([{"op":3,"path":"/0","value":2}])");
}

TEST(JsonDiffTest, longListsThatDifferThroughoutAreReplacedWhole) {
    // The lists share no element, so the table would need 50'001 * 50'001 cells. The result is one
    // step at the root.
    const auto diffs = JsonDiff::FromObjects(std::vector(50'000, 1), std::vector(50'000, 2)).Diffs;
    ASSERT_EQ(diffs.size(), 1u);
    EXPECT_EQ(diffs[0].Path(), "");
}

TEST(JsonDiffTest, theStepsTurnAnyValueIntoAnyOther) {
    // The fixed seed gives the same values in each run, so a failure can be repeated.
    QRandomGenerator random(1);
    for (int round = 0; round < 3000; ++round) {
        const auto a = randomJson(random, 1 + round % 3), b = randomJson(random, 1 + round % 3);
        auto patch = nlohmann::json::array();
        for (const Diff& diff :
             JsonDiff::Generate(Json::parse(a.dump()), Json::parse(b.dump()), round % 2 ? "id" : "").Diffs)
            patch.push_back({{"op", operationNames[diff.Operation]},
                             {"path", diff.Path().toStdString()},
                             {"value", nlohmann::json::parse(toJson(diff.Value).toStdString())}});
        // nlohmann's `json` sorts members by name, so their order does not count here, while that
        // of list elements does.
        ASSERT_EQ(a.patch(patch).dump(), b.dump()) << a.dump();
    }
}

}
}
