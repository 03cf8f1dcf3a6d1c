/*
 * Checks the number, colour and text helpers with small worked values, and the removal events of
 * two list containers.
 */
#include "devtools/library/Extensions.h"

#include "devtools/library/ListContainer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(ExtensionsTest, roundsUpToAStep) {
    // 2.5 lies halfway and goes to the even 2. For -7 the rest is -2, so -7 + 5 + 2 gives 0 and
    // not -5.
    const std::tuple<float, int, int> cases[] = {{7.2f, 5, 10}, {10, 5, 10}, {2.5f, 1, 2}, {-7, 5, 0}, {7, 0, 0}};
    for (const auto& [value, step, rounded] : cases)
        EXPECT_EQ(RoundToNextNumberStep(value, step), rounded) << value;
}

TEST(ExtensionsTest, changesSaturationAndMasks) {
    EXPECT_EQ(ChangeSaturation(QColor(255, 0, 0, 9), 1).rgba(), qRgb(255, 0, 0));
    // Pure red has the brightness sqrt(0.299), about 0.547, and 255 times that is 139.
    EXPECT_EQ(ChangeSaturation(QColor(255, 0, 0), 0).rgba(), qRgb(139, 139, 139));
    // The 28 letters give 56 bytes, and equal halves show that the mask repeats within 28.
    const QByteArray masked = Mask(QString(28, 'a'));
    EXPECT_EQ(masked.first(28), masked.sliced(28));
    EXPECT_EQ(masked[0] ^ Mask("b")[0], 'a' ^ 'b');
}

TEST(ListContainerTest, tellsOnlyOfWhatWasRemoved) {
    QList<int> removed;
    ListContainer<int> list;
    DictionaryListContainer<QString, int> lists;
    const Subscription first = list.OnItemRemoved.subscribe([&](int item) { removed << item; });
    const Subscription second = lists.OnItemRemoved.subscribe([&](int item) { removed << item; });
    for (const int item : {1, 2, 1})
        list.AddItem(item);
    lists.AddItem("mill", 5);
    // The list holds 1 twice and loses only the first. Removing 5 from it, 1 from "mill" or
    // anything from "farm" finds nothing and must raise no event.
    for (const int item : {1, 5}) {
        list.RemoveItem(item);
        lists.RemoveItem("mill", item);
        lists.RemoveItem("farm", item);
    }
    EXPECT_EQ(removed, (QList{1, 5}));
    EXPECT_EQ(list.GetAllItems(), (QList{2, 1}));
    EXPECT_EQ(lists.GetAllItems().size(), 1);
}

}
}
