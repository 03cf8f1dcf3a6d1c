#include "ui/screen/ScreenPositionsRepository.h"

#include <stdexcept>

namespace Quillmere {

const Positions& ScreenPositionsRepository::GetPosition(const QString& key) const {
    const auto found = _positions.constFind(key);
    if (found == _positions.constEnd()) throw std::out_of_range("There is no position for key " + key.toStdString());
    return *found;
}

}
