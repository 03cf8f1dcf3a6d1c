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
    /// The point at this distance along the path, which is an end for distances beyond it.
    QVector3D at(float distance) const;

private:
    std::vector<QVector3D> _line;
    std::vector<float> _distances; ///< from the first point of the line to each of its points
};

}
