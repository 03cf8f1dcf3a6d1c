#pragma once

#include <QString>

#include <ostream>

// Included ahead of every test: lets failures show texts as texts.
inline void PrintTo(const QString& text, std::ostream* out) { *out << '"' << text.toStdString() << '"'; }
