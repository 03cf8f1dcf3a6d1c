/*
 * Draws the way of a product between two producers: a fixed arc of dots and arrows, and goods that
 * move along it. started() finds the path data and lays out the arc once. After the unlock
 * condition has opened, lateFrame() refreshes the shown state and moves the goods. The copies are
 * placed by at(), which needs the curve made in layOut(). For QML, PathsOfOpenTown lists the paths
 * of the town by name.
 */
#include "world/producers/ProductPathViewModel.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "engine/data/EnumNames.h"
#include "engine/frame/Curve.h"
#include "production/chains/ProductionChainData.h"
#include "production/views/SupplyQuality.h"
#include "state/towns/TownData.h"
#include "world/camera/TownViewCameraHandler.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Quillmere {
namespace {

constexpr double secondsOnTheWay = 10; ///< over the standard length, at speed 1
constexpr double standardLength = 30;
constexpr double goodsPerSecond = 0.3; ///< at speed 1
constexpr float metersBetweenDots = 1.5f;
constexpr float metersBetweenArrows = 10;

// Halfway, at a zoom of 0.475, the presence is 0.625.
const Curve zoomToPresence = Curve::linear({0.25f, 1}, {0.7f, 0.25f});

}

void ProductPathViewModel::Construct(TownData& town, const TownViewCameraHandler& camera,
                                     const UnlockConditionsTemplateRepository& gates) {
    _town = &town;
    _camera = &camera;
    _gates = &gates;
}

void ProductPathViewModel::started() {
    _data = _town->ProductionChain->GetPath(
        {enumValue<ProductType>(_input).value(), enumValue<ProductType>(_output).value()});
    if (!_data) return;
    layOut();
    _gate = _gates->whenOpen(UnlockConditionType::ProductPaths, [this] {
        _unlocked = true;
        emit unlockedChanged();
    });
    showState();
}

void ProductPathViewModel::layOut() {
    constexpr int points = 12;
    std::vector<QVector3D> way;
    for (int i = 0; i <= points; ++i) {
        const float share = float(i) / points;
        // A parabola above the straight line: 0 at both ends, three quarters of the height at a
        // share of 0.25 and the full height at 0.5.
        way.push_back(_start + (_target - _start) * share + QVector3D(0, 4 * share * (1 - share) * _height, 0));
    }
    _path.emplace(way);

    std::vector<Procession::Copy> dots, arrows;
    // A length of 30 gives 20 steps and so 19 dots, none at the ends. Below 1.5 the count is 0 and
    // the loop does not run.
    const int dotCount = int(_path->length() / metersBetweenDots);
    for (int i = 1; i < dotCount; ++i)
        dots.push_back(at(_path->length() * float(i) / float(dotCount), 1));
    // A length of 50 gives 4 arrows, 10 apart; short paths still get 2.
    const int arrowCount = std::max(int(_path->length() / metersBetweenArrows) - 1, 2);
    for (int i = 1; i <= arrowCount; ++i)
        arrows.push_back(at(_path->length() * float(i) / float(arrowCount + 1), 1));
    _dots->show(dots);
    _arrows->show(arrows);
}

Procession::Copy ProductPathViewModel::at(float distance, float scale) const {
    const QVector3D place = _path->at(distance);
    // The direction is taken between two points around the place. The pitch is negated below,
    // because a positive turn about x lowers the z axis.
    const QVector3D ahead = _path->at(distance + 0.2f) - _path->at(distance - 0.2f);
    const auto degrees = [](float y, float x) { return std::atan2(y, x) * 180 / std::numbers::pi_v<float>; };
    return {place, {-degrees(ahead.y(), std::hypot(ahead.x(), ahead.z())), degrees(ahead.x(), ahead.z()), 0}, scale};
}

void ProductPathViewModel::lateFrame(double seconds) {
    if (!_data || !_unlocked) return;
    showState();
    move(seconds);
}

void ProductPathViewModel::showState() {
    const int quality = supplyQuality(_data->TotalEfficiency());
    const bool chosen = _data->IsPermanentlyVisible;
    const double presence = chosen ? 1 : zoomToPresence(_camera->CurrentCameraZoom());
    if (_data->PathEnabled == _working && quality == _quality && chosen == _chosen && presence == _presence) return;
    _working = _data->PathEnabled;
    _quality = quality;
    _chosen = chosen;
    _presence = presence;
    emit changed();
}

bool ProductPathViewModel::isAnimated() const {
    return _working || (_data->startProducer.OutputLevel > 0 && _data->endProducer.TapFactor > 0);
}

// The 1 keeps the speed above 0 without supply or tapping, which matters because move() divides by
// it.
double ProductPathViewModel::speed() const { return _data->TotalEfficiency() + 1 + _data->startProducer.TapFactor; }

void ProductPathViewModel::move(double seconds) {
    // At speed 2 and a length of 60 this is 10 / 2 * 60 / 30 = 10 seconds.
    const double duration = secondsOnTheWay / speed() * _path->length() / standardLength;
    for (double& travelled : _travelled)
        travelled += seconds / duration;
    std::erase_if(_travelled, [](double travelled) { return travelled >= 1; });
    // The time since the last good grows only while the path is animated, but goods already under
    // way travel on. At speed 1 a good sets off about every 3.3 seconds.
    if (isAnimated() && (_sinceLastGood += seconds) > 1 / (speed() * goodsPerSecond)) {
        _travelled.push_back(0);
        _sinceLastGood = 0;
    }

    std::vector<Procession::Copy> goods;
    for (const double travelled : _travelled) {
        // Goods are slow at both ends of the path, where they also grow and shrink.
        const double share = (1 - std::cos(travelled * std::numbers::pi)) / 2;
        // Goods have full size from a share of 1/8 to 7/8. After a tenth of the time the share is
        // about 0.024 and the size about 0.2.
        goods.push_back(at(float(share) * _path->length(), float(std::min(1., 8 * std::min(share, 1 - share)))));
    }
    _goods->show(goods);
}

void PathsOfOpenTown::Construct(TownData& town) {
    // The products are listed by enum name, the form in which a ProductPathViewModel reads its
    // input and output.
    for (const auto& path : town.ProductionChain->GetAllPathData())
        _paths.append(QVariantMap{{"input", enumName(path->Products.InputProduct)},
                                  {"output", enumName(path->Products.OutputProduct)},
                                  {"from", enumName(path->startProducer.ProducerTypeID)},
                                  {"to", enumName(path->endProducer.ProducerTypeID)}});
    emit pathsChanged();
}

}
