/*
 * Projects the triangles that face the sun along its rays on to the ground and draws them into a
 * grid that keeps the greatest height per pixel. `of` first collects the shadows of all casters,
 * because their common area decides how large a pixel is. Then it draws them in pixel coordinates,
 * and `softPictureOf` turns the sharp layer into a blurred cover and a blurred height.
 */
#include "world/shapes/ShadowPicture.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <span>

namespace Quillmere {

namespace {

// Pixels measure 0.12 metres up to 8640 square metres of shaded ground and grow beyond that: 100
// by 100 metres give sqrt(10000 / 600000), about 0.129.
constexpr double mostPixels = 600'000;
constexpr double finestPixel = 0.12;
/// Solids that are lower than this count as ground and cast no shadow.
constexpr float leastHeight = 0.15f;
/// The blur needs this border. It must be free of shadow, for its colour continues beyond the texture.
constexpr int freeBorder = 4;

/// A triangle's shadow: x and z are the position of each corner's shadow on the ground, y is the corner's height.
using Shadow = std::array<QVector3D, 3>;

template<class T>
std::span<const T> valuesOf(const QByteArray& bytes) {
    return {reinterpret_cast<const T*>(bytes.constData()), bytes.size() / sizeof(T)};
}

// Positive if a, b and c run counter-clockwise seen from above, 0 if they lie on one line.
float twiceTheArea(QVector3D a, QVector3D b, QVector3D c) {
    return (b.z() - a.z()) * (c.x() - a.x()) - (b.x() - a.x()) * (c.z() - a.z());
}

template<class Index>
void addShadows(std::vector<Shadow>& shadows, const ShadowCaster& caster, QVector3D sun) {
    std::vector<QVector3D> corners;
    for (qsizetype at = 0; at < caster.vertices.size(); at += caster.stride) {
        const auto& position = *reinterpret_cast<const QVector3D*>(caster.vertices.constData() + at);
        const QVector3D place = caster.place.map(position);
        // Follows the ray down to height 0, but y keeps the corner's height. With the sun at (1,
        // -1, 0), a corner at height 10 lands 10 further along x. sun.y() must not be 0.
        corners.push_back(place - QVector3D(sun.x(), 0, sun.z()) * (place.y() / sun.y()));
    }
    const auto indices = valuesOf<Index>(caster.indices);
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
        const QVector3D a = corners[indices[i]], b = corners[indices[i + 1]], c = corners[indices[i + 2]];
        // Triangles turned away from the sun run clockwise once projected, and those edge-on have
        // no area. `draw` divides by the area, so it relies on this choice.
        const bool facesTheSun = twiceTheArea(a, b, c) > 0;
        if (facesTheSun && std::max({a.y(), b.y(), c.y()}) > leastHeight) shadows.push_back({a, b, c});
    }
}

QRectF areaOf(const std::vector<Shadow>& shadows) {
    // Starts with one square metre, so that the area has a size even without shadows.
    float left = 0, right = 1, back = 0, front = 1;
    for (const Shadow& shadow : shadows)
        for (const QVector3D corner : shadow) {
            left = std::min(left, corner.x()), right = std::max(right, corner.x());
            back = std::min(back, corner.z()), front = std::max(front, corner.z());
        }
    return {QPointF(left, back), QPointF(right, front)};
}

/// One byte for each pixel.
struct Layer {
    explicit Layer(QSize size) : width(size.width()), height(size.height()), pixels(std::size_t(width) * height) {}

    /// Keeps the greatest height for each pixel. x and z of the corners count pixels.
    void draw(const Shadow& shadow) {
        const auto [a, b, c] = shadow;
        const auto range = [](std::pair<float, float> ends, int size) {
            return std::pair(std::max(freeBorder, int(std::ceil(ends.first))),
                             std::min(size - 1 - freeBorder, int(std::floor(ends.second))));
        };
        const auto [left, right] = range(std::minmax({a.x(), b.x(), c.x()}), width);
        const auto [back, front] = range(std::minmax({a.z(), b.z(), c.z()}), height);
        // The three weights below add up to twice the area, so dividing by it gives the mean
        // height. Height 10 becomes 10 * 255 / 32 = 79.7, stored as 80.
        const float scale = 255 / ShadowPicture::greatestHeight / twiceTheArea(a, b, c);
        for (int z = back; z <= front; ++z)
            for (int x = left; x <= right; ++x) {
                const QVector3D here(float(x), 0, float(z));
                const float ofA = twiceTheArea(here, b, c), ofB = twiceTheArea(a, here, c),
                            ofC = twiceTheArea(a, b, here);
                // Pixels on an edge count as inside, so that neighbouring triangles leave no gap.
                if (ofA < 0 || ofB < 0 || ofC < 0) continue;
                const float level = (ofA * a.y() + ofB * b.y() + ofC * c.y()) * scale;
                quint8& pixel = pixels[std::size_t(z) * width + x];
                // Taking the maximum makes the order of the triangles irrelevant. Heights above 32
                // stay at 255; those below about 0.06 round to 0 and count as uncovered.
                pixel = std::max(pixel, quint8(std::clamp(level + 0.5f, 0.f, 255.f)));
            }
    }

    void blur() {
        for (const std::size_t step : {1, width}) {
            // The copy keeps blurred values out of the sums. The first pass runs along the rows
            // and may cross from one row to the next, where the free border holds only zeros.
            const std::vector<quint8> sharp = pixels;
            const quint8* from = sharp.data();
            quint8* to = pixels.data();
            for (std::size_t i = 2 * step, end = sharp.size() - 2 * step; i < end; ++i)
                to[i] = quint8((from[i - 2 * step] + 4 * from[i - step] + 6 * from[i] + 4 * from[i + step] +
                                from[i + 2 * step] + 8) /
                               16);
        }
    }

    int width, height;
    std::vector<quint8> pixels;
};

QByteArray softPictureOf(Layer heights) {
    // The cover must be taken before the heights are blurred, for afterwards pixels beside a
    // shadow are no longer 0.
    Layer cover = heights;
    for (quint8& pixel : cover.pixels)
        pixel = pixel ? 255 : 0;
    cover.blur();
    heights.blur();
    QByteArray rgba(4 * qsizetype(cover.pixels.size()), char(255));
    char* pixel = rgba.data();
    for (std::size_t i = 0; i < cover.pixels.size(); ++i, pixel += 4)
        pixel[0] = char(cover.pixels[i]), pixel[1] = char(heights.pixels[i]);
    return rgba;
}

}

ShadowPicture ShadowPicture::of(const std::vector<ShadowCaster>& casters, QVector3D sun, const QRectF& limit) {
    std::vector<Shadow> shadows;
    for (const ShadowCaster& caster : casters)
        (caster.hasShortIndices ? addShadows<quint16> : addShadows<quint32>)(shadows, caster, sun);

    const QRectF shaded = areaOf(shadows) & limit;
    const double pixel = std::max(finestPixel, std::sqrt(shaded.width() * shaded.height() / mostPixels));
    // The border on both sides, and one pixel more for what rounding cuts off.
    const QSize size = (shaded.size() / pixel).toSize() + QSize(1, 1) * (2 * freeBorder + 1);
    const QRectF area(shaded.topLeft() - QPointF(pixel, pixel) * freeBorder, QSizeF(size) * pixel);

    // Whole numbers in `draw` mean the centres of pixels, hence the half pixel.
    const QVector3D firstPixel(float(area.left() + pixel / 2), 0, float(area.top() + pixel / 2));
    const QVector3D pixelsInAMetre(float(1 / pixel), 1, float(1 / pixel));
    Layer heights(size);
    for (Shadow shadow : shadows) {
        for (QVector3D& corner : shadow)
            corner = (corner - firstPixel) * pixelsInAMetre;
        heights.draw(shadow);
    }
    return {area, size, softPictureOf(std::move(heights))};
}

}
