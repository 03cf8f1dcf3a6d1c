#pragma once

#include "engine/data/Describe.h"

#include <QStringList>
#include <QUrl>

namespace Quillmere {

struct PortraitData {
    /// Stored in the alias and sent to the backend. It is also the name of the picture in content/portraits/.
    QString Id;
    /// The others are rewards.
    bool AutomaticallyUnlocked = true;

    QUrl Sprite() const { return "qrc:/Fernhallow/content/portraits/" + Id + ".svg"; }

    void describe(Members& members) {
        members("id", Id);
        members("automaticallyUnlocked", AutomaticallyUnlocked);
    }
};

/// The portraits that the game brings along.
struct PortraitDatabase {
    std::vector<PortraitData> Portraits;

    static PortraitDatabase read();

    /// In any letter case. None for an unknown id, such as the address of a picture on the web.
    const PortraitData* Find(const QString& id) const;
    /// In the order of the database, each once.
    std::vector<PortraitData> GetDataOf(const QStringList& iDs) const;

    void describe(Members& members) { members("portraits", Portraits); }
};

}
