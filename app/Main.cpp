#include <QGuiApplication>
#include <QQmlApplicationEngine>
#include <QQuickWindow>
#include <QTimer>
#include <QtPlugin>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    QQmlApplicationEngine engine;
    engine.addImportPath("qrc:/");
    engine.load("qrc:/Fernhallow/app/GameWindow.qml");
    return application.exec();
}
