#include "engine/world/SmoothPath.h"

#include <algorithm>

namespace Quillmere {

std::vector<QVector3D> smoothLine(const std::vector<QVector3D>& points, int steps, bool closed) {
    const int count = int(points.size());
    if (count < 2) return points;
    const auto point = [&](int i) {
        return points[std::size_t(closed ? (i + count) % count : std::clamp(i, 0, count - 1))];
    };
    std::vector<QVector3D> line;
    for (int i = 0; i < (closed ? count : count - 1); ++i) {
        const QVector3D a = point(i - 1), b = point(i), c = point(i + 1), d = point(i + 2);
        for (int step = 0; step < steps; ++step) {
            const float t = float(step) / float(steps);
            line.push_back(0.5f * (2 * b + t * (c - a) + t * t * (2 * a - 5 * b + 4 * c - d) +
                                   t * t * t * (3 * b - a - 3 * c + d)));
        }
    }
    if (!closed) line.push_back(points.back());
    return line;
}

SmoothPath::SmoothPath(const std::vector<QVector3D>& points) : _line(smoothLine(points, 8)) {
    float distance = 0;
    for (std::size_t i = 0; i < _line.size(); ++i) {
        if (i) distance += _line[i].distanceToPoint(_line[i - 1]);
        _distances.push_back(distance);
    }
}

QVector3D SmoothPath::at(float distance) const {
    if (_line.empty()) return {};
    const auto next = std::ranges::upper_bound(_distances, distance) - _distances.begin();
    if (next == 0) return _line.front();
    if (next == std::ssize(_line)) return _line.back();
    const auto to = std::size_t(next), from = to - 1;
    return _line[from] +
           (_line[to] - _line[from]) * ((distance - _distances[from]) / (_distances[to] - _distances[from]));
}

}
