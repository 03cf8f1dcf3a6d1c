#include "ui/lists/VerticalAsyncScroller.h"

#include "engine/routines/Task.h"
#include "engine/scene/Stage.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

/// A list of numbers whose pages the test answers.
class HandFedList : public VerticalAsyncScroller {
    Q_OBJECT
public:
    std::vector<int> starts;
    std::vector<Task<QVariantList>> pages;

protected:
    INJECT(HandFedList)
    Async<QVariantList> LoadItems(int startIndex, int) override {
        starts.push_back(startIndex);
        const Task<QVariantList> page = pages.emplace_back();
        co_return co_await page;
    }
    QString identityOf(const QVariant& value) const override { return value.toString(); }
};

/// A list whose view shows ten rows. The parameter is whether it grows upwards.
struct PagedListTest : testing::TestWithParam<bool> {
    PagedListTest() {
        qmlRegisterType<HandFedList>("ListTest", 1, 0, "HandFedList");
        container.instance(stage);
        look.setData(QByteArray(R"(import QtQuick; import Fernhallow; import ListTest
            PagedList {
                width: 100; height: 500; spacing: 0; list: fed; growsUp: )") +
                         (GetParam() ? "true" : "false") + R"(
                HandFedList { id: fed }
                delegate: Item { required property var value; width: 100; height: 50 }
            })",
                     QUrl());
        list = &create<HandFedList>(container, &look);
        for (QQuickItem* child : static_cast<QQuickItem*>(list->object())->childItems())
            if (child->inherits("QQuickListView")) view = child;
        pass(0);
    }

    void pass(double seconds) {
        clock.now += seconds;
        QMetaObject::invokeMethod(view, "forceLayout");
        frames.run(seconds);
    }
    void answer(int first, int count) {
        QVariantList values;
        for (int i = 0; i < count; ++i)
            values << first + i;
        Task(list->pages.back()).complete(values);
        pass(0);
    }
    void scrollTo(int row) {
        QMetaObject::invokeMethod(view, "positionViewAtIndex", Q_ARG(int, row), Q_ARG(int, 1));
        pass(0);
    }
    int valueAt(double y) {
        int index = -1;
        QMetaObject::invokeMethod(view, "indexAt", Q_RETURN_ARG(int, index), Q_ARG(double, 1),
                                  Q_ARG(double, view->property("contentY").toDouble() + y));
        return list->Values().value(index, -999).toInt();
    }
    int firstInSight() { return valueAt(GetParam() ? 490 : 10); }

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Stage stage{frames};
    QQmlComponent look{&stage};
    HandFedList* list;
    QQuickItem* view = nullptr;
};
INSTANTIATE_TEST_SUITE_P(BothDirections, PagedListTest, testing::Bool());

TEST_P(PagedListTest, asksForOnePageAtATimeBeforeTheEndIsReached) {
    EXPECT_TRUE(list->isLoading());
    answer(0, 100);
    EXPECT_EQ(firstInSight(), 0);
    scrollTo(40);
    EXPECT_THAT(list->starts, ElementsAre(0));
    scrollTo(60);
    scrollTo(90);
    EXPECT_THAT(list->starts, ElementsAre(0, 100));
    answer(100, 5);
    answer(0, 0);
    scrollTo(104);
    EXPECT_THAT(list->starts, ElementsAre(0, 100, 105));
    EXPECT_TRUE(list->property("ended").toBool());
    EXPECT_LT(view->property("contentItem").value<QQuickItem*>()->childItems().size(), 60);
}

TEST_P(PagedListTest, dropsAnAnswerFromBeforeAReload) {
    answer(0, 10);
    const auto late = list->pages.back();
    list->Reload();
    late.complete({77});
    answer(0, 0);
    EXPECT_TRUE(list->isEmpty());
}

TEST_P(PagedListTest, waitsLongerAfterEachFailure) {
    const CapturedLog log;
    for (const double pause : {1, 2, 4, 8, 16, 30, 30}) {
        const size_t asked = list->starts.size();
        Task(list->pages.back()).fail(std::make_exception_ptr(std::runtime_error("offline")));
        pass(pause - 0.25);
        EXPECT_EQ(list->starts.size(), asked);
        pass(0.25);
        EXPECT_EQ(list->starts.size(), asked + 1);
    }
    EXPECT_EQ(log.lines.front(), "error: Initial Load failed 1");
}

TEST_P(PagedListTest, aNewValueMovesOnlyAViewAtTheBeginningUnlessItIsForced) {
    answer(0, 100);
    list->AddInBeginning(-1, false);
    pass(0);
    EXPECT_EQ(firstInSight(), -1);

    scrollTo(30);
    const int seen = valueAt(240);
    for (int value = -2; value > -30; --value)
        list->AddInBeginning(value, false), pass(0);
    EXPECT_EQ(valueAt(240), seen);

    list->AddInBeginning(-30, true);
    pass(0);
    EXPECT_EQ(firstInSight(), -30);
    EXPECT_NEAR(list->Offset(), 0, 1);
}

TEST_P(PagedListTest, aValueAddedWhileAPageIsUnderWayIsListedOnceAndInOrder) {
    list->AddInBeginning(1, false);
    answer(1, 2);
    list->AddInBeginning(0, false);
    list->AddInBeginning(2, false);
    answer(3, 1);
    EXPECT_EQ(list->Values(), QVariantList({0, 1, 2, 3}));
}

}
}

#include "VerticalAsyncScrollerTest.moc"
