#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace StartStatusNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(StartStatus)

/// The status screens while the game starts.
enum class StartStatus {
    Undefined,
    LoadingConfig,
    TryAgain,
    PleaseUpgrade,
    WrongCredentials,
    UnreadableSave,
    ClosedKingdom
};
Q_ENUM_NS(StartStatus)
}
}
