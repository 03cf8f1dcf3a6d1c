#include "engine/testing/HandAnimations.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(TurningCardTest, aTurnEndsWithTheFaceThatIsWanted) {
    HandAnimations animations;
    QQmlEngine engine;
    engine.addImportPath("qrc:/");
    QQmlComponent look(&engine);
    look.setData("import Fernhallow\nTurningCard { settled: true }", {});
    const std::unique_ptr<QObject> card(look.create());
    ASSERT_TRUE(card) << qPrintable(look.errorString());
    for (const int face : {1, 2, 0, 1}) {
        card->setProperty("wanted", face);
        for (int step = 0; step < 10; ++step)
            animations.pass(0.1);
        EXPECT_EQ(card->property("face").toInt(), face);
    }
}

}
}
