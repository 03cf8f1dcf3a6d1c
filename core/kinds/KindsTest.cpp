/*
 * Checks from inside QML that the registered enumerations resolve to their C++ numbers.
 */
#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>
#include <memory>

namespace Quillmere {
namespace {

TEST(KindsTest, looksNameThemAsCodeDoes) {
    QQmlEngine engine;
    // Lets the engine look for the Fernhallow module among the compiled-in resources.
    engine.addImportPath("qrc:/");
    QQmlComponent component(&engine);
    component.setData("import QtQml\n"
                      "import Fernhallow\n"
                      "QtObject { property var values: [SoftCurrency.Worker, ProducerType.Farm, RewardType.Unset] }",
                      {});
    std::unique_ptr<QObject> object(component.create());
    // create() gives null when an import or the syntax fails, and errorString() tells why.
    ASSERT_TRUE(object) << qPrintable(component.errorString());
    EXPECT_EQ(object->property("values").toList(), (QVariantList{2, 1, 0}));
}

}
}
