#pragma once

#include "engine/data/Describe.h"

#include <QStringList>
#include <QUrl>

namespace Quillmere {

struct PortraitData {
    /// Stored in the alias and sent to the backend. It is also the name of the picture in content/portraits/.
    QString Id;
    /// Whether all players have the portrait. The others are rewards.
    bool AutomaticallyUnlocked = true;

    QUrl Sprite() const { return "qrc:/Fernhallow/content/portraits/" + Id + ".svg"; }

    void describe(Members& members) {
        members("id", Id);
        members("automaticallyUnlocked", AutomaticallyUnlocked);
    }
};

/// The portraits that ship with the game.
struct PortraitDatabase {
    std::vector<PortraitData> Portraits;

    static PortraitDatabase read();

    /// Finds a portrait, ignoring the letter case. Null for an unknown id, such as the address of a picture on the web.
    const PortraitData* Find(const QString& id) const;
    /// The portraits with these ids, in the order of the database and each once.
    std::vector<PortraitData> GetDataOf(const QStringList& iDs) const;

    void describe(Members& members) { members("portraits", Portraits); }
};

}
