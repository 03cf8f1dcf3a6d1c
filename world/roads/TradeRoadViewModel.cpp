#include "world/roads/TradeRoadViewModel.h"

#include "production/chains/TradeNetworkData.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <QEasingCurve>
#include <QtMath>

namespace Quillmere {

namespace {

QString textOf(const TradeRoadData* road) {
    return road && road->TradeBonus != 0 ? "+ " + QString::number(road->TradeBonus * 100.f, 'g', 7) + "%" : QString();
}

}

void TradeRoadViewModel::Construct(KingdomDataRepository& kingdom) { _kingdom = &kingdom.Data(); }

void TradeRoadViewModel::fetchPathData() {
    _road = _kingdom->TradeNetwork->GetRoad(_startID, _endID);
    if (!_road)
        throw std::runtime_error(
            QString("There is no trade road for StartTown %1 and EndTown %2").arg(_startID, _endID).toStdString());
    _returnRoad = _kingdom->TradeNetwork->GetRoad(_endID, _startID);
    std::vector<QVector3D> places;
    for (int i = 0; i + 1 < _points.size(); i += 2)
        places.emplace_back(_points[i], 0, _points[i + 1]);
    _path = SmoothPath(places);
    _dotCount = int(std::nearbyint((1 - _spacing) * _path.length() * 0.5));
    _bonusPlace = _path.at(_positionOfTradeBoniDisplay * _path.length());
}

void TradeRoadViewModel::started() {
    fetchPathData();
    checkStatus();
    showBonus();
    _road->Enabled.observe(this, &TradeRoadViewModel::checkStatus);
    for (TradeRoadData* road : {_road, _returnRoad})
        if (road) road->TradeBonus.observe(this, &TradeRoadViewModel::showBonus);
    for (const QString& option :
         {TownBuildData::ObservableOptions::BuildingStarted, TownBuildData::ObservableOptions::Built,
          TownBuildData::ObservableOptions::ReadyToFinishBuilding})
        for (const TownData* town : {&_road->StartTown, &_road->EndTown})
            town->TownBuildData->addObserver(option, this, &TradeRoadViewModel::checkStatus);
}

void TradeRoadViewModel::checkStatus() {
    _construction.stop();
    _open = _road->Enabled;
    if (!_open && _carts) _underWay.clear(), _carts->show({});
    pave(_open ? _dotCount : 0);
    emit statusChecked();
}

void TradeRoadViewModel::showBonus() {
    _bonus = textOf(_road);
    _returnBonus = textOf(_returnRoad);
    emit bonusChanged();
}

void TradeRoadViewModel::pave(int dots) {
    if (_pavedDots == dots) return;
    _pavedDots = dots;
    _paved.clear();
    _dots.clear();
    for (int i = 0; i <= _dotCount; ++i) {
        const QVector3D place = _path.at(_path.length() * float(i) / float(std::max(_dotCount, 1)));
        ((_pavedFromEnd ? _dotCount - i : i) < dots || dots == _dotCount ? _paved : _dots) << place.x() << place.z();
    }
    emit pavingChanged();
}

void TradeRoadViewModel::StartBuildVisualisationRoutine() {
    const TownBuildData &first = *_road->StartTown.TownBuildData, &second = *_road->EndTown.TownBuildData;
    if (_road->Enabled || first.Built.get() == second.Built.get()) return;
    _pavedFromEnd = second.Built;
    if (const TownBuildData& missing = _pavedFromEnd ? first : second; missing.BuildingStarted)
        _construction = start(followConstruction(missing));
}

Routine TradeRoadViewModel::followConstruction(const TownBuildData& building) {
    const double total = totalSeconds(building.TimeTownBuildingIsFinished.get() - building.TimeBuildingStarted);
    while (true) {
        const double passed = totalSeconds(TimeSyncService::Instance().Now() - building.TimeBuildingStarted);
        if (passed < 0) co_return;
        SetBuildProcessPercentage(total > 0 ? float(passed / total) : 1);
        co_await nextFixedStep();
    }
}

void TradeRoadViewModel::SetBuildProcessPercentage(float value) { pave(int(std::min(value, 1.f) * float(_dotCount))); }

void TradeRoadViewModel::lateFrame(double seconds) {
    if (!_open || !_carts) return;
    for (double& time : _underWay)
        time += seconds;
    std::erase_if(_underWay, [this](double time) { return time >= _cartSeconds; });
    _sinceLastCart += seconds;
    if (_cartsPerSecond > 0 && _sinceLastCart >= 1 / _cartsPerSecond) {
        _sinceLastCart = 0;
        _underWay.push_back(0);
    }
    std::vector<Procession::Copy> carts;
    for (const double time : _underWay)
        carts.push_back(cartAfter(time));
    _carts->show(carts);
}

/// The cart at this time of its way. It grows at the first town and shrinks at the second.
Procession::Copy TradeRoadViewModel::cartAfter(double seconds) const {
    const double share = seconds / _cartSeconds;
    const float distance = float(QEasingCurve(QEasingCurve::InOutSine).valueForProgress(share)) * _path.length();
    const QVector3D ahead = _path.at(distance + 0.5f) - _path.at(distance - 0.5f);
    return {_path.at(distance),
            {0, float(qRadiansToDegrees(std::atan2(ahead.x(), ahead.z()))), 0},
            float(std::clamp(6 * std::min(share, 1 - share), 0.0, 1.0))};
}

}
