#include "world/roads/PathDecorations.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct PathMeshTest : testing::Test {
    template<class T>
    std::unique_ptr<T> make(const QByteArray& qml) {
        engine.addImportPath("qrc:/");
        QQmlComponent look(&engine);
        look.setData("import QtQuick\nimport Fernhallow\n" + qml, {});
        std::unique_ptr<QObject> object(look.create());
        EXPECT_TRUE(object) << look.errorString().toStdString();
        return std::unique_ptr<T>(qobject_cast<T*>(object.release()));
    }

    QQmlEngine engine;
};

TEST_F(PathMeshTest, archesAndFadesAlongItsCurve) {
    const auto path = make<PathMesh>("PathMesh { from: '-20,0,0'; to: '20,0,0'; height: 8; width: 2 }");
    EXPECT_EQ(path->GetPosition(5), QVector3D(0, 0, 0));
    EXPECT_FLOAT_EQ(path->GetHeight(5).y(), 8);
    EXPECT_EQ(path->GetColor(5).alpha(), 255);
    EXPECT_EQ(path->GetColor(0).alpha(), 0);
    EXPECT_EQ(path->indexData().size(), 10 * 6 * int(sizeof(quint32)));
    EXPECT_TRUE(qFuzzyCompare(path->boundsMin(), QVector3D(-20, 0, -2)));
    EXPECT_TRUE(qFuzzyCompare(path->boundsMax(), QVector3D(20, 8, 2)));
    const auto central = make<PathMesh>("PathMesh { from: '0,0,0'; to: '20,0,0'; width: 2 }");
    EXPECT_FLOAT_EQ(central->boundsMax().z(), 2) << "a ribbon from the middle of the world has a width, too";
}

TEST_F(PathMeshTest, decorationsBeginEvenlyAndGoNowhereWithoutDensity) {
    const auto decorator =
        make<PathDecorator>("PathDecorator { density: 0.5; path: PathMesh { from: '-20,0,0'; to: '20,0,0' } }");
    const QList<qreal> starts = decorator->starts();
    ASSERT_EQ(starts.size(), 4);
    for (int i = 0; i < 4; ++i)
        EXPECT_NEAR(starts[i], 0.25 + 0.2 * i, 1e-6);
    decorator->setProperty("density", 0);
    EXPECT_TRUE(decorator->starts().isEmpty());
}

}
}
