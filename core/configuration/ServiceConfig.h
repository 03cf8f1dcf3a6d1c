#pragma once

#include "engine/data/Describe.h"

#include <QStringList>
#include <optional>

namespace Quillmere {

struct ServerConfig {
    QString serverUrl;
    int serverPort = 0;
    QString serverRoute;
    QString chatServerUrl;
    int chatServerPort = 0;
    QString chatServerRoute;

    DESCRIBE(serverUrl, serverPort, serverRoute, chatServerUrl, chatServerPort, chatServerRoute)
};

/// The servers of players and of developers.
struct BackendConfig {
    std::optional<ServerConfig> liveConfig;
    std::optional<ServerConfig> stagingConfig;

    DESCRIBE(liveConfig, stagingConfig)
};

/// Text keys of the two wheels from which players put their names together.
struct WheelConfig {
    QStringList names = numberedKeys("account.wheel.names.", 9);
    QStringList surnames = numberedKeys("account.wheel.surnames.", 9);

    DESCRIBE(names, surnames)

private:
    static QStringList numberedKeys(const QString& beginning, int count);
};

/// The messages that players can send, as text keys, and the pictures.
struct ChatConfig {
    QStringList messages = {"chat.message.1", "chat.message.2", "chat.message.3"};
    std::vector<int> emojis = {0, 1, 2};

    DESCRIBE(messages, emojis)
};

struct SilentSaveConfig {
    /// Seconds.
    float minTimeBetweenSaves = 5;
    float maxTimeBetweenSaves = 120;
    QStringList tutorialIdsAfterWhichToSave = {"ProduceTillUpgradePossible", "BuildMillFinger",
                                               "BuildWoodcutterFinger",      "BuildSawmillFinger",
                                               "ReachTownLevel20Popup",      "BuildUpSecondTown"};

    DESCRIBE(minTimeBetweenSaves, maxTimeBetweenSaves, tutorialIdsAfterWhichToSave)
};

}
