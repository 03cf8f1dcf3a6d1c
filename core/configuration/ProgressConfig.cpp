/*
 * Supplies the default achievement stages and the readable texts of achievements and blueprints.
 */
#include "core/configuration/ProgressConfig.h"

namespace Quillmere {

QString AchievementConfig::ToString() const {
    return QStringLiteral("AchievementConfig Max %1 / Reward %2").arg(max).arg(reward);
}

// Gives 9 * 3 = 27 entries with equal defaults, from "buildBuildings_1" to "kingdomLevel_3".
OrderedMap<QString, AchievementConfig> AchievementsConfig::everyStage() {
    OrderedMap<QString, AchievementConfig> stages;
    for (const char* achievement :
         {"buildBuildings", "tapsOnTapButton", "buildTowns", "levelOfTown", "producerOutputLevel", "actionEventsPlayed",
          "workersSet", "earnMoney", "kingdomLevel"})
        for (int stage = 1; stage <= 3; ++stage)
            stages.set(QStringLiteral("%1_%2").arg(achievement).arg(stage), AchievementConfig());
    return stages;
}

QString BluePrintPartConfig::ToString() const {
    return QStringLiteral("[CanDrop : %1] [Rarity : %2]").arg(canDrop ? "True" : "False").arg(rarity);
}

// One line for the blueprint and one for each part. The defaults begin with "bluePrint[Boost :
// 2]", then "[Part 0 : [CanDrop : True] [Rarity : 1]]".
QString BluePrintConfig::ToString() const {
    QString text = QStringLiteral("%1[Boost : %2]\n").arg(id).arg(producerBoost);
    for (const auto& [number, part] : parts)
        text += QStringLiteral("[Part %1 : %2]\n").arg(number).arg(part.ToString());
    return text;
}

}
