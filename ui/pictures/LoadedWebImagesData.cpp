#include "ui/pictures/LoadedWebImagesData.h"

#include "engine/network/HttpClient.h"
#include "engine/scene/Stage.h"

#include <QBuffer>
#include <QImageReader>
#include <QPainter>
#include <QQuickImageProvider>
#include <QUuid>

namespace Quillmere {

namespace {

constexpr std::chrono::seconds longestDownload(10);
constexpr qint64 largestDownload = 4 * 1024 * 1024;
constexpr int largestSide = 2048;
constexpr int keptSide = 192;
constexpr qsizetype keptBytes = 24 * 1024 * 1024;

/// Only PNG and JPEG are read: other formats, such as SVG, can name further files or take any time to draw.
QImage decoded(QByteArray data) {
    QBuffer buffer(&data);
    QImageReader reader(&buffer, data.startsWith("\x89PNG") ? "png" : "jpeg");
    reader.setAutoDetectImageFormat(false);
    const QSize size = reader.size();
    if (size.width() > largestSide || size.height() > largestSide)
        throw std::runtime_error("The picture is too large.");
    const QImage picture = size.isValid() ? reader.read() : QImage();
    if (picture.isNull()) throw std::runtime_error("The answer is no picture.");
    if (std::min(size.width(), size.height()) <= keptSide) return picture;
    return picture.scaled(keptSide, keptSide, Qt::KeepAspectRatioByExpanding, Qt::SmoothTransformation);
}

QImage cutRound(const QImage& picture) {
    QImage round(keptSide, keptSide, QImage::Format_ARGB32_Premultiplied);
    round.fill(Qt::transparent);
    if (picture.isNull()) return round;
    const int side = std::min(picture.width(), picture.height());
    const QImage middle = picture.copy((picture.width() - side) / 2, (picture.height() - side) / 2, side, side);
    QPainter painter(&round);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(middle.scaled(round.size(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
    painter.drawEllipse(round.rect());
    return round;
}

/// Reads the stored pictures without a lock. That is safe as long as no look shows one in an Image with
/// `asynchronous: true`, for which Qt would call this on another thread.
class KeptPictures : public QQuickImageProvider {
public:
    explicit KeptPictures(const LoadedWebImagesData& pictures) : QQuickImageProvider(Image), _pictures(pictures) {}

    QImage requestImage(const QString& id, QSize* size, const QSize&) override {
        *size = {keptSide, keptSide};
        return cutRound(_pictures.RequestTexture(QString::fromUtf8(QByteArray::fromHex(id.toLatin1()))));
    }

private:
    const LoadedWebImagesData& _pictures;
};

}

LoadedWebImagesData::LoadedWebImagesData(HttpClient& http, Stage& stage)
    : _http(http),
      _stage(&stage),
      _provider("web-" + QUuid::createUuid().toString(QUuid::Id128)),
      _loadedTextures(keptBytes) {
    _stage->addImageProvider(_provider, new KeptPictures(*this));
}

LoadedWebImagesData::~LoadedWebImagesData() {
    if (_stage) _stage->removeImageProvider(_provider);
}

QImage LoadedWebImagesData::RequestTexture(const QString& id) const {
    const QImage* kept = _loadedTextures.object(id);
    return kept ? *kept : QImage();
}

void LoadedWebImagesData::SetTexture(const QString& id, const QImage& picture) {
    _loadedTextures.remove(id);
    if (!picture.isNull()) _loadedTextures.insert(id, new QImage(picture), picture.sizeInBytes());
}

Async<QImage> LoadedWebImagesData::Load(QString url) {
    if (_loadedTextures.contains(url)) co_return RequestTexture(url);
    const HttpClient::Request request{.url = url, .timeout = longestDownload, .largestAnswer = largestDownload};
    const HttpClient::Answer answer = co_await _http.ask(request);
    if (!answer.ok()) throw std::runtime_error(answer.error.toStdString());
    const Task<QImage> decoding = inBackground([data = answer.body] { return decoded(data); });
    const QImage picture = co_await decoding;
    SetTexture(url, picture);
    co_return picture;
}

QUrl LoadedWebImagesData::SourceOf(const QString& id) const {
    if (!_loadedTextures.contains(id)) return {};
    return QUrl("image://" + _provider + "/" + QString::fromLatin1(id.toUtf8().toHex()));
}

}
