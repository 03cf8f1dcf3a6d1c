#include "world/towns/TownLayout.h"

#include "engine/storage/Folder.h"

#include <QJsonDocument>
#include <QJsonObject>

namespace Quillmere {

namespace {

QVariant acrossAxes(const QVariant& value);

/// x, z, x, z, ...
QVariant pointsAcross(const QVariantList& numbers) {
    QList<qreal> points;
    for (const QVariant& number : numbers)
        points << (points.size() % 2 ? -1 : 1) * number.toDouble();
    return QVariant::fromValue(points);
}

/// x, z and what else tells how something stands there.
QVariant placeAcross(QVariantList place) {
    if (place.size() > 1) place[1] = -place[1].toDouble();
    return place;
}

QVariant placesAcross(QVariantList places) {
    for (QVariant& place : places)
        place = placeAcross(place.toList());
    return places;
}

QVariantMap acrossAxes(QVariantMap object) {
    for (auto member = object.begin(); member != object.end(); ++member) {
        if (member.key() == "points")
            *member = pointsAcross(member->toList());
        else if (member.key() == "place")
            *member = placeAcross(member->toList());
        else if (member.key() == "places")
            *member = placesAcross(member->toList());
        else
            *member = acrossAxes(*member);
    }
    return object;
}

QVariant acrossAxes(const QVariant& value) {
    if (value.typeId() == QMetaType::QVariantMap) return acrossAxes(value.toMap());
    if (value.typeId() != QMetaType::QVariantList) return value;
    QVariantList list = value.toList();
    for (QVariant& entry : list)
        entry = acrossAxes(entry);
    return list;
}

QVariantMap read(const QString& name) {
    QJsonParseError error;
    const auto document = QJsonDocument::fromJson(ShippedFolder().read("towns/" + name + ".json"), &error);
    if (document.isObject()) return acrossAxes(document.object().toVariantMap());
    throw FileError(QString("The town layout %1 is no JSON object: %2").arg(name, error.errorString()));
}

}

void TownLayout::setName(const QString& name) {
    if (name == _name) return;
    _name = name;
    try {
        _plan = read(name);
    } catch (const FileError& error) {
        qCritical("%s", error.what());
        _plan.clear();
    }
    emit changed();
}

}
