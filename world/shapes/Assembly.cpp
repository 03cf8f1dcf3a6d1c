#include "world/shapes/Assembly.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>

namespace Quillmere {

namespace {

QMatrix4x4 matrixOf(const QVariantList& place) {
    const auto number = [&](int index, float absent) { return index < place.size() ? place[index].toFloat() : absent; };
    QMatrix4x4 matrix;
    matrix.translate(number(0, 0), 0, number(1, 0));
    matrix.rotate(number(2, 0), 0, 1, 0);
    matrix.scale(number(3, 1));
    return matrix;
}

}

void Assembly::build(Mesh& mesh, const QMatrix4x4& middle) const {
    for (const QVariant& each : _things) {
        QVariantMap thing = each.toMap();
        const QVariantList once{QVariant(QVariantList())};
        const QVariantList places = thing.contains("places") ? thing.take("places").toList() : once;
        const std::unique_ptr<SolidPart> part = partOf(std::move(thing));
        if (!part) continue;
        const bool fitsItsPlace = part->setProperty("ground", _ground);
        Mesh one;
        if (!fitsItsPlace) part->addTo(one);
        for (const QVariant& place : places) {
            const QMatrix4x4 there = middle * matrixOf(place.toList());
            fitsItsPlace ? part->addTo(mesh, there) : mesh.add(one, there);
        }
    }
}

std::unique_ptr<SolidPart> Assembly::partOf(QVariantMap thing) const {
    const QString name = thing.take("solid").toString();
    QQmlComponent look(qmlEngine(this));
    look.setData("import Fernhallow\n" + name.toUtf8() + " {}", qmlContext(this)->baseUrl());
    std::unique_ptr<QObject> object;
    if (look.isReady()) object.reset(look.createWithInitialProperties(thing));
    if (qobject_cast<SolidPart*>(object.get()))
        return std::unique_ptr<SolidPart>(static_cast<SolidPart*>(object.release()));
    qWarning("There is no solid %s. %s", qPrintable(name), qPrintable(look.errorString()));
    return nullptr;
}

}
