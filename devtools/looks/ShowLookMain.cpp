#include "engine/scene/Stage.h"
#include "engine/window/GameWindow.h"
#include "ui/texts/Localizer.h"

#include <QFileInfo>
#include <QGuiApplication>
#include <QQuickItemGrabResult>
#include <QTimer>
#include <QtQml/qqmlextensionplugin.h>

#include <cstdio>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)
Q_IMPORT_QML_PLUGIN(Fernhallow_DevtoolsPlugin)

namespace {

/// What the look leaves empty stays transparent.
void keepPictureAndEnd(QQuickItem& look, const QString& file) {
    const auto grab = look.grabToImage();
    QObject::connect(grab.get(), &QQuickItemGrabResult::ready, &look,
                     [grab, file] { QCoreApplication::exit(grab->saveToFile(file) ? 0 : 1); });
}

}

/// Shows one look that needs no more than texts, such as the views of the start that are rarely seen. When a file is
/// named after the look, it gets its picture.
int main(int argc, char** argv) {
    using namespace Quillmere;
    const QGuiApplication application(argc, argv);
    if (argc < 2) {
        std::fputs("Name a look: ./play --look TryAgainLook.qml\n", stderr);
        return 2;
    }
    const SystemClock clock;
    Frames frames(clock);
    Stage stage(frames);
    GameWindow window(frames, stage.root());
    Localizer localizer{QLocale()};
    Container services;
    services.instance(localizer);
    auto* look = qobject_cast<QQuickItem*>(&stage.make(QFileInfo(argv[1]).fileName(), services, {}));
    window.setTitle(argv[1]);
    window.resize(1280, 720);
    window.show();
    const int millisecondsToSettle = 1000;
    if (look && argc > 2) QTimer::singleShot(millisecondsToSettle, look, [=] { keepPictureAndEnd(*look, argv[2]); });
    return QGuiApplication::exec();
}
