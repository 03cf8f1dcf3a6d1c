#pragma once

#include "world/tokens/TownTokenViewModel.h"

namespace Quillmere {

/// A place on the map where no town stands yet, and what one costs there.
class TownBuildingSpaceViewModel : public TownTokenViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString cost MEMBER _cost NOTIFY changed)
    /// The kingdom has the material.
    Q_PROPERTY(bool affordable MEMBER _affordable NOTIFY changed)
    /// Nothing is offered here yet.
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

/// No road leads here: other towns have to be built first.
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
