#include "engine/device/Log.h"

#include <QLoggingCategory>

namespace Quillmere::Log {

namespace {

QLoggingCategory& game() {
    static QLoggingCategory category("game");
    return category;
}

}

void info(const QString& message) { qCInfo(game()).noquote() << message; }
void warning(const QString& message) { qCWarning(game()).noquote() << message; }
void error(const QString& message) { qCCritical(game()).noquote() << message; }

void enable(bool enabled) { QLoggingCategory::setFilterRules(enabled ? "game=true" : "game=false"); }

}
