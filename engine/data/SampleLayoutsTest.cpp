#include "engine/data/StringSerializationAPI.h"
#include "engine/data/VectorMembers.h"

#include <QDate>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

// Two samples of how a record is upgraded. The game's records of these names have one layout only.

/// The second layout adds a member that is made from the first one.
struct SampleSelectionData {
    static constexpr RecordLayout Layout{"ObjectSelectionData", 2};

    QString SelectedObjectSelectableID, SelectedObjectName;

    void describe(Members& members) {
        members("SelectedObjectSelectableID", SelectedObjectSelectableID);
        if (members.layout < 2)
            SelectedObjectName = SelectedObjectSelectableID + "_Name";
        else
            members("SelectedObjectName", SelectedObjectName);
    }
};

/// The second layout adds two members; the third changes the type of one and the value of the other.
struct SampleUseData {
    static constexpr RecordLayout Layout{"ManagerUseData", 3};

    QDate LastUsed;
    int Uses = 0;
    QString TestPropertyOne = "Empty";
    QVector3D TestPropertyTwo{10, 10, 5};

    void describe(Members& members) {
        members("LastUsed", LastUsed);
        members("Uses", Uses);
        if (members.layout < 2)
            TestPropertyTwo = {1, 1, 5};
        else
            members("TestPropertyTwo", TestPropertyTwo);
        if (members.layout >= 3) return members("TestPropertyOne", TestPropertyOne);

        float number = members.layout < 2 ? 10 : 1;
        if (members.layout == 2) members("TestPropertyOne", number);
        TestPropertyOne = QString::number(number - 2);
        TestPropertyTwo *= 2;
    }
};

TEST(SampleLayoutsTest, aRecordPassesThroughEveryLaterLayout) {
    const auto selection = StringSerializationAPI::Deserialize<SampleSelectionData>(
        R"({"SelectedObjectSelectableID":"Mill","$version":"ObjectSelectionData_v1"})");
    EXPECT_EQ(selection->SelectedObjectName, "Mill_Name");

    const std::tuple<const char*, const char*, QVector3D> cases[] = {
        {R"({"Uses":3,"$version":"ManagerUseData_v1"})", "8", {2, 2, 10}},
        {R"({"Uses":3,"TestPropertyOne":4.5,"$version":"ManagerUseData_v2"})", "2.5", {20, 20, 10}},
        {R"({"Uses":3,"$version":"ManagerUseData_v3"})", "Empty", {10, 10, 5}},
    };
    for (const auto& [text, one, two] : cases) {
        const auto uses = StringSerializationAPI::Deserialize<SampleUseData>(text);
        EXPECT_EQ(std::tuple(uses->Uses, uses->TestPropertyOne, uses->TestPropertyTwo),
                  std::tuple(3, QString(one), two));
    }
}

}
}
