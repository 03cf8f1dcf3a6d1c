#include "server/ShippedSeasons.h"

#include "core/seasons/WonderSeasonConfig.h"
#include "core/templates/ContentError.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <QDir>

namespace Quillmere {

QString shippedSeason(int seasonID) {
    const Folder folder(ShippedFolder().path("seasons"));
    const QStringList files = QDir(folder.path("")).entryList({"*.json"}, QDir::Files, QDir::Name);
    if (files.isEmpty()) throw ContentError("seasons", "There is no season.");
    const QString& file = files[(seasonID + files.size() - 1) % files.size()];
    const QString text = QString::fromUtf8(folder.read(file));
    if (const QString fault = faultOfSeason(text); !fault.isEmpty()) throw ContentError("seasons/" + file, fault);
    return text;
}

QString faultOfSeason(const QString& reward) try {
    return fromJson<WonderSeasonConfig>(reward.toUtf8()).fault();
} catch (const JsonError& error) {
    return error.what();
}

}
