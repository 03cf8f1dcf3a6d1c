/*
 * Builds the mesh of each basic shape from rings of points, which are lofted into walls or closed
 * as lids, and from single quads. Rings run counter-clockwise seen from above, and code that gets
 * its points in another order turns them round first. Shapes drawn through points smooth them with
 * `lineThrough` or, like dots and fences, take them as they are. `finished` gives a mesh its
 * colour as the last step.
 */
#include "world/shapes/Shapes.h"

#include "engine/world/SmoothPath.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Quillmere {

namespace {

using Ring = Mesh::Ring;

Mesh finished(Mesh mesh, const QColor& color) {
    mesh.finish(color);
    return mesh;
}

/// A rectangle with cut corners, at the height y.
Ring rectangle(float width, float depth, float cut, float y) {
    // The cut is at most half the shorter side, or the corners would cross. Width 2, depth 1 and
    // cut 0.8 give c = 0.5, where the short sides shrink to points.
    float x = width / 2, z = depth / 2, c = std::min({cut, x, z});
    return {{x, y, c - z},  {x - c, y, -z}, {c - x, y, -z}, {-x, y, c - z},
            {-x, y, z - c}, {c - x, y, z},  {x - c, y, z},  {x, y, z - c}};
}

Ring circle(float xRadius, float zRadius, int sides, float y) {
    Ring ring;
    for (int i = 0; i < sides; ++i) {
        float angle = 2 * std::numbers::pi_v<float> * float(i) / float(sides);
        // The minus makes the ring start at +x and turn towards -z, the same way as `rectangle`.
        ring.emplace_back(xRadius * std::cos(angle), y, -zRadius * std::sin(angle));
    }
    return ring;
}

/// The solid between an outline in the y-z plane and the same outline `length` further along x.
void beam(Mesh& mesh, const std::vector<QVector2D>& outline, float length) {
    Ring left, right;
    for (auto& p : outline) {
        // The outline's x becomes z, and the beam is centred on x = 0.
        left.emplace_back(-length / 2, p.y(), p.x());
        right.emplace_back(length / 2, p.y(), p.x());
    }
    mesh.loft({left, right});
    // The left end looks the other way, so its ring is reversed.
    mesh.lid({left.rbegin(), left.rend()});
}

/// A smooth line on the ground through x, z, x, z, ...
std::vector<QVector3D> lineThrough(const QList<qreal>& numbers, int steps, bool closed = false) {
    std::vector<QVector3D> points;
    for (int i = 0; i + 1 < numbers.size(); i += 2)
        points.emplace_back(numbers[i], 0, numbers[i + 1]);
    return smoothLine(points, steps, closed);
}

}

Mesh Box::shape() const {
    // The width shrinks evenly from 1 at the bottom to the taper at the top: taper 0.5 gives 0.75
    // at half height. The inset comes off both sides, hence twice.
    auto level = [this](float y, float inset) {
        float narrow = 1 + (_taper - 1) * y / _size.y();
        return rectangle(_size.x() * narrow - 2 * inset, _size.z() * narrow - 2 * inset, _bevel - inset / 2, y);
    };
    float bevel = std::min(_bevel, _size.y() / 2);
    Mesh mesh;
    // With size 1 and bevel 0.1 the wall is straight up to 0.9 and then narrows to a width of 0.8
    // at the top.
    mesh.loft({level(0, 0), level(_size.y() - bevel, 0), level(_size.y(), bevel)});
    return finished(std::move(mesh), color());
}

Mesh Drum::shape() const {
    // A negative top, the default, means a cylinder; 0 makes a pointed cone.
    float top = _top < 0 ? _radius : _top;
    Mesh mesh;
    mesh.loft({circle(_radius, _radius, _sides, 0), circle(top, top, _sides, _height)});
    return finished(std::move(mesh), color());
}

Mesh Ball::shape() const {
    std::vector<Ring> rings;
    int levels = std::max(3, _sides / 2);
    for (int i = 0; i <= levels; ++i) {
        float angle = std::numbers::pi_v<float> * float(i) / float(levels);
        // The size is a diameter, so the radius is at most half of it. The first and last ring
        // shrink to the poles at heights 0 and _size.y().
        float radius = std::sin(angle) / 2;
        rings.push_back(circle(radius * _size.x(), radius * _size.z(), _sides, _size.y() * (1 - std::cos(angle)) / 2));
    }
    Mesh mesh;
    mesh.loft(rings);
    return finished(std::move(mesh), color());
}

Mesh Gable::shape() const {
    Mesh mesh;
    beam(mesh, {{-_size.z() / 2, 0}, {0, _size.y()}, {_size.z() / 2, 0}}, _size.x());
    return finished(std::move(mesh), color());
}

// Builds the slope on the +z side only, as boards with stripes on top, and adds it twice, the
// second time turned by half a circle. A beam along the ridge covers the joint.
Mesh Roof::shape() const {
    const float thick = 0.38f, length = _size.x();
    const QVector2D eave(_size.z() / 2, 0), ridge(0, _size.y()), slope = ridge - eave;
    // Perpendicular to the slope, upwards and away from the house. In (z, y), half a depth of 3
    // and a height of 4 give the slope (-3, 4) and out (0.8, 0.6).
    const QVector2D out = QVector2D(slope.y(), -slope.x()).normalized();
    Mesh boards, stripes;
    // The boards are shorter below, so that their edges are invisible from above: the edges are thinner than a pixel
    // and would flicker.
    const auto end = [&](float x) {
        const QVector2D top = out * thick, lowest = eave + slope.normalized() * thick;
        const float below = x - std::copysign(thick, x);
        return Ring{{below, ridge.y(), ridge.x()},
                    {x, (ridge + top).y(), (ridge + top).x()},
                    {x, (eave + top).y(), (eave + top).x()},
                    {below, lowest.y(), lowest.x()}};
    };
    const Ring left = end(-length / 2);
    boards.loft({left, end(length / 2)});
    boards.lid({left.rbegin(), left.rend()});
    // Rows are told apart by their shade alone: steps between them would be thinner than a pixel, and flicker.
    const auto onTop = [&](int row, float x) {
        // The 0.02 lifts the stripes off the boards; surfaces in the same plane would flicker.
        const QVector2D place = eave + slope * float(row) / float(_rows) + out * (thick + 0.02f);
        return QVector3D(x, place.y(), place.x());
    };
    // Every second row gets a stripe, and the boards show in the others: of 4 rows, 1 and 3 are
    // striped.
    for (int row = 1; row < _rows; row += 2)
        stripes.quad(onTop(row, -length / 2), onTop(row, length / 2), onTop(row + 1, length / 2),
                     onTop(row + 1, -length / 2));
    Mesh side, roof;
    side.add(finished(std::move(boards), color()), {}, 0.86f);
    side.add(finished(std::move(stripes), color()), {});
    QMatrix4x4 behind;
    // A turn, unlike a mirror image, keeps the order of the corners, so the faces still look
    // outwards.
    behind.rotate(180, 0, 1, 0);
    roof.add(side, {});
    roof.add(side, behind);
    Mesh top;
    beam(top, {{-0.5f, -0.1f}, {-0.22f, 0.45f}, {0.22f, 0.45f}, {0.5f, -0.1f}}, _size.x() + 0.25f);
    QMatrix4x4 place;
    place.translate(0, _size.y() + 0.1f, 0);
    roof.add(finished(std::move(top), color()), place, 0.8f);
    return roof;
}

Mesh Slab::shape() const {
    auto top = lineThrough(_points, 5, true);
    Mesh mesh;
    if (top.size() < 3) return mesh;
    float area = 0;
    for (size_t i = 0; i < top.size(); ++i) {
        auto &a = top[i], &b = top[(i + 1) % top.size()];
        // The sign of the sum tells which way the outline runs, so `points` may be given in either
        // direction.
        area += a.z() * b.x() - a.x() * b.z();
    }
    if (area < 0) std::ranges::reverse(top);
    auto bottom = top;
    // `points` describe the top. A taper of 0.8 puts the bottom of a corner at 4 out to 5,
    // measured from the origin. The taper must not be 0.
    for (auto& p : bottom)
        p /= _taper;
    for (auto& p : top)
        p.setY(_height);
    if (_height > 0)
        mesh.loft({bottom, top});
    else
        mesh.lid(top);
    return finished(std::move(mesh), color());
}

Mesh Ribbon::shape() const {
    auto line = lineThrough(_points, 10);
    Mesh mesh;
    if (line.size() < 2) return mesh;
    QVector3D left, right;
    for (size_t i = 0; i < line.size(); ++i) {
        // The direction runs from the previous to the next point, which keeps bends even; at both
        // ends the point itself stands in for the missing neighbour.
        auto along = line[std::min(i + 1, line.size() - 1)] - line[i ? i - 1 : 0];
        // The width varies slightly, so that paths and banks look natural.
        float width = _width * (1 + 0.05f * std::sin(float(i) * 0.9f) + 0.04f * std::sin(float(i) * 0.37f));
        auto out = QVector3D::crossProduct({0, 1, 0}, along).normalized() * width / 2;
        // Joins the edge of the previous point to this one, so the first point only sets the edge.
        if (i) mesh.quad(left, right, line[i] - out, line[i] + out);
        left = line[i] + out;
        right = line[i] - out;
    }
    for (auto& end : {line.front(), line.back()}) {
        auto cap = circle(_width / 2, _width / 2, 14, 0);
        for (auto& p : cap)
            p += end;
        mesh.lid(cap);
    }
    return finished(std::move(mesh), color());
}

Mesh Dots::shape() const {
    Mesh mesh;
    for (int i = 0; i + 1 < _points.size(); i += 2) {
        auto spot = circle(_radius, _radius, 9, 0);
        for (auto& p : spot)
            p += QVector3D(float(_points[i]), 0, float(_points[i + 1]));
        mesh.lid(spot);
    }
    return finished(std::move(mesh), color());
}

Mesh Fence::shape() const {
    Mesh mesh;
    // The beam lies along x around its middle, so it is turned from +x to the wanted direction and
    // moved to the midpoint.
    auto bar = [&](const QVector3D& from, const QVector3D& to, float thick) {
        auto along = to - from;
        Mesh wood;
        beam(wood, {{-thick / 2, 0}, {-thick / 2, thick * 1.6f}, {thick / 2, thick * 1.6f}, {thick / 2, 0}},
             along.length());
        QMatrix4x4 place;
        place.translate((from + to) / 2);
        place.rotate(QQuaternion::rotationTo({1, 0, 0}, along.normalized()));
        mesh.add(wood, place);
    };
    // Advances by one point, so each section starts where the last one ended.
    for (int i = 0; i + 3 < _points.size(); i += 2) {
        QVector3D from(_points[i], 0, _points[i + 1]), to(_points[i + 2], 0, _points[i + 3]);
        // This counts the gaps, about 2 metres each: 7 metres give 4 gaps and 5 posts. At least 1
        // avoids a division by 0 below.
        int posts = std::max(1, qRound((to - from).length() / 2));
        for (int post = 0; post <= posts; ++post) {
            auto foot = from + (to - from) * float(post) / float(posts);
            Mesh wood;
            wood.loft({rectangle(0.3f, 0.3f, 0.05f, 0), rectangle(0.3f, 0.3f, 0.05f, 1.3f)});
            QMatrix4x4 place;
            place.translate(foot);
            mesh.add(wood, place);
        }
        for (float height : {0.4f, 0.9f})
            bar(from + QVector3D(0, height, 0), to + QVector3D(0, height, 0), 0.14f);
    }
    return finished(std::move(mesh), color());
}

}
