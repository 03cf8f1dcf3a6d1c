#include "engine/device/DevDebug.h"

#include "engine/device/Log.h"

#include <cstdio>
#include <unistd.h>

namespace Quillmere::DevDebug {

namespace {

enum Colour { Red = 31, Green = 32, Yellow = 33, Blue = 34 };

QString marked(Colour colour, const QString& message) {
    static const bool terminal = isatty(fileno(stderr));
    return (terminal ? QString("\033[%1m[DevDebug]\033[0m ").arg(colour) : "[DevDebug] ") + message;
}

}

void Log(const QString& message) {
    if (Enabled) Log::info(marked(Green, message));
}

void LogInfo(const QString& message) {
    if (Enabled) Log::info(marked(Blue, message));
}

void LogWarning(const QString& message) {
    if (Enabled) Log::warning(marked(Yellow, message));
}

void LogError(const QString& message) {
    if (Enabled) Log::error(marked(Red, message));
}

}
