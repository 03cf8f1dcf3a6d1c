#include "world/tokens/RegionTownViewModel.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/data/EnumNames.h"
#include "engine/world/Axes.h"
#include "engine/world/Camera.h"
#include "production/chains/TradeNetworkData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/flights/Flights.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/kingdom/RegionTownsService.h"
#include "world/tokens/RegionTownViewModelBlockableService.h"

namespace Quillmere {

void RegionTownViewModel::Construct(const TownTokenViewModel::Services& services,
                                    RegionTownViewModelBlockableService& blocking,
                                    const RegionTemplateRepository& regions, const TownTemplateRepository& towns,
                                    const ScreenServices& screen, const Camera& camera) {
    _services = &services;
    _blocking = &blocking;
    _regions = &regions;
    _screen = &screen;
    _camera = &camera;
    _positionKey = enumName(ScreenPositionKey::RegionTown) + "_" + _locationID;
    _town = services.kingdom.Data().GetTownDataOfLocation(_locationID);
    if (!_town) throw std::logic_error("The kingdom has no town " + _locationID.toStdString());
    _nameKey = towns.GetTemplateOfLocation(_locationID)->NameLocalisationKey;
    emit townDataLoaded();
}

void RegionTownViewModel::started() {
    _blocking->AddBlockableIDsForTown(*_town);
    for (TownTokenViewModel* token :
         {_unreachableTownBuildingSpace, _reachableTownBuildingSpace, _townUnderConstruction, _townBuilt}) {
        token->SetTownData(*_town);
        token->Hide();
    }
    chooseToken();

    observeBuilding(*_town);
    // A new town opens the way to its neighbours.
    for (const TradeRoadData* road : _services->kingdom.Data().TradeNetwork->GetOutputRoads(_locationID))
        observeBuilding(road->EndTown);
    _town->Level.observe(this, &RegionTownViewModel::onLevelChange);
}

void RegionTownViewModel::tornDown() {
    _blocking->RemoveBlockableIDsForTown(*_town);
    _screen->positions.RemovePosition(_positionKey);
}

void RegionTownViewModel::observeBuilding(const TownData& town) {
    using Options = TownBuildData::ObservableOptions;
    for (const QString& option : {Options::BuildingStarted, Options::Built})
        town.TownBuildData->addObserver(option, this, &RegionTownViewModel::chooseToken);
}

TownTokenViewModel* RegionTownViewModel::fittingToken() const {
    if (_town->TownBuildData->Built) return _townBuilt;
    if (_town->TownBuildData->BuildingStarted) return _townUnderConstruction;
    const bool isReachable = _services->towns.HasTownBuildingSpaceBuiltNeighbors(*_town) ||
                             _regions->GetTemplateOfType(_town->DataParent->RegionID)->FirstTownID == _locationID;
    return isReachable ? _reachableTownBuildingSpace : _unreachableTownBuildingSpace;
}

void RegionTownViewModel::show(TownTokenViewModel* token) {
    if (token == _currentToken) return;
    if (_currentToken) _currentToken->Hide();
    _currentToken = token;
    token->Show();
}

void RegionTownViewModel::frame(double) {
    const QVector3D place = worldPositionOf(*_currentToken->object());
    _screen->positions.AddPosition(_positionKey, _camera->screenPositionOf(place).value_or(QVector2D()),
                                   worldPositionOf(*object()));
}

void RegionTownViewModel::onLevelChange() {
    if (_town->Level > 0) _screen->flights.fly(_materialFlight, 1, {.start = _positionKey});
}

}
