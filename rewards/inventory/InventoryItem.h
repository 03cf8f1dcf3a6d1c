#pragma once

#include "core/kinds/InventoryItemType.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class BlockableService;
class ConfigService;
class InventoryItemData;
class InventoryService;
class ScreenPositionsRepository;

/// A power-up that is offered for use: one that the player has, or one for diamonds.
class InventoryItem : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(int amount MEMBER _amount NOTIFY amountChanged)
    Q_PROPERTY(int costs MEMBER _costs NOTIFY amountChanged)
public:
    explicit InventoryItem(InventoryItemType type) : _type(type) {}

    Q_INVOKABLE void use();

signals:
    void amountChanged();

protected:
    void offer(InventoryService& inventory, const ConfigService& config, BlockableService& blocking,
               ScreenPositionsRepository& positions);
    virtual void act() = 0;

    void created() override;
    void frame(double seconds) override;
    void tornDown() override;

private:
    void count();

    const InventoryItemType _type;
    const QString _name = enumName(_type);
    InventoryService* _inventory = nullptr;
    InventoryItemData* _data = nullptr;
    BlockableService* _blocking = nullptr;
    ScreenPositionsRepository* _positions = nullptr;
    int _amount = 0;
    int _costs = 0;
};

}
