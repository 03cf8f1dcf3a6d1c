/*
 * Runs the benchmarks with a QGuiApplication alive and two static QML plugins linked in, after the
 * application has taken its own arguments.
 */
#include "engine/device/Memory.h"

#include <QGuiApplication>
#include <QtQml/qqmlextensionplugin.h>
#include <benchmark/benchmark.h>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)
Q_IMPORT_QML_PLUGIN(Fernhallow_DevtoolsPlugin)

int main(int argc, char** argv) {
    Quillmere::returnFreeMemory();
    QGuiApplication application(argc, argv);
    QCoreApplication::setApplicationVersion(GAME_VERSION);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
