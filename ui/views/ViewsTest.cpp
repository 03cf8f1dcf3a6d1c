#include "engine/scene/Stage.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"
#include "ui/views/ViewPresenter.h"
#include "ui/views/ViewService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using enum ViewKind;

struct ViewsTest : testing::Test, Listener {
    ViewsTest() {
        container.instance(stage);
        container.single<ViewService>();
        container.value(ViewLooks{{{ShopScreen, look("Item { View { type: ViewKind.ShopScreen } }")},
                                   {SettingsScreen, look("Item { View { type: ViewKind.SettingsScreen } }")},
                                   {AccountScreen, look("Item { View { type: ViewKind.AccountScreen } }")}}});
        root =
            &stage.make(look("Item { ViewStack { type: ViewStackType.ScreenStack } ViewPresenter {} }"), container, {});
        stack = findOn<ViewStack>(root);
        stack->OnShowView.add(*this, [this](ViewStack&, ViewKind kind) { note("+", kind); });
        stack->OnHideView.add(*this, [this](ViewStack&, ViewKind kind) { note("-", kind); });
        stack->OnChange.add(*this, [this](ViewStack&, ViewKind kind) { note("=", kind); });
        frames.run(0.1);
    }

    QQmlComponent* look(const QByteArray& qml) {
        auto* component = new QQmlComponent(&stage, &stage);
        component->setData("import QtQuick\nimport Fernhallow\n" + qml, QUrl());
        return component;
    }

    void note(const char* sign, ViewKind kind) { story << sign + QString::number(int(kind)); }
    QStringList takeStory() { return std::exchange(story, {}); }

    QStringList shown() const {
        QStringList kinds;
        forEachBelow(*root, [&](QObject& below) {
            if (auto* view = dynamic_cast<View*>(&below); view && !isDoomed(view))
                kinds << view->GetIdentifier() + (view->isActive() ? "" : " hidden");
        });
        return kinds;
    }

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Stage stage{frames};
    QObject* root;
    ViewStack* stack;
    QStringList story;
};

TEST_F(ViewsTest, aStackTellsWhatItShowsAndHidesInOrder) {
    stack->Next(ShopScreen);
    stack->This(SettingsScreen);
    stack->Next(AccountScreen);
    EXPECT_EQ(takeStory(), QStringList({"+1", "=1", "-1", "+2", "=2", "+6", "=6"}));
    stack->Back();
    EXPECT_EQ(takeStory(), QStringList({"-6", "+2", "=2"}));
    stack->Next(AccountScreen);
    takeStory();
    stack->Clear();
    EXPECT_EQ(takeStory(), QStringList({"-6", "-2", "=0"}));
    stack->Back();
    EXPECT_EQ(takeStory(), QStringList({"=0"}));
}

TEST_F(ViewsTest, aPresenterKeepsAsManyHiddenViewsAsItHasRoomFor) {
    stack->Next(ShopScreen);
    stack->This(SettingsScreen);
    EXPECT_EQ(shown(), QStringList({"ShopScreen hidden", "SettingsScreen"}));
    stack->This(AccountScreen);
    frames.run(1.1), frames.run(0.1);
    EXPECT_EQ(shown(), QStringList({"ShopScreen hidden", "AccountScreen"}));
    stack->This(ShopScreen);
    frames.run(1.1), frames.run(0.1);
    EXPECT_EQ(shown(), QStringList({"ShopScreen"}));
}

TEST_F(ViewsTest, aViewNavigatesInTheStackThatShowsIt) {
    stack->Next(ShopScreen);
    findBelow<View>(root)->This(SettingsScreen);
    EXPECT_EQ(stack->GetActiveViewType(), SettingsScreen);
}

TEST_F(ViewsTest, whoFindsNoViewStaysWhereHeIs) {
    EXPECT_THROW(stack->Next(ShopDiamandsTab), std::runtime_error);
    EXPECT_TRUE(stack->IsEmpty());
    stack->Next(SettingsScreen);
    stack->Back();
    EXPECT_TRUE(stack->IsEmpty());
}

TEST_F(ViewsTest, aSecondStackOfAKindLeavesTheFirstInPlace) {
    auto& service = container.get<ViewService>();
    const CapturedLog log;
    QObject& second = stage.make(look("Item { ViewStack { type: ViewStackType.ScreenStack } }"), container, {});
    EXPECT_THAT(log.lines, testing::Contains("error: There already is a stack registed for stack type ScreenStack"));
    setShown(second, false);
    EXPECT_EQ(&service.GetStack(ViewStackType::ScreenStack), stack);
}

}
}
