#pragma once

#include <QString>

/// The game's log: three levels and one switch. Tokens, PINs and keys never go here.
namespace Quillmere::Log {

void info(const QString& message);
void warning(const QString& message);
void error(const QString& message);

void enable(bool enabled);

}
