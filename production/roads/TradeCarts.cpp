#include "production/roads/TradeCarts.h"

namespace Quillmere {

void TradeCarts::show(const QObject& road, std::vector<Cart> carts) {
    std::vector<Cart>& shown = _carts[&road];
    if (shown.empty() && carts.empty()) return;
    shown = std::move(carts);
    markDirty();
}

QByteArray TradeCarts::getInstanceBuffer(int* instanceCount) {
    QByteArray table;
    int count = 0;
    for (const auto& [road, carts] : _carts)
        for (const Cart& cart : carts) {
            const auto entry = calculateTableEntry(cart.position, QVector3D(cart.scale, cart.scale, cart.scale),
                                                   {0, cart.turn, 0}, Qt::white);
            table.append(reinterpret_cast<const char*>(&entry), sizeof entry);
            ++count;
        }
    if (instanceCount) *instanceCount = count;
    return table;
}

}
