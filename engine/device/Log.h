#pragma once

#include <QString>

/// The game's log: three levels and one switch. Tokens, PINs and keys never go here.
namespace Quillmere::Log {

void info(const QString& message);
void warning(const QString& message);
void error(const QString& message);

/// QT_LOGGING_RULES="game=true" in the environment holds over this switch.
void enable(bool enabled);

}
