#include "devtools/looks/ObjectToTextureRenderer.h"

#include "engine/scene/Looks.h"
#include "engine/scene/Stage.h"
#include "engine/world/Axes.h"

#include <QQuickView>

namespace Quillmere {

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
    return studio.grabWindow()
        .scaled(textureSize, textureSize, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
        .convertToFormat(textureFormat);
}

}
