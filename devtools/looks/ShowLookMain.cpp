#include "app/testing/TestTownView.h"
#include "engine/scene/SceneTree.h"
#include "engine/window/GameWindow.h"
#include "ui/popups/PopupHandler.h"
#include "world/shapes/SolidPart.h"

#include <QFileInfo>
#include <QGuiApplication>
#include <QQuickItemGrabResult>
#include <QTimer>
#include <QtQml/qqmlextensionplugin.h>

#include <cstdio>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)
Q_IMPORT_QML_PLUGIN(Fernhallow_DevtoolsPlugin)

namespace {

using namespace Quillmere;

/// Buildings stand side by side in their three looks, other things of the world on a lawn.
QQuickItem& showOnGround(TestTownView& game, QObject& object, const QString& look) {
    const auto make = [&game](const Look& sheet, const QVariantMap& properties) -> QQuickItem& {
        return *qobject_cast<QQuickItem*>(&game.stage.make(sheet, game.view, {.properties = properties}));
    };
    if (auto* part = qobject_cast<SolidPart*>(&object))
        return make("ObjectOnGround.qml", {{"part", QVariant::fromValue(part)}});
    const bool isBuilding = object.metaObject()->indexOfProperty("visualsLevel") >= 0;
    game.frames.destroy(&object);
    if (!isBuilding) return make("ObjectOnGround.qml", {{"look", look}});
    return make("BuildingSheet.qml",
                {{"looks", QStringList{QFileInfo(look).baseName()}}, {"columns", 3}, {"distance", 75}});
}

QQuickItem& show(TestTownView& game, const QString& look) {
    QObject& object = game.stage.make(look, game.view, {});
    auto* item = qobject_cast<QQuickItem*>(&object);
    if (!item) return showOnGround(game, object, look);
    auto* popup = findBelow<PopupViewModel>(item);
    if (!popup) return *item;
    game.get<PopupHandler>().RequestDisplayPopup(*popup);
    return game.stage.root();
}

/// Saves a picture of the look with a transparent background, and ends the program.
void keepPictureAndEnd(QQuickItem& look, const QString& file) {
    const auto grab = look.grabToImage();
    QObject::connect(grab.get(), &QQuickItemGrabResult::ready, &look,
                     [grab, file] { QCoreApplication::exit(grab->saveToFile(file) ? 0 : 1); });
}

}

/// Shows the look of the first argument in the first town of a new kingdom. A second argument is a file in which its
/// picture is saved.
int main(int argc, char** argv) {
    const QGuiApplication application(argc, argv);
    if (argc < 2) return std::fputs("Name a look: ./play --look TryAgainView.qml\n", stderr), 2;
    try {
        TestTownView game(QLocale(QLocale::system().uiLanguages().value(0)).language());
        game.useShippedContent();
        game.open("GrasSettingTown1");
        GameWindow window(game.frames, game.stage.root());
        window.setTitle(argv[1]);
        window.resize(1280, 720);
        window.show();
        QQuickItem& shown = show(game, QFileInfo(argv[1]).fileName());
        if (shown.size().isEmpty()) shown.setSize(window.size());
        const int millisecondsToSettle = 1000;
        if (argc > 2) QTimer::singleShot(millisecondsToSettle, &shown, [&] { keepPictureAndEnd(shown, argv[2]); });
        return QGuiApplication::exec();
    } catch (const std::exception& error) {
        return std::fprintf(stderr, "%s\n", error.what()), 1;
    }
}
