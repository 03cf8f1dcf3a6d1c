#pragma once

#include <QString>

#include <ostream>

// This header is included ahead of every test, so that failures show a QString as text.
inline void PrintTo(const QString& text, std::ostream* out) { *out << '"' << text.toStdString() << '"'; }
