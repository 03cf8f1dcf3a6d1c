#include "devtools/samples/HideInBuild.h"

#include <QQmlListReference>
#include <QQuick3DGeometry>
#include <QUrl>

namespace Quillmere {

void HideInBuild::started() {
    if (QQmlListReference materials(object(), "materials"); materials.canClear()) materials.clear();
    object()->setProperty("pickable", false);
    object()->setProperty("geometry", QVariant::fromValue<QQuick3DGeometry*>(nullptr));
    object()->setProperty("source", QUrl());
}

}
