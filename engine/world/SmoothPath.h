#pragma once

#include <QVector3D>

#include <vector>

namespace Quillmere {

/// The points of a Catmull-Rom curve through all given ones, with `steps` pieces from one to the next.
std::vector<QVector3D> smoothLine(const std::vector<QVector3D>& points, int steps, bool closed = false);

/// A smooth way through some points that can be walked at an even pace.
class SmoothPath {
public:
    explicit SmoothPath(const std::vector<QVector3D>& points);

    float length() const { return _distances.empty() ? 0 : _distances.back(); }
    /// Where one is after this distance; beyond the ends, at them.
    QVector3D at(float distance) const;

private:
    std::vector<QVector3D> _line;
    std::vector<float> _distances; ///< of each point of the line from the first
};

}
