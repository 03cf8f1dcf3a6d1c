#pragma once

#include "world/tokens/TownTokenViewModel.h"

namespace Quillmere {

/// A building space on the map without a town, with the price of one.
class TownBuildingSpaceViewModel : public TownTokenViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString cost MEMBER _cost NOTIFY changed)
    /// Whether the kingdom has the material for the town.
    Q_PROPERTY(bool affordable MEMBER _affordable NOTIFY changed)
    /// Whether the town cannot be built yet.
    Q_PROPERTY(bool locked MEMBER _locked NOTIFY changed)
public:
    void Construct(const Services& services) { setServices(services); }

    void SetTownData(TownData& town) override;

signals:
    void changed();

protected:
    void act() final;
    virtual void offer() = 0;

    bool isAffordable() const { return _affordable; }

private:
    void checkMaterial();

    QString _cost;
    bool _affordable = false;
    bool _locked = true;
};

/// A building space that no road connects to a built town, so other towns must be built first.
class UnreachableTownBuildingSpaceViewModel : public TownBuildingSpaceViewModel {
    Q_OBJECT
    QML_ELEMENT

protected:
    INJECT(UnreachableTownBuildingSpaceViewModel)
    void offer() override;
};

/// The next town can be built here.
class ReachableTownBuildingSpaceViewModel : public TownBuildingSpaceViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString buildTime MEMBER _buildTime NOTIFY changed)
public:
    void SetTownData(TownData& town) override;

protected:
    INJECT(ReachableTownBuildingSpaceViewModel)
    void offer() override;

private:
    QString _buildTime;
};

}
