#pragma once

#include <QString>

namespace Quillmere {

#ifdef NDEBUG
inline constexpr bool IsDebugBuild = false;
#else
inline constexpr bool IsDebugBuild = true;
#endif

/// Messages for developers, marked in a colour for their kind. The developer's program and the tests switch them on.
/// The player's program shows them only in a debug build.
namespace DevDebug {

inline bool Enabled = IsDebugBuild;

void Log(const QString& message);
void LogInfo(const QString& message);
void LogWarning(const QString& message);
void LogError(const QString& message);

}

}
