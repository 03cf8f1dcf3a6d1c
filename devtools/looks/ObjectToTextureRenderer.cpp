#include "devtools/looks/ObjectToTextureRenderer.h"

#include "engine/scene/Looks.h"
#include "engine/scene/Stage.h"
#include "engine/world/Axes.h"
#include "world/shapes/ShadowMap.h"

#include <QCoreApplication>
#include <QQuickView>
#include <QThreadPool>

namespace Quillmere {

namespace {

/// Sets the `sun` of all solids and of the shadow map, which do not use the scene's light.
void shineOn(const QObject& studio, QVector3D direction) {
    for (QObject* each : studio.findChildren<QObject*>())
        if (each->property("sun").typeId() == QMetaType::QVector3D) each->setProperty("sun", direction.normalized());
    studio.findChild<ShadowMap*>()->check();
    QThreadPool::globalInstance()->waitForDone();
    QCoreApplication::sendPostedEvents(qApp, QEvent::MetaCall);
}

}

QImage ObjectToTextureRenderer::Render(const QString& look, const QVariantMap& properties) const {
    // Drawn larger and scaled down, for smooth edges on every device.
    constexpr int oversampling = 2;
    QQuickView studio;
    studio.engine()->addImportPath("qrc:/");
    studio.setColor(Qt::transparent);
    studio.setResizeMode(QQuickView::SizeRootObjectToView);
    studio.resize(QSize(textureSize, textureSize) * oversampling);
    studio.setInitialProperties({{"look", Looks::urlOf(look)},
                                 {"lookProperties", properties},
                                 {"lookScale", renderScale},
                                 {"cameraPosition", acrossAxes(cameraPosition)},
                                 {"lightPosition", acrossAxes(lightPosition)},
                                 {"focusPosition", acrossAxes(focus)}});
    studio.setSource(Looks::urlOf("ObjectStudio.qml"));
    if (!studio.rootObject() || !studio.rootObject()->property("ready").toBool())
        throw LookError(("The look " + look + " cannot be rendered.").toStdString());
    studio.rootObject()->setSize(studio.size());
    shineOn(*studio.rootObject(), acrossAxes(focus - lightPosition));
    return studio.grabWindow()
        .scaled(textureSize, textureSize, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
        .convertToFormat(textureFormat);
}

}
