#pragma once

#include <QString>

#include <functional>
#include <memory>
#include <vector>

namespace Quillmere {

/// Something that can be used a number of times. The player's power-ups are counted by InventoryService instead.
class Item {
public:
    Item(QString name, QString icon, int maxUses, std::function<void(Item&)> onUse)
        : _name(std::move(name)), _icon(std::move(icon)), _uses(maxUses), _maxUses(maxUses), _onUse(std::move(onUse)) {}

    QString DisplayName() const { return _name + QStringLiteral(" (%1/%2)").arg(_uses).arg(_maxUses); }
    const QString& Icon() const { return _icon; }
    bool IsUsable() const { return _uses > 0; }

    void Use() {
        if (!IsUsable()) return;
        --_uses;
        _onUse(*this);
    }

private:
    QString _name, _icon;
    int _uses, _maxUses;
    std::function<void(Item&)> _onUse;
};

/// Items of one kind, which leave when they are used up.
template<class Kind>
class Inventory {
public:
    using Callback = std::function<void(Inventory&, Kind&)>;

    Inventory(Callback onAdd, Callback onRemove, Callback onUse)
        : _onAdd(std::move(onAdd)), _onRemove(std::move(onRemove)), _onUse(std::move(onUse)) {}

    const std::vector<std::shared_ptr<Kind>>& Items() const { return _items; }
    int Count() const { return int(_items.size()); }

    void Add(std::shared_ptr<Kind> item) {
        _items.push_back(item);
        _onAdd(*this, *item);
    }
    void Remove(std::shared_ptr<Kind> item) {
        std::erase(_items, item);
        _onRemove(*this, *item);
    }
    void Use(std::shared_ptr<Kind> item) {
        if (item->IsUsable()) {
            item->Use();
            _onUse(*this, *item);
        }
        if (!item->IsUsable()) Remove(item);
    }

private:
    std::vector<std::shared_ptr<Kind>> _items;
    Callback _onAdd, _onRemove, _onUse;
};

struct PowerUp : Item {
    using Item::Item;
};
using PowerUpInventory = Inventory<PowerUp>;

}
