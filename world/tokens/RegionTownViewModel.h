#pragma once

#include "world/tokens/TownTokenViewModel.h"

namespace Quillmere {

class Camera;
class Flights;
class RegionTemplateRepository;
class ScreenPositionsRepository;
class TownTemplateRepository;
class UIParticleAnimationTemplate;

/// A town's place on the map of the kingdom. Of its four tokens it shows the one that fits the town.
class RegionTownViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString locationID MEMBER _locationID)
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY townDataLoaded)
    Q_PROPERTY(Quillmere::TownTokenViewModel* unreachableTownBuildingSpace MEMBER _unreachableTownBuildingSpace)
    Q_PROPERTY(Quillmere::TownTokenViewModel* reachableTownBuildingSpace MEMBER _reachableTownBuildingSpace)
    Q_PROPERTY(Quillmere::TownTokenViewModel* townUnderConstruction MEMBER _townUnderConstruction)
    Q_PROPERTY(Quillmere::TownTokenViewModel* townBuilt MEMBER _townBuilt)
    /// The flight of the building material that a new level of the town brings.
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* materialFlight MEMBER _materialFlight)
public:
    /// The services that use the town's position on screen.
    struct ScreenServices {
        ScreenServices(ScreenPositionsRepository& positions, const Flights& flights)
            : positions(positions), flights(flights) {}

        ScreenPositionsRepository& positions;
        const Flights& flights;
    };

    void Construct(const TownTokenViewModel::Services& services, RegionTownViewModelBlockableService& blocking,
                   const RegionTemplateRepository& regions, const TownTemplateRepository& towns,
                   const ScreenServices& screen, const Camera& camera);

signals:
    void townDataLoaded();

protected:
    INJECT(RegionTownViewModel)
    void started() override;
    void frame(double seconds) override;
    void tornDown() override;

private:
    void observeBuilding(const TownData& town);
    void chooseToken() { show(fittingToken()); }
    TownTokenViewModel* fittingToken() const;
    void show(TownTokenViewModel* token);
    void onLevelChange();

    const TownTokenViewModel::Services* _services = nullptr;
    RegionTownViewModelBlockableService* _blocking = nullptr;
    const RegionTemplateRepository* _regions = nullptr;
    const ScreenServices* _screen = nullptr;
    const Camera* _camera = nullptr;

    QString _locationID;
    QString _nameKey;
    QString _positionKey;
    TownData* _town = nullptr;
    TownTokenViewModel* _unreachableTownBuildingSpace = nullptr;
    TownTokenViewModel* _reachableTownBuildingSpace = nullptr;
    TownTokenViewModel* _townUnderConstruction = nullptr;
    TownTokenViewModel* _townBuilt = nullptr;
    TownTokenViewModel* _currentToken = nullptr;
    UIParticleAnimationTemplate* _materialFlight = nullptr;
};

}
