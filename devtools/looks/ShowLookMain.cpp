#include "engine/scene/Stage.h"
#include "engine/window/GameWindow.h"
#include "ui/texts/Localizer.h"

#include <QGuiApplication>
#include <QtQml/qqmlextensionplugin.h>

#include <cstdio>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)

/// Shows one look that needs no more than texts, such as the views of the start that are rarely seen.
int main(int argc, char** argv) {
    using namespace Quillmere;
    const QGuiApplication application(argc, argv);
    if (argc < 2) {
        std::fputs("Name a look: ./play --look ui/status/TryAgainLook.qml\n", stderr);
        return 2;
    }
    const SystemClock clock;
    Frames frames(clock);
    Stage stage(frames);
    GameWindow window(frames, stage.root());
    Localizer localizer{QLocale()};
    Container services;
    services.instance(localizer);
    stage.make(Look(QString(argv[1])), services, {});
    window.setTitle(argv[1]);
    window.resize(1280, 720);
    window.show();
    return QGuiApplication::exec();
}
