#pragma once

#include "engine/data/Members.h"

#include <QVector2D>
#include <QVector3D>

namespace Quillmere {

inline void describe(QVector2D& vector, Members& members) {
    members("x", vector[0]);
    members("y", vector[1]);
}

inline void describe(QVector3D& vector, Members& members) {
    members("x", vector[0]);
    members("y", vector[1]);
    members("z", vector[2]);
}

}
