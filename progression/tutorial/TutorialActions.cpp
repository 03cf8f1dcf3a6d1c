/*
 * The structs here are the things that a tutorial step can do to the game: fly icons, grant
 * rewards, currency or material, clear a selection, move the camera, bring in a worker. The
 * services come in through the constructor, the fields named in DESCRIBE hold the parameters of
 * one action, and act() does the work in a single call. Actions that derive from TownAction throw
 * when their town is unknown, while the camera actions and SpawnWorker do nothing when their
 * target isn't there. addTutorialActions registers the kinds at the end.
 */
#include "core/kinds/ProducerType.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "production/currencies/SoftCurrencyService.h"
#include "production/views/SelectedProducer.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "progression/tutorial/TutorialScripts.h"
#include "rewards/granting/RewardService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/flights/Flights.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/camera/CameraFocusPoint.h"
#include "world/camera/CameraService.h"
#include "world/producers/ProducerViewModel.h"

namespace Quillmere {
namespace {

/// An icon flies from the advisor to a place on the screen, which may answer. Nothing is given.
struct Fly : TutorialAction {
    explicit Fly(Flights& flights) : flights(flights) {}

    const Flights& flights;
    QString _particle;
    double _particleAmount = 10;
    ScreenPositionKey _endPosition = ScreenPositionKey::Center;
    std::optional<UIActionKey> _answer;
    DESCRIBE(_particle, _particleAmount, _endPosition, _answer)

    bool isShow() const override { return true; }
    // The start is fixed at the advisor's head, so only the icon, the amount, the end and the
    // answer differ from one use to the next.
    void act() const override {
        UIParticleAnimationTemplate flight;
        flight.particle = _particle;
        flight.particleLifetime = 0;
        flight.startPosition = ScreenPositionKey::TutorialPopupAdvisorHead;
        flight.endPosition = _endPosition;
        flights.fly(&flight, _particleAmount, {.answer = _answer});
    }
};

// Grants one reward in one of two ways. With the animation, the reward is also stored as
// LastTutorialReward. TutorialNews observes that value and makes the burst, so this action starts
// no flight itself.
struct GiveReward : TutorialAction {
    GiveReward(KingdomDataRepository& kingdom, RewardService& rewards)
        : tutorials(*kingdom.Data().TutorialsData), rewards(rewards) {}

    TutorialsData& tutorials;
    const RewardService& rewards;
    RewardType _type = RewardType::Unset;
    double _amount = 1;
    /// Whether the reward bursts out in the middle of the screen.
    bool _playAnimation = false;
    DESCRIBE(_type, _amount, _playAnimation)

    void act() const override {
        // The short way leaves LastTutorialReward as it was, so the reward is claimed and nothing
        // bursts.
        if (!_playAnimation) return rewards.ClaimReward(_type, _amount);
        // Shared ownership, because LastTutorialReward holds on to the reward after act() has
        // returned.
        const auto reward = std::make_shared<RewardConfig>();
        reward->rewards.set(_type, _amount);
        tutorials.LastTutorialReward = reward;
        rewards.ClaimReward(*reward);
    }
};

// Base of the actions about one town. The town is looked up when act() runs and not in the
// constructor, because _townID has no value yet at that time.
struct TownAction : TutorialAction {
    explicit TownAction(KingdomDataRepository& kingdom) : kingdom(kingdom.Data()) {}

    KingdomData& kingdom;
    QString _townID;

    // Never returns without a town: an ID that the kingdom doesn't know ends in
    // std::invalid_argument. The derived actions call this before they change anything, so a wrong
    // ID leaves the state as it was.
    TownData& town() const {
        if (TownData* town = kingdom.GetTownDataOfLocation(_townID)) return *town;
        throw std::invalid_argument("The tutorial is about the unknown town " + _townID.toStdString());
    }
};

// Adds a fixed amount. What the town already owns plays no part, unlike in GiveMoneyToBuild.
struct GiveCurrency : TownAction {
    GiveCurrency(KingdomDataRepository& kingdom, SoftCurrencyService& currencies)
        : TownAction(kingdom), currencies(currencies) {}

    const SoftCurrencyService& currencies;
    SoftCurrency _currency = SoftCurrency::Money;
    double _amount = 0;
    DESCRIBE(_townID, _currency, _amount)

    void act() const override { currencies.AddCurrency(town(), _currency, _amount); }
};

/// Gives the money that the town lacks to build a producer.
struct GiveMoneyToBuild : TownAction {
    GiveMoneyToBuild(KingdomDataRepository& kingdom, SoftCurrencyService& currencies, ConfigService& config)
        : TownAction(kingdom), currencies(currencies), config(config) {}

    const SoftCurrencyService& currencies;
    const ConfigService& config;
    ProducerType _producerToBuildID = ProducerType::Undefined;
    DESCRIBE(_townID, _producerToBuildID)

    void act() const override {
        TownData& town = this->town();
        // The price is asked for level 0, which is the step from nothing to the first level,
        // whatever level the producer has now.
        const double price = config.ProducerMoneyCost(*town.GetProducerDataOfLocation(_producerToBuildID), 0);
        const double stock = town.GetCurrency(SoftCurrency::Money);
        // Only the gap is filled, and it never goes below zero. At a price of 500 and a stock of
        // 320 the town gets 180 and can just pay; at a stock of 700 it gets 0 and keeps what it
        // has.
        currencies.AddCurrency(town, SoftCurrency::Money, std::max(0., price - stock));
    }
};

/// Gives one building material for every level of a town. It flies from the town's sign on the map.
struct GiveMaterialForTownLevel : TownAction {
    GiveMaterialForTownLevel(KingdomDataRepository& kingdom, Flights& flights)
        : TownAction(kingdom), flights(flights) {}

    const Flights& flights;
    // On by default, unlike in GiveReward. Turning it off leaves out the flight but not the
    // material.
    bool _playAnimation = true;
    DESCRIBE(_townID, _playAnimation)

    void act() const override {
        const int level = town().Level;
        // A town below level 1 gets nothing, and no flight with an amount of zero is started.
        if (level < 1) return;
        // The material belongs to the kingdom and not to the town. A town of level 3 adds 3, and
        // the same number is used for the flight. The amount is booked before the flight, so it
        // doesn't depend on the icons arriving.
        kingdom.TownBuildCurrencyAmount += level;
        if (!_playAnimation) return;
        UIParticleAnimationTemplate flight;
        flight.particle = "material";
        flight.endPosition = ScreenPositionKey::BuildingMaterialIcon;
        // The start is a text key: the name of RegionTown, an underscore and the town ID.
        // FocusRegionTown and the tutorial finger build the same key, so a change of its form has
        // to be made in all of them.
        flights.fly(&flight, level, {.start = enumName(ScreenPositionKey::RegionTown) + "_" + _townID});
    }
};

/// Closes the panel of the selected object, which would lie over the place that the camera shows next.
struct Deselect : TownAction {
    Deselect(KingdomDataRepository& kingdom, ObjectSelectionService& selection)
        : TownAction(kingdom), selection(selection) {}

    const ObjectSelectionService& selection;
    DESCRIBE(_townID)

    void act() const override { selection.Select(nullptr, *town().ObjectSelectionData, false); }
};

// Zooms and moves the camera to the building of a producer. The two have separate durations and
// are both requested in the same call, so the zoom isn't awaited before the move.
struct FocusProducer : TutorialAction {
    explicit FocusProducer(BuildingViewModelHandler& buildings) : buildings(buildings) {}

    const BuildingViewModelHandler& buildings;
    ProducerType _producerType = ProducerType::Undefined;
    float _zoomTime = 1;
    float _moveTime = 1;
    DESCRIBE(_producerType, _zoomTime, _moveTime)

    void act() const override {
        ProducerViewModel* building = buildings.GetViewModelForLocationID(_producerType);
        // Without a view model there is nothing to show, and the camera stays where it is.
        if (!building) return;
        building->ZoomCameraToViewModel(_zoomTime, QEasingCurve::OutSine);
        building->MoveCameraToViewModel(_moveTime);
    }
};

// Works like FocusProducer, but the town hall has a view model of its own instead of a producer
// type. Only the zoom time can be set; the move is called without a duration.
struct FocusTownHall : TutorialAction {
    explicit FocusTownHall(BuildingViewModelHandler& buildings) : buildings(buildings) {}

    const BuildingViewModelHandler& buildings;
    float _zoomTime = 1;
    DESCRIBE(_zoomTime)

    void act() const override {
        if (!buildings.TownHallViewModel) return;
        buildings.TownHallViewModel->ZoomCameraToViewModel(_zoomTime, QEasingCurve::OutSine);
        buildings.TownHallViewModel->MoveCameraToViewModel();
    }
};

/// Shows a place of the open town.
struct FocusPoint : TutorialAction {
    explicit FocusPoint(CameraFocusPointsRepository& points) : points(points) {}

    const CameraFocusPointsRepository& points;
    CameraFocusPointID _focusPointID = CameraFocusPointID::Producer;
    float _zoomTime = 0.75;
    float _scrollTime = 0.75;
    // Handed to Focus twice, so the zoom and the scroll ease alike.
    QEasingCurve::Type _easeMode = QEasingCurve::OutSine;
    DESCRIBE(_focusPointID, _zoomTime, _scrollTime, _easeMode)

    void act() const override {
        // Find returns null for a point that isn't there, and then the camera doesn't move.
        if (CameraFocusPoint* point = points.Find(_focusPointID))
            point->Focus({_zoomTime, _scrollTime, _easeMode, _easeMode});
    }
};

/// Shows a town on the map.
struct FocusRegionTown : TutorialAction {
    FocusRegionTown(CameraService& camera, ScreenPositionsRepository& positions)
        : camera(camera), positions(positions) {}

    const CameraService& camera;
    const ScreenPositionsRepository& positions;
    // Not checked against the kingdom as in TownAction: an ID that has no screen position just
    // leaves the camera where it is.
    QString _townID;
    float _tweenDuration = 1;
    DESCRIBE(_townID, _tweenDuration)

    void act() const override {
        const QString town = enumName(ScreenPositionKey::RegionTown) + "_" + _townID;
        if (positions.HasKey(town))
            camera.MoveTo(positions.GetPosition(town).WorldPosition, _tweenDuration, QEasingCurve::OutSine);
    }
};

/// A worker comes walking to the selected building.
struct SpawnWorker : TutorialAction {
    SpawnWorker(KingdomDataRepository& kingdom, BuildingViewModelHandler& buildings)
        : kingdom(kingdom.Data()), buildings(buildings) {}

    const KingdomData& kingdom;
    const BuildingViewModelHandler& buildings;

    // act() only makes a view and changes nothing in the kingdom's data, so the action counts as
    // show.
    bool isShow() const override { return true; }
    void act() const override {
        // Three things are needed: an open town, a producer selected in it and a view model for
        // that producer. When one is missing, the rest of the chain becomes null and nobody comes.
        const TownData* town = kingdom.LoadedScenesData->CurrentTown;
        const ProducerData* employer = town ? selectedProducer(*town) : nullptr;
        const ProducerViewModel* building =
            employer ? buildings.GetViewModelForLocationID(employer->ProducerTypeID) : nullptr;
        if (!building) return;
        const QVector3D door = building->object()->property("position").value<QVector3D>() + QVector3D(0, 0, 7);
        // The way runs from far off to the door, which lies 7 units along z from the building's
        // position. For a building at (10, 0, 5) the door is (10, 0, 12), and the worker passes
        // (32, 0, 15) and (19, 0, 14) before reaching it.
        const QList<QVector3D> way{door + QVector3D(22, 0, 3), door + QVector3D(9, 0, 2), door};
        building->stage().make(
            "Newcomer.qml", building->container(),
            {.place = placeOf(building->object()), .properties = {{"path", QVariant::fromValue(way)}}});
    }
};

}

// A new action has to be added to this list to be registered. TownAction is left out because it
// has no act() of its own and only serves as a base.
void addTutorialActions(TutorialActionKinds& kinds) {
    kinds.add<Fly, GiveReward, GiveCurrency, GiveMoneyToBuild, GiveMaterialForTownLevel, Deselect, FocusProducer,
              FocusTownHall, FocusPoint, FocusRegionTown, SpawnWorker>();
}

}
