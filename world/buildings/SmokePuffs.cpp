#include "world/buildings/SmokePuffs.h"

#include <cmath>
#include <numbers>

namespace Quillmere {

QByteArray SmokePuffs::getInstanceBuffer(int* count) {
    constexpr int puffs = 4;
    QByteArray buffer;
    for (int puff = 0; puff < puffs; ++puff) {
        const auto age = float(std::fmod(_phase + double(puff) / puffs, 1));
        const float girth = std::sin(age * std::numbers::pi_v<float>) * 1.7f + 0.01f;
        const InstanceTableEntry entry =
            calculateTableEntry({age * age * 1.8f, age * 5, 0}, {girth, girth, girth}, {}, Qt::white);
        buffer.append(reinterpret_cast<const char*>(&entry), sizeof entry);
    }
    if (count) *count = puffs;
    return buffer;
}

}
