#include "engine/device/Memory.h"

#include <QGuiApplication>
#include <benchmark/benchmark.h>

int main(int argc, char** argv) {
    Quillmere::returnFreeMemory();
    QGuiApplication application(argc, argv);
    QCoreApplication::setApplicationVersion(GAME_VERSION);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
