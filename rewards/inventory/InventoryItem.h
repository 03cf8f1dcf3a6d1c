#pragma once

#include "core/kinds/InventoryItemType.h"
#include "core/templates/FeatureTemplates.h"
#include "engine/scene/Component.h"

#include <QStringList>

namespace Quillmere {

class BlockableService;
class InventoryService;
class PowerUps;
class ScreenPositionsRepository;
class TownData;

/// A power-up that the player can use, either from the inventory or for diamonds.
class InventoryItem : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::InventoryItemType type MEMBER _type)
    Q_PROPERTY(int amount MEMBER _amount NOTIFY amountChanged)
    /// The price in diamonds; 0 when the player has the item.
    Q_PROPERTY(int costs MEMBER _costs NOTIFY amountChanged)
    Q_PROPERTY(QString blockableID MEMBER _name NOTIFY described)
    /// False while an item is being used.
    Q_PROPERTY(bool usable MEMBER _usable NOTIFY usableChanged)
    /// Whether the player must go to a town hall to use the item.
    Q_PROPERTY(bool atTownHall MEMBER _atTownHall NOTIFY described)
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY described)
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY described)
    Q_PROPERTY(QString descriptionKey MEMBER _descriptionKey NOTIFY described)
    Q_PROPERTY(QStringList descriptionParameters MEMBER _descriptionParameters NOTIFY described)
public:
    void Construct(InventoryService& inventory, const InventoryItemTemplates& templates, BlockableService& blocking,
                   ScreenPositionsRepository& positions, const PowerUps& powerUps, TownData* town);

    Q_INVOKABLE void use();

signals:
    void amountChanged();
    void usableChanged();
    void described();

protected:
    INJECT(InventoryItem)
    void created() override;
    void frame(double seconds) override;
    void tornDown() override;

private:
    void count();

    InventoryItemType _type = InventoryItemType::Unset;
    QString _name;
    InventoryService* _inventory = nullptr;
    BlockableService* _blocking = nullptr;
    ScreenPositionsRepository* _positions = nullptr;
    const PowerUps* _powerUps = nullptr;
    TownData* _town = nullptr;
    int _amount = 0;
    int _costs = 0;
    bool _usable = true;
    bool _atTownHall = false;
    QString _icon;
    QString _nameKey;
    QString _descriptionKey;
    QStringList _descriptionParameters;
};

}
