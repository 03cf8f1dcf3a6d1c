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
        const QVariant places = thing.take("places");
        const Mesh one = shapeOf(std::move(thing));
        if (!places.isValid()) mesh.add(one, middle);
        for (const QVariant& place : places.toList())
            mesh.add(one, middle * matrixOf(place.toList()));
    }
}

Mesh Assembly::shapeOf(QVariantMap thing) const {
    const QString name = thing.take("solid").toString();
    QQmlComponent look(qmlEngine(this));
    look.setData("import Fernhallow\n" + name.toUtf8() + " {}", qmlContext(this)->baseUrl());
    std::unique_ptr<QObject> object;
    if (look.isReady()) object.reset(look.createWithInitialProperties(thing));
    Mesh mesh;
    if (auto* part = qobject_cast<SolidPart*>(object.get()))
        part->addTo(mesh);
    else
        qWarning("There is no solid %s. %s", qPrintable(name), qPrintable(look.errorString()));
    return mesh;
}

}
