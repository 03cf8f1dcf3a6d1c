#include "world/shapes/SceneLayout.h"

#include "engine/storage/Folder.h"

#include <QJsonDocument>
#include <QJsonObject>

namespace Quillmere {

namespace {

QVariant acrossAxes(const QVariant& value);

/// Converts a list of x, z, x, z, ... to the axes of Qt Quick 3D.
QVariant pointsAcross(const QVariantList& numbers) {
    QList<qreal> points;
    for (const QVariant& number : numbers)
        points << (points.size() % 2 ? -1 : 1) * number.toDouble();
    return QVariant::fromValue(points);
}

/// Converts a place, whose first members are x and z, to the axes of Qt Quick 3D.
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

QVariantMap planIn(const QString& file) {
    QJsonParseError error;
    const auto document = QJsonDocument::fromJson(ShippedFolder().read(file), &error);
    if (document.isObject()) return acrossAxes(document.object().toVariantMap());
    throw FileError(QString("The layout %1 is no JSON object: %2").arg(file, error.errorString()));
}

}

void SceneLayout::setFolder(const QString& folder) {
    if (folder == _folder) return;
    _folder = folder;
    read();
}

void SceneLayout::setName(const QString& name) {
    if (name == _name) return;
    _name = name;
    read();
}

void SceneLayout::read() {
    if (_folder.isEmpty() || _name.isEmpty()) return;
    try {
        _plan = planIn(_folder + "/" + _name + ".json");
    } catch (const FileError& error) {
        qCritical("%s", error.what());
        _plan.clear();
    }
    emit changed();
}

}
