#include "core/configuration/Config.h"
#include "core/templates/WorldTemplates.h"
#include "devtools/looks/ObjectToTextureRenderer.h"
#include "engine/data/EnumNames.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <QDir>
#include <QGuiApplication>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QtQml/qqmlextensionplugin.h>

#include <cstdio>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)
Q_IMPORT_QML_PLUGIN(Fernhallow_DevtoolsPlugin)

namespace {

using namespace Quillmere;

constexpr int cardSize = 320;

/// The look that a town gives to the trade.
QString lookOf(ProducerType trade) {
    const ShippedFolder shipped;
    for (const QString& town : QDir(shipped.path("towns")).entryList())
        for (const QJsonValue& building : QJsonDocument::fromJson(shipped.read("towns/" + town))["producers"].toArray())
            if (building["producer"].toString() == enumName(trade)) return building["look"].toString() + ".qml";
    throw std::runtime_error(("No town of content/towns/ has a place for " + enumName(trade) + ".").toStdString());
}

QImage pictureOf(const QString& look, int visualsLevel) {
    const ObjectToTextureRenderer renderer{.cameraPosition = {15, 27, -37},
                                           .lightPosition = {-20, 34, -36},
                                           .focus = {0, 5, 0},
                                           .textureSize = 2 * cardSize,
                                           .textureFormat = QImage::Format_ARGB32_Premultiplied};
    return renderer.Render("BuildingOnLawn.qml", {{"look", look}, {"visualsLevel", visualsLevel}});
}

QRect drawnPartOf(const QImage& picture) {
    QRect drawn;
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x)
            if (qAlpha(picture.pixel(x, y)) > 0) drawn |= QRect(x, y, 1, 1);
    return drawn;
}

QRect squareAround(const QRect& drawn) {
    const int side = std::max(drawn.width(), drawn.height()) * 11 / 10;
    QRect square(0, 0, side, side);
    square.moveCenter(drawn.center());
    return square;
}

/// Saves a card with six bits for each channel, which looks the same and makes a much smaller file.
bool keepCard(const QImage& picture, const QRect& cut, const QString& file) {
    return picture.copy(cut)
        .scaled(cardSize, cardSize, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
        .convertToFormat(QImage::Format_ARGB6666_Premultiplied)
        .save(file, "PNG", 0);
}

/// Both pictures have the same cut, so that one can fade into the other.
bool keepCards(ProducerType trade, const QString& stem) {
    const QString look = lookOf(trade);
    const QImage before = pictureOf(look, 2), after = pictureOf(look, 3);
    const QRect cut = squareAround(drawnPartOf(before) | drawnPartOf(after));
    return keepCard(before, cut, stem + "-old.png") && keepCard(after, cut, stem + "-new.png");
}

}

/// Makes the two pictures of every blueprint from the building of its trade, in the folder of the first argument. A
/// second argument limits this to one trade, such as Mill.
int main(int argc, char** argv) {
    const QGuiApplication application(argc, argv);
    if (argc < 2) return std::fputs("Name the folder for the pictures.\n", stderr), 2;
    const std::optional<ProducerType> only = argc > 2 ? enumValue<ProducerType>(QString(argv[2])) : std::nullopt;
    if (argc > 2 && !only) return std::fprintf(stderr, "There is no trade %s.\n", argv[2]), 2;
    const auto config = fromJson<Config>(ShippedFolder().read("config.json"));
    const WorldTemplates world = WorldTemplates::read();
    for (const BluePrintConfig& bluePrint : config.bluePrintsConfig.bluePrintConfigs)
        for (const auto& [type, producer] : world.producers.Templates)
            if (producer.BluePrintId == bluePrint.id && producer.BluePrintType == type && only.value_or(type) == type)
                if (!keepCards(type, QStringLiteral("%1/%2").arg(argv[1]).arg(bluePrint.sprite)))
                    return std::fputs("A picture could not be written.\n", stderr), 1;
}
