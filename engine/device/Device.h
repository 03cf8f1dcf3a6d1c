#pragma once

#include "engine/device/DevDebug.h"

#include <QLocale>
#include <QStringList>

namespace Quillmere {

class Preferences;

/// The device that the game runs on, and the services of its system.
struct Device {
    explicit Device(Preferences& preferences);

    /// Ends the game as if the player had closed its window, once the current frame is over.
    void quit() const;
    static inline const QStringList LinkSchemes{"http", "https", "market", "amzn", "itms-apps"};
    /// Opens web pages and store pages outside the game. Other kinds of links are refused.
    bool openLink(const QString& address) const;

    QString version = GAME_VERSION;
    bool isDebugBuild = IsDebugBuild;
    bool isHandheld;
    QLocale language;
    QString name;
    QString system;
    /// An id that stays the same as long as the game is installed; no server takes it as a credential.
    QString installationId;
};

}
